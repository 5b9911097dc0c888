/** `icon/copy/<level>.png`: the picture of a level of the material copies, with its number. */
import { LEVEL_PICTURE } from '../../src/layouts/copyUI/stuffcopyUI/stuffmainUIUI';
import { sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { writeGold } from '../art/kit/text';
import { area } from '../art/parts/area';
import { vista } from '../art/picture';
import { rowsOf } from '../figures/cast';
import { maker } from '../maker';

const HOURS = ['dawn', 'noon', 'dusk', 'night'] as const;
const SIDE = LEVEL_PICTURE;

const picture = (level: number) =>
  twins(`icon/copy/${level}.png`, (fineness) =>
    sheet(
      SIDE,
      SIDE,
      (ctx) => {
        // Hours repeat every four levels: level 1 gives index 0, dawn, and so does level 5, but
        // their seeds, 321 and 325, differ. Levels must start at 1, since 0 would give index -1
        // and no hour.
        vista({ hour: HOURS[(level - 1) % HOURS.length], seed: 320 + level }).draw(
          ctx,
          area(0, 0, SIDE, SIDE),
          'normal',
        );
        writeGold(ctx, `${level}阶`, SIDE / 2, SIDE - 30, 34, { align: 'center' });
      },
      fineness,
    ),
  );

export default maker<number[]>({
  // One job makes all levels; their numbers are its arguments, so a level added to the table has
  // every picture made anew.
  jobs: () => [{ name: 'levels', args: rowsOf('material', 'level').map(({ level }) => Number(level)) }],
  make: (levels) => Object.assign({}, ...levels.map(picture)),
});
