/** The notices of the server. */
import {
  at,
  column,
  grounds,
  list,
  PAGE_WIDTH,
  part,
  picture,
  richText,
  stack,
  tabPage,
  tag,
} from '../../kit';

const { skin, sizeGrid } = grounds.plate;

/** A row is as high as its text needs. */
export const noticeRowUI = part(
  stack(
    { name: 'box_notice', width: PAGE_WIDTH, height: 55 },
    at(0, 0, picture('img_d1', skin, PAGE_WIDTH, 50, { sizeGrid })),
    at(10, 8, tag('img_bt', '公告', 'warm')),
    at(
      86,
      0,
      richText('txt_notice', 'light', { width: 520, bold: false, stroke: 3, leading: 4, valign: 'top' }),
    ),
  ),
);

export const chatnoticeUIUI = tabPage(
  column({ name: 'panel_notice' }, list('list_notice', noticeRowUI, { gap: 0, empty: '暂无公告' })),
);
