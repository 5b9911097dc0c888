import { cost, picture, popup, row, words } from '../../kit';

const face = <N extends number>(points: N) => picture(`btn_${points}`, `fivelinesUI/btn_${points}.png`, 140);

export const choiceUI = popup(
  '指定点数',
  { gap: 16 },
  words('想走几格，就选几点', 'message'),
  row({ gap: 36 }, face(1), face(2), face(3)),
  row({ gap: 36 }, face(4), face(5), face(6)),
  cost('lb_sl', { caption: '每次消耗' }),
);
