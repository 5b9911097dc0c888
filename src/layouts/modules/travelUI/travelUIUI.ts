/** Travel: four isles around the one where the traveller waits, and below them stamina and the ways to spend it. */
import {
  at,
  button,
  change,
  column,
  holder,
  medal,
  page,
  picture,
  progress,
  round,
  row,
  stack,
  text,
  value,
  words,
} from '../../kit';

/** The walk has measures of its own; this is how they lie on the page. */
export const WALK = { x: -15, y: 110, scale: 1.25 };
export const CENTRE = { x: 300, y: 300 };
/** By map, from 0. */
export const SPOTS = [
  { x: 181, y: 547 },
  { x: 132, y: 247 },
  { x: 445, y: 222 },
  { x: 432, y: 477 },
] as const;

export const onPage = ({ x, y }: { x: number; y: number }) => ({
  x: WALK.x + x * WALK.scale,
  y: WALK.y + y * WALK.scale,
});

function marker(map: number, name: string, aside: number) {
  const { x, y } = onPage(SPOTS[map - 1]);
  const label = words(name.replace(' ', '\n'), 'lightName', {
    name: 'lb_name',
    lines: 2,
    align: 'center',
    valign: 'middle',
  });
  return at(
    Math.round(x + aside),
    Math.round(y - 130),
    stack({ width: 50, height: 104 }, picture('', 'travelUI/d.png', 50, 104), label),
  );
}

export const travelUIUI = page(
  '游历',
  { scene: 'travelUI/bg.jpg' },
  marker(1, '古 墓', -160),
  marker(2, '天 堂', -138),
  marker(3, '魔 域', 106),
  marker(4, '神 殿', 112),
  at(586, 768, medal('brn_xb', '藏宝图', 'treasure-map')),
  at(
    24,
    872,
    column(
      { ground: 'lacquer', width: 672, height: 284, gap: 4 },
      row(
        words('体力值', 'light'),
        progress('pgb_jd'),
        value('lb_tl', '体力：', { role: 'light', width: 170 }),
        round('btn_zj', 'plus', 50),
      ),
      row(
        { gap: 0 },
        text('lb_hf', 'lightGain', { fontSize: 20 }),
        words('VIP5开启', 'light', { fontSize: 20, width: 270, align: 'center' }),
      ),
      row(
        { gap: 40 },
        button('btn_yl', '游历', 'grand', 'great'),
        button('btn_yjyl1', '一键游历', 'second', 'wide'),
      ),
      words(
        '每次游历都能获得经验，运气好时可得1.5倍经验；\n还有几率拾到地图碎片，集齐一套即可领取奖励。',
        'light',
        { lines: 2, fontSize: 20, bold: false, stroke: 0, align: 'center' },
      ),
    ),
  ),
  at(WALK.x, WALK.y, change(holder('spr_walk', 0), { scaleX: WALK.scale, scaleY: WALK.scale })),
);
