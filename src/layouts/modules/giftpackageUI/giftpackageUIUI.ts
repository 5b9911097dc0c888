/** The pages of the charge packs: a poster, the rewards, and one button that buys or claims. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  button,
  column,
  foot,
  goldTitle,
  heading,
  POPUP_WIDTH,
  picture,
  popup,
  rewards,
  stack,
  text,
  words,
} from '../../kit';

/**
 * The lines lie over the poster's left side, from 28 and 280 wide, so the art has to leave that
 * part free. The const type parameter keeps the lines as an exact tuple, which lets names such as
 * lb_6y1 reach the page's type.
 */
const packPage = <const C extends readonly Entry[]>(
  title: string,
  poster: string,
  label: string,
  ...lines: C
) =>
  popup(
    title,
    stack(
      picture('', `giftpackageUI/${poster}.png`, POPUP_WIDTH, 380),
      at(28, 52, column({ width: 280, align: 'start' }, ...lines)),
    ),
    heading('礼包内容'),
    rewards('list_icon', 110),
    foot(button('btn_cz', label, 'grand', 'great')),
  );

/**
 * With a name the line can be rewritten by code; without one it is fixed text.
 */
const slogan = (content: string, name?: string) => words(content, 'lightName', name ? { name } : {});

export const firstchargeUI = packPage(
  '首充好礼',
  'bg_sclb',
  '立即首充',
  goldTitle('首充送英雄', 44),
  slogan('首次充值任意金额'),
  slogan('即可获得超值大礼'),
);

/** Takes the first charge's place on the WanBa host. */
export const sixchargeUI = packPage(
  '六元礼包',
  'bg_xslb',
  '6元',
  goldTitle('新手礼包', 48),
  slogan('超值礼包仅需6元', 'lb_6y1'),
  slogan('海量豪礼等你来拿', 'lb_6y2'),
);

export const secondchargeUI = packPage(
  '续充好礼',
  'bg_sjlb',
  '购买',
  goldTitle('再添一盏灯', 44),
  slogan('英雄与召唤券'),
  slogan('每人仅限一次'),
);

export const finalchargeUI = packPage(
  '超值礼包',
  'bg_sglb',
  '购买',
  goldTitle('满城灯火', 48),
  slogan('十连召唤与装备'),
  slogan('第二档再送英雄'),
);

/**
 * Its title is a named text, lb_d5, instead of a goldTitle, so code can change the whole poster
 * text. It shares its poster with the first charge.
 */
export const zerochargeUI = packPage(
  '起步礼包',
  'bg_sclb',
  '购买',
  text('lb_d5', 'gold', { fontSize: 44 }),
  slogan('群体伤害', 'lb_d1'),
  slogan('3体伤害目标', 'lb_d2'),
  slogan('大招集体晕眩', 'lb_d3'),
  slogan('送铂金套装2件', 'lb_d4'),
);
