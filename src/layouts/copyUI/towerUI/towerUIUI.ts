/** The tower: its floors rise at the left, and the next one's name, rewards and buttons stand at the right. */
import {
  at,
  button,
  column,
  divider,
  heading,
  hidden,
  holder,
  line,
  list,
  page,
  part,
  picture,
  stack,
  tag,
  text,
  words,
} from '../../kit';

export const FLOOR = { width: 440, height: 220 };
/** How far a floor's keeper stands from the middle, and where its feet are. */
export const KEEPER = { aside: 78, feet: 196 };

/** `side`: -1 with the keeper at the left and the stairs at the right, 1 the other way round. */
function floor(side: -1 | 1) {
  const x = FLOOR.width / 2 + side * KEEPER.aside;
  const across = FLOOR.width - x;
  return part(
    stack(
      { name: 'box_lb', ...FLOOR },
      picture('img_d', side < 0 ? 'towerUI/d1.png' : 'towerUI/d2.png', FLOOR.width, FLOOR.height),
      at(x - 110, 20, hidden(picture('img_tz', 'towerUI/bz0.png', 220, 200))),
      at(x, KEEPER.feet, holder('spr_card', 0)),
      at(
        across - 60,
        62,
        stack(
          { ground: 'plate', width: 120, height: 38, pad: 0 },
          text('lb_cj', 'light', { align: 'center' }),
        ),
      ),
      at(across - 43, 106, hidden(tag('img_dtz', '待挑战', 'hot'))),
      at(across - 43, 106, hidden(tag('img_ytz', '已通关', 'good'))),
    ),
  );
}

export const fuben1UI = floor(-1);
export const fuben2UI = floor(1);

const amount = <I extends string, N extends string>(icon: I, name: N) =>
  line({ justify: 'center' }, picture(icon, '', 44), text(name, 'value', { fontSize: 26 }));

export const towerUIUI = page(
  '登云塔',
  { scene: 'towerUI/img_bg.jpg' },
  at(4, 100, list('list_lb', fuben1UI, { width: FLOOR.width, height: 1068, gap: 0, fade: false })),
  at(
    448,
    420,
    column(
      { ground: 'card', width: 260, gap: 10, pad: [20, 10, 26, 10] },
      text('lb_cj', 'big', { fontSize: 42 }),
      text('lb_name', 'name', { align: 'center' }),
      divider(),
      text('lb_tips', 'caption', { text: '推荐战力：', align: 'center' }),
      text('lb_zl', 'value', { fontSize: 30, align: 'center' }),
      heading('通关奖励', 236),
      amount('img_icon1', 'lb_sl1'),
      amount('img_icon2', 'lb_sl2'),
      holder('spr_item', 68),
    ),
  ),
  at(
    448,
    950,
    column(
      { width: 260, gap: 6 },
      button('btn_tz1', '挑战', 'danger', 'wide'),
      button('btn_tz2', '扫荡', 'second'),
      words('每日可扫荡1次', 'light', { fontSize: 20, align: 'center' }),
    ),
  ),
);
