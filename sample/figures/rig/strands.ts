/** Shorthands for declaring strands and attaching them to a body. */
import type { Bone, Habits, Point, Strand } from './types';

export const strand = (name: string, anchor: string, joints: Point[], habits: Partial<Habits>): Strand => ({
  name,
  anchor,
  joints,
  bones: joints.slice(1).map((_, index) => name + (index + 1)),
  ...habits,
});

/** Adds the bones of all strands to a body's own; a strand may hang from an earlier one. */
export function withStrands(own: Bone[], strands: Strand[]): Bone[] {
  const bones = own.slice();
  for (const strand of strands) {
    const { anchor, joints, bones: names } = strand;
    strand.anchorAt = bones.find(({ name }) => name === anchor)!.at;
    names.forEach((name, index) => {
      bones.push({ name, parent: index ? names[index - 1] : anchor, at: joints[index] });
    });
  }
  return bones;
}
