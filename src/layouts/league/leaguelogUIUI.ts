import { card, column, list, page, richText, tabs, text } from '../kit';

export const logRowUI = card(
  column({ gap: 0 }, text('lb_time', 'note', { align: 'left' }), richText('lb_nr', 'value')),
);

export const leaguelogUIUI = page(
  '公会日志',
  list('list_nr', logRowUI, { empty: '还没有记录' }),
  tabs('btn_yq', ['人 事', '捐 献', '仓 库']),
);
