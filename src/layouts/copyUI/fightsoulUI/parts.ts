import { column, line, picture, portrait, row, text, value, vipTag } from '../../kit';

export const cupSkins = { lit: 'fightsoulUI/img_hb1.png', dark: 'fightsoulUI/img_hb2.png' };
export const boxSkin = (number: number) => `fightsoulUI/img_box${number}.png`;

const CUPS = 6;

/** Room for all soul cups; `showCups` lights them. */
export const cups = <N extends string>(name: N, size: number) =>
  row(
    { name, gap: 0, width: CUPS * size },
    ...Array.from({ length: CUPS }, () => picture('', cupSkins.dark, size)),
  );

/** An opponent, in the hall and on the list of revenge. */
export const opponent = row(
  { gap: 6 },
  column({ width: 84, gap: 0 }, portrait(84), vipTag('img_vipd')),
  column(
    { gap: 0, align: 'start' },
    text('lb_name', 'name', { fontSize: 22 }),
    line(text('lb_lv', 'caption', { fontSize: 20 })),
    value('fc_num', '战力'),
    cups('list_cup', 28),
  ),
);
