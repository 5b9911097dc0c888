/*
 * Lists the people who ask for friendship, with a refusal and a consent in each row and the same
 * two for the whole list.
 */
import { banner, button, foot, goldTitle, line, list, onHills, row, tabPage, value } from '../../kit';
import { might, personCard } from './parts';

/**
 * Both buttons are narrowed to 88 so that the pair fits beside the name.
 */
export const applicantRowUI = personCard(
  line(might),
  row(
    { gap: 8 },
    button('btn_jj', '拒绝', 'danger', { size: 'small', width: 88 }),
    button('btn_ty', '同意', 'main', { size: 'small', width: 88 }),
  ),
);

export const friendsapplyUI = tabPage(
  banner(
    { skin: 'friendsUI/visit.png' },
    goldTitle('有朋远来', 44),
    value('lb_num', '申请数量：', { role: 'gold' }),
  ),
  onHills(list('list_xx', applicantRowUI, { empty: '暂无好友申请，赶紧去添加好友吧！' })),
  foot(button('btn_qbjj', '全部拒绝', 'danger', 'wide'), button('btn_qbty', '全部同意', 'grand', 'wide')),
);
