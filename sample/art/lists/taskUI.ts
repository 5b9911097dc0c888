/** The chests of the day's points in wood, silver and gold: closed, then open. */
import { type Pictures, thing } from '../picture';

const materials = ['#D9944E', '#BFD8EC', '#FFD24A'] as const;

export default Object.fromEntries(
  materials.flatMap((colour, index) => [
    [`taskUI/img_box${index + 1}.png`, thing('locked-chest', colour, { size: 84 })],
    [`taskUI/img_box${index + 4}.png`, thing('open-chest', colour, { size: 84 })],
  ]),
) satisfies Pictures;
