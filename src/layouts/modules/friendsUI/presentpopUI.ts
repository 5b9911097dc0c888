/*
 * Asks before a gift is paid for, whether to one friend or to all.
 */
import { button, foot, POPUP_WIDTH, popup, rewards, stack, text } from '../../kit';

/**
 * Both questions are stacked on one spot, so code has to show one and hide the other.
 */
const question = <N extends string>(name: N, content: string) =>
  text(name, 'message', { lines: 2, text: content, width: POPUP_WIDTH - 80 });

export const presentpopUI = popup(
  '赠送礼物',
  rewards('spr_gift', 110),
  stack(
    question('txt_tips1', '是否花费银两*10万给好友赠送1个低级灵石'),
    question('txt_tips2', '是否给每个好友赠送1个低级灵石（每个好友花费10万银两）'),
  ),
  foot(button('btn_qx', '取消', 'danger'), button('btn_qd', '确定')),
);
