/*
 * Searches players by nickname and lists those found below, where each row offers a button to
 * apply for friendship.
 */
import { button, input, line, list, onHills, row, tabPage } from '../../kit';
import { might, online, personCard } from './parts';

export const strangerRowUI = personCard(line(might, online), button('btn_sq', '申请', 'main', 'small'));

export const friendsaddUI = tabPage(
  row(input('ti_sr', '请输入玩家昵称'), button('btn_ss', '搜索', 'second')),
  onHills(list('list_xx', strangerRowUI, { empty: '没有找到该玩家' })),
);
