/*
 * Lists the friends with their might and presence, and opens one shared menu of actions from the
 * button in a row.
 */
import { banner, button, goldTitle, hidden, line, list, menu, onHills, tabPage, tag, value } from '../../kit';
import { might, online, personCard } from './parts';

/**
 * The tag starts hidden, and code shows it once that friend has had today's gift.
 */
export const friendRowUI = personCard(
  line(might, online, hidden(tag('img_ys', '已送礼', 'past'))),
  button('btn_gd', '更多', 'second', { size: 'small', width: 108 }),
);

export const friendsmainUIUI = tabPage(
  banner(
    { hour: 'noon', seed: 65, lake: true, hero: 1320 },
    goldTitle('高朋满座', 44),
    value('lb_num', '好友数量：', { role: 'gold' }),
  ),
  onHills(list('list_xx', friendRowUI, { empty: '暂无好友申请，赶紧去添加好友吧！' })),
  button('btn_yjsl', '一键送礼', 'grand', 'wide'),
  menu('btn_sjyl', ['查看阵容', '切 磋', '送 礼', '私 聊', '删除好友']),
);
