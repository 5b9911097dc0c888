import {
  at,
  button,
  change,
  heading,
  list,
  PAGE_WIDTH,
  page,
  part,
  picture,
  rewards,
  stack,
  text,
  value,
} from '../../kit';

export const REALM_DOOR = { width: PAGE_WIDTH, height: 132 };
const { width, height } = REALM_DOOR;

export const realmRowUI = part(
  stack(
    REALM_DOOR,
    picture('btn_xz', '', width, height),
    at(122, 62, text('lb_sm', 'light', { width: 390, height: 50 })),
    at(400, 18, text('lb_lock', 'light', { width: 196, align: 'right' })),
    change(picture('', 'fivelinesUI/img_xzk.png', width, height), { name: 'selectBox' }),
  ),
);

/** The five realms, what the chosen one holds, and the way in. */
export const choosecopyUI = page(
  '五行秘境',
  { gap: 10 },
  list('list_xz', realmRowUI, { repeatY: 5 }),
  heading('可能获得'),
  rewards('list_item', 84),
  value('lb_num', '可挑战次数：', { justify: 'center' }),
  button('btn_ks', '开始挑战', 'grand', 'great'),
);
