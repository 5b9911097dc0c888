/** Around the battlefield's fights: the dice before one, revival after one, and the day's sum on leaving. */
import { button, column, cost, field, foot, holder, popup, prize, row, text, words } from '../../kit';

const thrower = <N extends string, D extends string>(name: N, die: D) =>
  row(
    { ground: 'lacquer', pad: [4, 40, 8, 40] },
    text(name, 'lightName', { fontSize: 32 }),
    holder(die, 170, 180),
  );

export const fightpopUIUI = popup(
  '先手确定',
  thrower('lb_other', 'spr_other'),
  prize('swords', 84),
  thrower('lb_own', 'spr_own'),
  words('骰子点数大的优先攻击', 'message'),
);

export const dieUIUI = popup(
  '复活',
  prize('brokenShield', 150),
  words('战斗失败！', 'big'),
  words('死亡期间不会获得挂机经验收益！', 'message'),
  foot(
    column({ width: 220 }, cost('lb_hb', { icon: 'img_hb' }), button('btn_yb', '金币复活', 'grand')),
    column(
      { width: 220 },
      text('lb_time', 'warning', { align: 'center', height: 36 }),
      button('btn_mffh', '免费复活'),
    ),
  ),
);

export const exitdialogUI = popup(
  '战场结算',
  prize('swords', 140),
  field('lb_rank', '今日击杀排名：'),
  field('rank_kill', '今日击败人数：'),
  field('lb_boss', '挑战BOSS次数：'),
  field('lb_time', '剩余挂机时间：'),
  foot(button('btn_tc', '确定')),
);
