/** The notices of the server. */
import {
  at,
  banner,
  column,
  goldTitle,
  grounds,
  list,
  onHills,
  PAGE_WIDTH,
  part,
  picture,
  richText,
  stack,
  tabPage,
  tag,
  words,
} from '../../kit';

const { skin, sizeGrid } = grounds.card;

/** The least height of a notice's card. */
export const NOTICE_HEIGHT = 76;

/** A row is as high as its text needs. */
export const noticeRowUI = part(
  stack(
    { name: 'box_notice', width: PAGE_WIDTH, height: NOTICE_HEIGHT },
    at(0, 0, picture('img_d1', skin, PAGE_WIDTH, NOTICE_HEIGHT, { sizeGrid })),
    at(16, 19, tag('img_bt', '公告', 'hot')),
    at(94, 0, richText('txt_notice', 'body', { width: 506, bold: true, leading: 6, valign: 'top' })),
  ),
);

export const chatnoticeUIUI = tabPage(
  banner({ skin: 'chatUI/board.png' }, goldTitle('城中告示', 44), words('新鲜事，都贴在这里', 'light')),
  column({ name: 'panel_notice' }, onHills(list('list_notice', noticeRowUI, { gap: 0, empty: '暂无公告' }))),
);
