/*
 * Frames the friends' section with four tabs in a fixed order.
 */
import { page, tabs } from '../../kit';

export const friendspublicUI = page('好友', tabs('tab_btn', ['好 友', '好友添加', '好友申请', '日 志']));
