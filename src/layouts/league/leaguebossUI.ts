/** The legion's boss, who hurt it most, and the letter that calls the others. */
import {
  at,
  banner,
  button,
  card,
  column,
  emblem,
  field,
  foot,
  goldTitle,
  holder,
  line,
  medal,
  POPUP_WIDTH,
  page,
  pager,
  picture,
  places,
  podium,
  popup,
  progress,
  round,
  row,
  spring,
  stack,
  stage,
  strip,
  text,
  tile,
  words,
} from '../kit';
import { piece } from '../kit/piece';
import { paragraph } from './parts';

/**
 * The padlock and the holder lie on each other in the upper stack, as `box_locked` and `lb_name`
 * do in the lower one. None is hidden here, so the screen has to choose what shows.
 */
export const bossCellUI = tile(
  { selectable: true, width: 116, pad: [10, 4, 12, 4], gap: 0 },
  stack({ height: 80 }, emblem('img_lock', 'padlock', 'grey', 64), holder('spr_wj', 80)),
  stack(
    column({ name: 'box_locked', gap: 0 }, words('联盟', 'note'), text('lb_jstj', 'note')),
    text('lb_name', 'name', { fontSize: 21, align: 'center' }),
  ),
);

/**
 * The strip has no `repeatX`, so it takes the width that is left and the height of one cell.
 * `img_name` spells out its member type because `piece` cannot infer it from the arguments.
 */
export const leaguebossUIUI = page(
  '公会BOSS',
  stage(
    { figure: 'spr_card', scene: { hour: 'night', seed: 23 } },
    at(644, 20, round('btn_tips', 'query')),
    at(14, 270, medal('btn_shph', '伤害排行', 'podium-winner', 'red')),
    at(14, 376, medal('lb_zhmy', '召集盟友', 'sealed-letter', 'azure')),
    at(
      200,
      16,
      row(
        { ground: 'plate', width: 320, height: 56 },
        line(
          { justify: 'center', height: 42 },
          piece<'Image', ['img_name', 'Image']>('Image', 'img_name', {}),
        ),
      ),
    ),
  ),
  row(words('BOSS血量', 'caption'), progress('pgb_hp', { figures: 'lb_hp', tone: 'enemy' })),
  row(field('lb_rs', '当前公会参与人数：'), field('lb_time', '重置时间：')),
  strip('list_wj', bossCellUI),
  spring(),
  button('btn_zh', '召唤', 'grand', 'great'),
  column(
    { gap: 0 },
    words('公会BOSS（仅限会长或者副会长）召唤', 'note'),
    words('参与挑战公会BOSS的人数越多奖励越丰富', 'note'),
  ),
);

/**
 * `places` uses it both for the vacant plates and for the list's `repeatY`, so the two cover the
 * same seven places.
 */
export const HURT_ROWS = 7;

/**
 * `places` reads this width for its vacant plates: 572 - 12 = 560, set in by 6 so that a row
 * covers them on both sides.
 */
export const hurtRowUI = card(
  { name: 'box_lb', width: POPUP_WIDTH, pad: [4, 20, 8, 12] },
  stack(
    { width: 76, height: 72 },
    picture('img_medal', '', 72),
    text('lb_no', 'light', { fontSize: 20, align: 'center' }),
  ),
  column({ gap: 0 }, text('lb_name', 'name'), text('lb_cs', 'note', { align: 'left' })),
  text('lb_sh', 'value', { width: 190, align: 'right' }),
);

export const InjuryUIUI = popup(
  '伤害排行',
  podium(text('lb_no1', 'gold'), text('lb_sh1', 'lightName')),
  places('list_lb', hurtRowUI, HURT_ROWS),
  pager(),
);

/**
 * Having a hero and no skin, the banner asks for `drawn/poster_night_23_meadow_572_190_1170.png`,
 * 190 being its default height. Another seed, width or hero therefore names another picture.
 */
export const callmailUIUI = popup(
  '召集盟友',
  banner(
    { hour: 'night', seed: 23, hero: 1170, width: POPUP_WIDTH },
    goldTitle('英雄帖', 48),
    words('一封信，叫齐所有盟友', 'light'),
  ),
  column(
    { ground: 'letter' },
    words('主题：仙盟BOSS', 'name', { align: 'center' }),
    paragraph('input_nr', '请输入招募盟友邮件内容', { height: 180 }),
    words('发件人：联盟', 'caption', { align: 'right' }),
  ),
  foot(button('btn_zh', '发送', 'grand', 'wide')),
);
