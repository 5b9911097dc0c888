import {
  card,
  column,
  emblem,
  goldTitle,
  line,
  list,
  onHills,
  POPUP_WIDTH,
  podium,
  popup,
  seal,
  stack,
  text,
  value,
  words,
} from '../../kit';

export const arenareportRowUI = card(
  { width: POPUP_WIDTH, gap: 4, pad: [10, 14, 14, 8] },
  stack(seal('img_win', '胜利'), seal('img_fail', '失败', 'grey')),
  column(
    { gap: 0 },
    text('lb_event', 'body', { fontSize: 21, bold: true }),
    line(
      value('lb_zxpm', '最新排名：', { width: 190 }),
      stack(
        emblem('img_up', 'upgrade', 'jade', 32),
        emblem('img_down', 'plain-arrow', 'red', 32),
        emblem('img_ping', 'shield', 'earth', 32),
      ),
      text('lb_pmbh', 'value'),
    ),
    text('lb_time', 'note', { align: 'left' }),
  ),
);

export const arenareportUIUI = popup(
  '战报',
  podium(goldTitle('擂台战报', 42), words('胜负与名次，都记在这里', 'light')),
  onHills(list('list', arenareportRowUI, { repeatY: 5, empty: '还没有交过手' })),
);
