import {
  at,
  button,
  foot,
  hidden,
  holder,
  part,
  picture,
  popup,
  prize,
  row,
  SCREEN,
  stack,
  text,
} from './kit';

const caption = <N extends string>(name: N, content: string) =>
  text(name, 'message', { text: content, lines: 3 });

export const sharepopUI = popup(
  '分享',
  { gap: 16 },
  row(
    { ground: 'sunk' },
    prize('gifts', 160),
    stack(
      caption('lb_one', '单次分享获得转盘券,最高奖励1000元宝'),
      hidden(caption('lb_all', 'VIP5特权：一键获得所有排行榜的转盘券奖励')),
      holder('spr_yb', 68),
    ),
  ),
  text('img_tips', 'note', { text: '排名前50名玩家才可获得分享奖励' }),
  foot(
    stack(button('btn_one', '分享', 'grand', 'wide'), hidden(button('btn_all', '一键分享', 'grand', 'wide'))),
  ),
);

/** Points at the share menu of the app that the game runs in. */
export const shareMaskUI = part(
  stack(
    { ...SCREEN },
    picture('img_black', 'publicUI/img_bd.png', SCREEN.width, SCREEN.height, { sizeGrid: '5,5,5,5' }),
    at(420, 0, picture('img_guide', 'sharepopUI/guide.png', 300, 260)),
  ),
);
