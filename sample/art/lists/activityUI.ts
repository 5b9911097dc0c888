/** The rows of the hub: for each event of the table a landscape with its sign in rays, and its name in gold. */
import { Sheet } from '../../data/Sheet';
import { fill, roundedBox } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { icon } from '../parts/icon';
import { enamel } from '../parts/palette';
import { goldWords, type Picture, type Pictures } from '../picture';
import { hubLooks } from '../scenes/hub';
import { poster } from '../scenes/poster';

function scene(actid: string, sign: string): Picture {
  const [hour, colour] = hubLooks[actid];
  const [light, middle] = enamel[colour];
  const look = { hour, seed: 200 + Number(actid), lake: Number(actid) % 3 === 1 };
  const draw = poster(
    look,
    170,
    (ctx, x, y) => icon(ctx, sign, x, y - 3, 124, [middle, light, '#F4C868']),
    0.85,
  );
  return { ...draw, width: 620 };
}

/** All names are as wide, and begin at the left. */
function name(words: string): Picture {
  const gold = goldWords(words, 40);
  return {
    width: 220,
    height: 60,
    draw: (ctx, at, state) => gold.draw(ctx, { ...at, width: gold.width }, state),
  };
}

/** Lies over an event that is not open yet. */
const shade: Picture = {
  width: 620,
  height: 170,
  draw: (ctx, { width, height }) => {
    fill(ctx, roundedBox(3, 3, width - 6, height - 8, 12), withAlpha('#2A1434', 0.66));
    icon(ctx, 'padlock', width * 0.85, height / 2, 64, ['#E9AE46', '#FFF0C0', '#F4C868']);
  },
};

export default Object.fromEntries([
  ['activityUI/img_shade.png', shade],
  ...new Sheet('sample/tables/activity.tsv').rows.flatMap(({ cells }) => [
    [`activityUI/d${cells.actid}.png`, scene(cells.actid, cells['~icon'])],
    [`activityUI/${cells.name}.png`, name(cells.actname)],
  ]),
]) satisfies Pictures;
