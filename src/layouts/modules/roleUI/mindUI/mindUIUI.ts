/** The mind: its garden under the soul lamp, and a page for each track. */
import {
  arrow,
  at,
  attributes,
  column,
  heading,
  holder,
  line,
  link,
  page,
  picture,
  round,
  stage,
  stars,
  tabPage,
  tabs,
  text,
} from '../../../kit';
import type { Tone } from '../../../kit/look';
import { material } from '../material';
import { GARDEN } from './loose';

const PAGE = { stage: true, justify: 'between' } as const;

/**
 * img_garden starts without a picture and has the size given in GARDEN; gardenSkin supplies the
 * path for a stage. The two tabs stand for buildingUIUI and upgradeUIUI, in that order.
 */
export const mindUIUI = page(
  '心境',
  stage(
    { figure: 'spr_stand', scene: { hour: 'dusk', seed: 42, lake: true } },
    at(80, 68, picture('img_garden', '', GARDEN.width, GARDEN.height)),
    at(360, 410, holder('spr_glow')),
    at(84, 76, holder('img_lb')),
    at(
      14,
      138,
      column(
        { name: 'img_btd', ground: 'plate', width: 140, gap: 0, pad: [4, 6, 4, 6] },
        text('lb_name', 'gold', { text: '圣魂', align: 'center' }),
        text('lb_lv1', 'light', { align: 'center' }),
        text('lb_lv2', 'lightGain', { align: 'center' }),
      ),
    ),
    at(642, 18, round('btn_tips2', 'query')),
  ),
  tabs('tab_btn', ['筑魂', '升级']),
);

/** Without a next step the first column moves to the middle. */
const comparison = (count: number) =>
  line(
    { justify: 'center' },
    column({ name: 'box_before', width: 278 }, attributes('list_sx1', count)),
    arrow('img_yl'),
    column({ name: 'box_after', width: 278 }, attributes('list_sx2', count, { role: 'gain' })),
  );

/**
 * A missing tone is passed on as undefined, which makes the default in material apply, so the
 * button becomes 'grand'.
 */
const price = (caption: string, label: string, tone?: Tone) =>
  material(
    caption,
    ['btn_sj', label, tone],
    line({ gap: 20 }, text('lb_sl1', 'value'), link('lb_hq', '点击获取')),
  );

/**
 * Compares three attributes, where the upgrade page compares six.
 */
export const buildingUIUI = tabPage(
  PAGE,
  column({ gap: 2 }, text('lb_lv', 'big'), stars('list_xx', 10, 52)),
  comparison(3),
  price('进阶材料', '筑魂'),
);

/**
 * Has the same names as the other page for its button, price and attribute lists, because both are
 * built by comparison and price. Code can therefore fill either page in the same way, but must
 * look the parts up within the page it means.
 */
export const upgradeUIUI = tabPage(
  { ...PAGE, gap: 4 },
  heading('全队属性'),
  comparison(6),
  price('进阶材料:', '升级', 'main'),
);
