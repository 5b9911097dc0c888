import { popup, scroll, text } from './kit';

/** A long help text that scrolls on a panel. */
export const tipsUIUI = popup(
  '说明',
  { height: 640 },
  scroll('panel_nr', text('txt_nr', 'body', { fontSize: 24, leading: 10 })),
);
