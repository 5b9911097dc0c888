/*
 * Frames the chat: a title, five tabs and a small menu.
 */
import { menu, page, tabs } from '../../kit';

export const chatUIUI = page(
  '聊天',
  tabs('tab_btn', ['世界', '本区', '公会', '私聊', '公告']),
  menu('btn_ej', ['查看阵容', '加好友']),
);
