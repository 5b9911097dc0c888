import { button, line, list, row, tabPage, value } from '../../kit';
import { might, personCard } from './parts';

export const applicantRowUI = personCard(
  line(might),
  row(
    { gap: 4 },
    button('btn_jj', '拒绝', 'danger', { size: 'small', width: 88 }),
    button('btn_ty', '同意', 'main', { size: 'small', width: 88 }),
  ),
);

export const friendsapplyUI = tabPage(
  list('list_xx', applicantRowUI, { empty: '暂无好友申请，赶紧去添加好友吧！' }),
  row(
    value('lb_num', '申请数量：'),
    button('btn_qbjj', '全部拒绝', 'danger'),
    button('btn_qbty', '全部同意'),
  ),
);
