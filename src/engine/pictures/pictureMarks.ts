/**
 * Two shader modes that the renderer lacks: greyscale, and a stencil cut along the picture's alpha. Both are vertex
 * flags, so hundreds of grey cells cost no filter and no extra draw call.
 */
import { type Container, generateTextureBatchBitGl, ViewContainer } from 'pixi.js';

/** The renderer passes its round-pixels flag (1) to every vertex; these bits share that attribute. */
const GRAY = 2;
const CUT = 4;
/** What is left of red, green and blue without colour: a pure grey would look cold among the other pictures. */
const WARMTH = 'vec3(1.0, 0.955, 0.92)';
/** The place in the renderer's shader that reads the round-pixels flag. */
const ROUNDED = 'aTextureIdAndRound.x ==';

/** Patches the renderer's shader; called before the first frame. */
export function patchShader(maxTextures: number) {
  const { vertex, fragment } = generateTextureBatchBitGl(maxTextures);
  if (!fragment || !vertex?.end?.includes(ROUNDED))
    throw new Error("The renderer's shader has changed: the marks can't be patched into it");
  vertex.header += 'out float vMarks;';
  vertex.main += 'vMarks = aTextureIdAndRound.x;';
  vertex.end = vertex.end.replace(ROUNDED, 'mod(aTextureIdAndRound.x, 2.0) ==');
  fragment.header += 'in float vMarks;';
  fragment.end = `
    float marks = floor(vMarks + 0.5);
    if (marks >= ${CUT}.0) {
      if (finalColor.a < 0.5) discard;
      marks -= ${CUT}.0;
    }
    if (marks >= ${GRAY}.0) finalColor.rgb = dot(finalColor.rgb, vec3(0.3, 0.59, 0.11)) * ${WARMTH};`;
}

/**
 * Switches greyscale on or off for a node and its first `count` children, which belong to its own picture; the other
 * children are controls with a state of their own.
 */
export function markGray(node: Container, on: boolean, count = node.children.length) {
  mark(node, GRAY, on, count);
}

/** As a stencil, the node counts only where it is opaque. */
export function markCut(node: Container, on: boolean) {
  mark(node, CUT, on);
}

/** The renderer's data of a node; graphics and meshes keep their flags one level deeper. */
interface Kept {
  roundPixels?: number;
  batches?: Kept[];
  batchableMesh?: Kept;
}

function mark(node: Container, bit: number, on: boolean, count = node.children.length) {
  if (node instanceof ViewContainer) {
    const view = node as unknown as { _roundPixels: number; _gpuData: Record<number, Kept | null> };
    const marks = on ? view._roundPixels | bit : view._roundPixels & ~bit;
    if (marks !== view._roundPixels) {
      view._roundPixels = marks;
      for (const kept of Object.values(view._gpuData))
        for (const one of [kept, kept?.batchableMesh, ...(kept?.batches ?? [])])
          if (one) one.roundPixels = marks;
      node._markStructureAsChanged();
    }
  }
  for (let i = 0; i < count; i++) mark(node.children[i], bit, on);
}
