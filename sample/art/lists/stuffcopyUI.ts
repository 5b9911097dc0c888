/** The six storehouses: each has a tab and a picture with its goods heaped in rays. */
import { HEAD, headSkin, tabSkin } from '../../../src/layouts/copyUI/stuffcopyUI/stuffmainUIUI';
import { Sheet } from '../../data/Sheet';
import { writeGold } from '../kit/text';
import { hall } from '../land/landmarks';
import { icon } from '../parts/icon';
import { type Enamel, enamel } from '../parts/palette';
import { medal, type Picture, type Pictures } from '../picture';
import { poster } from '../scenes/poster';

const HOURS = ['noon', 'dusk', 'dawn'] as const;

function head(copy: number, name: string, sign: string, colour: Enamel): Picture {
  const [light, middle] = enamel[colour];
  const scene = poster(
    { hour: HOURS[copy % 3], seed: 300 + copy, landmark: 'none' },
    HEAD.height,
    (ctx, x, y) => {
      hall(ctx, x, y + 104, 1.45, { wall: '#B23A30', roof: middle });
      icon(ctx, 'wooden-crate', x + 96, y + 86, 62, ['#C08A58', '#E6B87A']);
      icon(ctx, sign, x - 4, y + 52, 128, [middle, light, '#F4C868']);
    },
  );
  return {
    ...HEAD,
    draw(ctx, at, state) {
      scene.draw(ctx, at, state);
      writeGold(ctx, `${name}副本`, 28, 70, 56, { spread: 3 });
    },
  };
}

export default Object.fromEntries(
  new Sheet('sample/tables/material_res.tsv').rows.flatMap(({ cells }) => {
    const [copy, sign, colour] = [Number(cells.subType), cells['~icon'], cells['~enamel'] as Enamel];
    return [
      [tabSkin(copy), medal(sign, colour, cells.content)],
      [headSkin(copy), head(copy, cells.content, sign, colour)],
    ];
  }),
) satisfies Pictures;
