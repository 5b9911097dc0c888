/** What the screens of heroes share. `heroes/showHero.ts` and `heroes/HeroPlace.ts` fill it. */
import type { Entry } from '../../formats/layout';
import { at, hidden, holder, line, list, part, picture, stack, text } from '../kit';

const MOST_STARS = 6;

/** A row of stars; those that a hero can't reach leave no hole. */
export const stars = <N extends string>(name: N, size: number, justify: 'start' | 'center' = 'start') =>
  line(
    { name, gap: 0, justify, width: MOST_STARS * size },
    ...Array.from({ length: MOST_STARS }, () => picture('', 'publicUI/x1.png', size)),
  );

/** A list that shows all its cells and doesn't scroll. */
export const places = <N extends string>(name: N, cell: Entry, repeatX: number, repeatY: number, gap = 6) =>
  list(name, cell, { repeatX, repeatY, gap, vScrollBarSkin: '', fade: false });

/** Who stands on a stage: quality, name, culture level, stars and level, in its upper left corner. */
export const namePlate = at(
  18,
  18,
  stack(
    { name: 'box_name', width: 250, height: 150 },
    at(72, 5, picture('', 'detailsUI/img_name.png', 172, 58)),
    at(0, 0, picture('img_pz', '', 68)),
    at(84, 11, picture('img_name', '', 72, 42)),
    at(160, 14, text('lb_pylv', 'lightGain', { width: 62, height: 36, fontSize: 25 })),
    at(0, 70, stars('list_xx', 36)),
    at(2, 108, text('lb_lv', 'lightName', { width: 110, height: 36 })),
  ),
);

export const godPennant = hidden(picture('img_fs', 'detailsUI/fs.png', 48, 84));

export const PLACE = { width: 184, height: 286 };

/** The light behind a hero that tells one form of it from another: by its stars, by its soul, as a god. */
export type HeroLight = 4 | 5 | 6 | 'attack' | 'defence' | 'god';
export const haloSkin = (light: HeroLight) => `detailsUI/halo_${light}.png`;

/** A level at the foot of an item cell, on a plate that keeps it clear of the icon. */
export const levelOnCell = <N extends string>(name: N) =>
  at(
    2,
    52,
    stack(
      { width: 76, height: 28 },
      picture('', 'kitUI/plate.png', 76, 28, { sizeGrid: '15,15,15,15' }),
      text(name, 'light', { width: 76, height: 28, fontSize: 20, align: 'center' }),
    ),
  );

/** A small hero on a disc among clouds, with name and stars at its feet. */
export const heroPlaceUI = part(
  stack(
    PLACE,
    at(-18, 0, picture('img_halo', '', 220)),
    at(-13, 184, picture('', 'detailsUI/stand.png', 210, 70)),
    at(92, 212, holder('spr_card')),
    at(62, 110, hidden(picture('img_add', 'publicUI/btn_tj.png', 60))),
    at(0, 226, text('lb_name', 'lightName', { width: PLACE.width, height: 34, align: 'center' })),
    at(14, 258, stars('list_xx', 26, 'center')),
  ),
);
