import { button, column, foot, heading, popup, rewards, strip, text, tile, words } from '../../kit';

/** The level that is to be reached, and its price. */
const lesson = (promise: string) =>
  column(
    words(promise, 'note'),
    column(
      { ground: 'sunk' },
      text('lb_bt', 'big'),
      text('lb_sm', 'gain', { fontSize: 26, align: 'center' }),
      text('lb_need', 'caption', { align: 'center' }),
    ),
    heading('消耗'),
    rewards('list_item', 76),
  );

export const jihuopopUI = popup(
  '激活技能',
  lesson('领悟元素之力，使对应属性的英雄战斗力大幅度提升！'),
  foot(button('btn_jh', '激活')),
);

export const shengjipopUI = popup(
  '升级技能',
  lesson('升级元素之力，使对应属性的英雄战斗力大幅度提升！'),
  foot(button('btn_sj', '升级')),
);

export const giftTileUI = tile(
  { width: 184 },
  rewards('spr_item', 84),
  text('lb_name', 'name', { align: 'center' }),
  text('lb_gain', 'gain', { align: 'center' }),
  text('lb_num', 'note'),
  button('btn_sl', '赠送', 'main', 'small'),
);

export const questionpopupUI = popup('送礼', strip('list_a', giftTileUI, { gap: 10 }));
