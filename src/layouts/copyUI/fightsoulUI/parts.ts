import { at, column, emblem, line, picture, portrait, row, stack, text, vipTag } from '../../kit';

export const cupSkins = { lit: 'fightsoulUI/img_hb1.png', dark: 'fightsoulUI/img_hb2.png' };
export const trophySkin = (place: number) => `fightsoulUI/img_pm${Math.min(place, 4)}.png`;
export const danSkin = (dan: number) => `fightsoulUI/b${dan}.png`;
export const boxSkin = (number: number) => `fightsoulUI/img_box${number}.png`;

const CUPS = 6;

/** Room for all soul cups; `showCups` lights them. */
export const cups = <N extends string>(name: N, size: number) =>
  row(
    { name, gap: 0, width: CUPS * size },
    ...Array.from({ length: CUPS }, () => picture('', cupSkins.dark, size)),
  );

/** An opponent's head with the VIP level on its rim. */
export const opponentHead = stack(
  { width: 104, height: 104 },
  at(2, 0, portrait(100)),
  at(13, 76, vipTag('img_vipd')),
);

/** What is told of an opponent, in the hall and on the list of revenge. */
export const opponent = (justify: 'start' | 'center') =>
  column(
    { gap: 0, align: justify },
    line({ justify }, text('lb_name', 'name', { fontSize: 24 })),
    line(
      { justify, gap: 4 },
      text('lb_lv', 'caption', { fontSize: 20 }),
      emblem('', 'crossed-swords', 'red', 24),
      text('fc_num', 'value', { fontSize: 20 }),
    ),
    cups('list_cup', 28),
  );
