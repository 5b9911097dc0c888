/** Every word of the kit, on the screens of the bench's panel `kit`. */
import {
  arrow,
  at,
  attributes,
  type ButtonSize,
  banner,
  button,
  card,
  check,
  claim,
  column,
  cost,
  divider,
  emblem,
  field,
  foot,
  goldTitle,
  grid,
  heading,
  headTabs,
  holder,
  input,
  line,
  link,
  list,
  medal,
  PAGE_WIDTH,
  page,
  popup,
  power,
  progress,
  rank,
  rewards,
  richText,
  round,
  row,
  scroll,
  showcase,
  sideTabs,
  slider,
  spring,
  stage,
  stars,
  stepper,
  strip,
  type Tone,
  tabPage,
  tabs,
  tag,
  text,
  tile,
  tones,
  value,
  words,
} from './kit';

export const kitPageUI = page('布局', tabs('tab_btn', ['列表', '按钮', '文字', '图格']));

export const kitRowUI = card(
  column(line(text('lb_bt', 'name'), tag('img_new', '限时', 'hot')), rewards('spr_jl', 80)),
  column({ width: 140 }, progress('pgb_jd'), claim('btn_lq')),
);

export const kitListUI = tabPage(
  banner(
    { hour: 'dusk', seed: 7 },
    goldTitle('七日登录'),
    words('每天登录，都有好礼相赠', 'light'),
    value('lb_time', '剩余时间：', { role: 'lightGain' }),
  ),
  list('list_days', kitRowUI, { empty: '奖励都领完了' }),
  foot(button('btn_clear', '清空列表', 'second'), button('btn_all', '一键领取', 'grand')),
);

const everyTone = (size: ButtonSize) =>
  (Object.keys(tones) as Tone[]).map((tone) => button('', size === 'small' ? '使用' : '挑战', tone, size));

export const kitButtonsUI = tabPage(
  row(
    button('btn_popup', '打开弹窗'),
    button('btn_stage', '英雄舞台', 'second'),
    button('btn_scene', '风景', 'danger'),
  ),
  row(...everyTone('small')),
  grid(2, ...everyTone('normal').slice(2), ...everyTone('wide'), ...everyTone('great')),
  row(round('', 'plus'), round('', 'minus'), round('', 'previous'), round('', 'next'), round('', 'query')),
  row(
    medal('', '商城', 'shop'),
    medal('', '排行榜', 'bronze-tripod', 'azure'),
    medal('', '升星预览', 'star-swirl', 'plum'),
  ),
  row(check('cb_auto', '材料不足，自动购买'), spring(), link('lb_hq', '点击获取')),
  input('input_name', '点击输入名字'),
);

export const kitTextsUI = tabPage(
  headTabs('tab_head', ['金币', '咒石', '荣誉']),
  heading('属性'),
  attributes('box_sx', 6, { columns: 3 }),
  grid(2, field('lb_rank', '排名'), field('lb_score', '积分')),
  divider(),
  row(
    sideTabs('tab_side', ['最近登录', '青岚1-20', '青岚21-40']),
    scroll(
      'panel_rules',
      heading('规则'),
      text('lb_rules'),
      richText('div_rules'),
      words('到这里就读完了', 'note'),
    ),
  ),
  showcase(
    { hour: 'night', seed: 7, width: PAGE_WIDTH, height: 132 },
    emblem('', 'chest', 'gold', 80),
    words('紫月璎珞', 'gold'),
    words('攻击 +2860', 'lightGain'),
  ),
  row(rank('box_first'), rank('box_third'), rank('box_far'), spring(), stars('box_stars', 6)),
  row(power('lb_power'), slider('hs_count')),
  words('每日五点重置', 'note'),
);

export const kitTileUI = tile(
  { selectable: true },
  text('lb_name', 'name', { align: 'center' }),
  holder('spr_item', 80),
  cost('lb_price'),
  button('btn_gm', '购买', 'main', 'small'),
);

export const kitTilesUI = tabPage(strip('list_strip', kitTileUI), divider(), list('list_grid', kitTileUI));

export const kitPopupUI = popup(
  '购买',
  row(
    { ground: 'card' },
    holder('spr_item', 80),
    column(words('青禾丹', 'name'), text('lb_des', 'body', { lines: 2 })),
  ),
  stepper('box_count'),
  cost('lb_price', { caption: '总价：' }),
  foot(button('btn_qx', '取消', 'danger'), button('btn_qd', '确定')),
);

export const kitStageUI = page(
  '坐骑',
  stage(
    { figure: 'spr_figure', scene: { hour: 'dawn', seed: 3 } },
    text('lb_name', 'gold', { align: 'center' }),
    at(644, 20, round('btn_tips', 'query')),
    at(14, 380, medal('btn_look', '幻化', 'lotus', 'azure')),
  ),
  heading('升级属性'),
  row(attributes('box_before', 3), arrow(), attributes('box_after', 3, { role: 'gain' })),
  progress('pgb_jd', { tone: 'experience' }),
  spring(),
  cost('lb_sl', { caption: '消耗：' }),
  foot(button('btn_sj1', '升级'), button('btn_sj2', '一键升级', 'grand')),
  tabs('tab_btn', ['升级', '技能']),
);

export const kitSceneUI = page(
  '试炼',
  { scene: { hour: 'night', seed: 4, lake: true } },
  goldTitle('第十二层', 52),
  spring(),
  column(
    { ground: 'lacquer' },
    value('lb_power', '推荐战力：', { role: 'lightGain', justify: 'center' }),
    progress('', { tone: 'life' }),
    progress('', { tone: 'enemy' }),
    progress('', { tone: 'anger' }),
  ),
  foot(button('btn_tz', '挑战', 'danger', 'great')),
);
