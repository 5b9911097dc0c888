import { banner, column, goldTitle, POPUP_WIDTH, popup, scroll, text } from './kit';

/** A long help text that scrolls on a sheet of paper. */
export const tipsUIUI = popup(
  '说明',
  { height: 780 },
  banner({ skin: 'popupUI/help.png', width: POPUP_WIDTH, height: 170 }, goldTitle('指点迷津', 44)),
  column({ ground: 'letter' }, scroll('panel_nr', text('txt_nr', 'body', { fontSize: 24, leading: 14 }))),
);
