import { at, column, grounds, list, PAGE_WIDTH, page, part, picture, row, stack, text } from '../kit';

const ROW = { width: PAGE_WIDTH, height: 170 };

/** An event: its picture over the whole row, its name and two lines at the left, its hours or its level on a plate. */
export const activityRowUI = part(
  stack(
    ROW,
    picture('img_d', '', ROW.width, ROW.height),
    picture('img_shade', 'activityUI/img_shade.png', ROW.width, ROW.height),
    column(
      { ...ROW, pad: [12, 170, 20, 28], gap: 2, align: 'start' },
      picture('img_bt', '', 220, 60),
      text('lb_tips', 'light'),
      text('lb_cycs', 'lightGain'),
    ),
    at(
      262,
      30,
      row(
        { name: 'box_zt', ground: 'plate', width: 170, height: 38, pad: grounds.plate.pad },
        text('lb_zt', 'light', { align: 'center', fontSize: 20 }),
      ),
    ),
  ),
);

export const activityUIUI = page('历练', list('list_lb', activityRowUI, { gap: 10 }));
