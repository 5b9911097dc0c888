/** The sheet of parts, drawn with the kit: every part in every state, beside each other. */
import { type Context, fillBox, linear, outline, placed, roundedBox, within } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { widthOf, write, writeGold } from '../kit/text';
import { backdrop, type Hour, hours } from '../land/backdrop';
import { meadow } from '../land/ground';
import { area } from '../parts/area';
import { pennant, redDot, star, type TagTone, tag, tagWidth } from '../parts/badge';
import { type BarTone, bar, knob } from '../parts/bar';
import { type ButtonLook, button, roundButton, type Sign, wayBack } from '../parts/button';
import { cell, cellCount, cellPlus, fragmentFlag, lockedVeil } from '../parts/cell';
import { coin, moneyPlate } from '../parts/coin';
import { icon } from '../parts/icon';
import { classMark, classSigns, factionMark, seal } from '../parts/marks';
import { functionMedallion } from '../parts/medallion';
import { damage } from '../parts/number';
import { goldRim, goldThread } from '../parts/ornament';
import { type ButtonTone, type Enamel, ink, quality } from '../parts/palette';
import { panel, tipCard, toastBand } from '../parts/panel';
import { checkBox, choiceFrame, field, row } from '../parts/row';
import { sideTab, tab } from '../parts/tab';
import { heading, plaqueTitle } from '../parts/title';
import { stand } from '../scenes/heroes';

/**
 * Lays out the sheet in groups, each drawn by its own function at fixed coordinates under a
 * heading from section. Nothing but the context passes between the groups, so one can be changed
 * without touching another as long as it keeps to its region. The size is exported because the
 * canvas is made from it, and the ground is filled with the same numbers, so both stay in step.
 * Growing a group may mean raising the height here.
 */
export const PARTS_SIZE = [1440, 1564] as const;

/**
 * Writes a heading with a thin line that fades out to its right. The width covers text and line
 * together: the line starts 12 after the measured text and ends at x + width, so a longer text
 * leaves a shorter line. The text must be narrower than the width less 12.
 */
function section(ctx: Context, text: string, x: number, y: number, width: number) {
  write(ctx, text, x, y, 20, '#8C2F2A');
  const from = x + widthOf(ctx, text, 20) + 12;
  fillBox(
    ctx,
    from,
    y,
    x + width - from,
    1.6,
    linear(ctx, [from, 0, x + width, 0], ['#C8894A', withAlpha('#C8894A', 0)]),
  );
}

/**
 * Centred on x, so callers pass the middle of the part above: a button from 30 with width 162 gets
 * 111.
 */
const caption = (ctx: Context, text: string, x: number, y: number) =>
  write(ctx, text, x, y, 14, '#7A5234', { align: 'center', face: font.body });

export function drawParts(ctx: Context) {
  // Covers the whole canvas and would wipe out anything drawn before it.
  fillBox(ctx, 0, 0, ...PARTS_SIZE, '#F2E3C2');
  buttons(ctx);
  tabsBarsForm(ctx);
  frames(ctx);
  cells(ctx);
  signs(ctx);
  figures(ctx);
  lands(ctx);
}

/**
 * Shows the large buttons by tone, then pressed, small and grand ones, and on the right the round
 * buttons, a single dot and the tags.
 */
function buttons(ctx: Context) {
  section(ctx, 'Buttons', 30, 30, 930);
  const five: [string, ButtonTone][] = [
    ['确定', 'main'],
    ['前往', 'second'],
    ['取消', 'danger'],
    ['挑战', 'grand'],
    ['未开启', 'disabled'],
  ];
  // The step of 184 is the width of 162 plus a gap of 22; the fifth button ends at 766 + 162 =
  // 928, within the section.
  five.forEach(([text, tone], index) => {
    button(ctx, area(30 + index * 184, 52, 162, 62), text, { tone });
    caption(ctx, tone, 111 + index * 184, 130);
  });
  button(ctx, area(30, 152, 162, 62), '确定', { pressed: true });
  const small: [string, ButtonLook][] = [
    ['使用', {}],
    ['购买', { tone: 'grand' }],
    ['移除', { tone: 'danger' }],
  ];
  small.forEach(([text, look], index) => {
    // The entry's look is spread last, so it can override the small size and the missing diamonds;
    // an empty one keeps both.
    button(ctx, area(214 + index * 142, 158, 120, 50), text, { size: 23, diamonds: false, ...look });
  });
  button(ctx, area(640, 146, 290, 76), '开始游戏', {
    tone: 'grand',
    size: 36,
    face: font.title,
    spread: 5,
    radius: 26,
    strokeWidth: 7,
  });
  section(ctx, 'Round buttons, way back', 990, 30, 420);
  const round: [Sign, ButtonTone][] = [
    ['close', 'danger'],
    ['plus', 'main'],
    ['minus', 'second'],
    ['previous', 'second'],
    ['next', 'second'],
  ];
  round.forEach(([mark, tone], index) => {
    roundButton(ctx, 1018 + index * 66, 84, 27, mark, tone);
  });
  wayBack(ctx, area(1328, 57, 90, 54));
  roundButton(ctx, 1018, 186, 27, 'plus', 'disabled');
  redDot(ctx, 1090, 186, 10);
  const tags: [string, TagTone, number][] = [
    ['上阵', 'good', 158],
    ['协作', 'plain', 158],
    ['新服', 'warm', 158],
    ['火爆', 'hot', 158],
    ['VIP7', 'warm', 194],
    ['限购1/3', 'rare', 194],
    ['已领取', 'past', 194],
  ];
  let x = 1126;
  // Tags flow from left to right, each as wide as its text needs, with a gap of 8. Index 4 is the
  // first with y 194, so x returns to the start there; when a tag is added to the first row, that
  // 4 has to move with it.
  tags.forEach(([text, tone, y], index) => {
    if (index === 4) x = 1126;
    const width = tagWidth(ctx, text);
    tag(ctx, area(x, y, width, 26), text, tone);
    x += width + 8;
  });
}

/**
 * Stacks three sections in the left half: tabs, bars, and the fields, boxes and side tabs of a
 * form.
 */
function tabsBarsForm(ctx: Context) {
  section(ctx, 'Tabs: page foot, panel head, side', 30, 268, 690);
  // The unchosen tabs start at 182, leaving the first place for the chosen one, which is drawn on
  // its own because it is taller and begins 6 higher.
  for (const [index, text] of ['仙缘效果', '培养天赋'].entries())
    tab(ctx, area(182 + index * 152, 292, 148, 74), text, false, { size: 25 });
  tab(ctx, area(29, 286, 150, 84), '属性技能', true, { size: 27 });
  redDot(ctx, 470, 306);
  for (const [index, text] of ['金币', '咒石'].entries())
    tab(ctx, area(500 + index * 112, 292, 108, 60), text, !index, { size: 23, up: true });
  section(ctx, 'Bars', 30, 412, 690);
  const bars: [number, number, number, BarTone, number, string][] = [
    [34, 440, 24, 'life', 0.72, '72640/100000'],
    [390, 440, 24, 'enemy', 0.46, '46%'],
    [34, 500, 14, 'anger', 0.62, ''],
    [390, 500, 14, 'experience', 0.35, ''],
    [34, 550, 24, 'progress', 1, '50/50'],
  ];
  for (const [x, y, height, tone, share, text] of bars) {
    // A bar with text goes without its tip, and one without text shows it.
    bar(ctx, area(x, y, 310, height), share, tone, { tip: !text });
    if (text)
      write(ctx, text, x + 155, y + height / 2 + 0.5, 17, '#FFFFFF', {
        align: 'center',
        stroke: '#2A0F24',
        strokeWidth: 3,
      });
  }
  bar(ctx, area(390, 556, 310, 12), 0.6, 'progress');
  // Placed by hand at the end of the filled part: 390 + 0.6 × 310 = 576, and 556 + 6 = 562 for the
  // middle. A different share needs a different x.
  knob(ctx, 576, 562);
  section(ctx, 'Form', 30, 622, 690);
  field(ctx, area(30, 644, 300, 48), { radius: 12 });
  write(ctx, '点击输入帐号', 48, 669, 21, '#A98558', { face: font.body });
  field(ctx, area(30, 702, 300, 48), { radius: 12, active: true });
  write(ctx, '云中客', 48, 727, 21, '#4A2A18');
  // Centred on the field beside it: 649 + 19 and 644 + 24 both give 668.
  checkBox(ctx, area(356, 649, 38, 38), true);
  checkBox(ctx, area(356, 707, 38, 38), false);
  write(ctx, '音乐', 404, 669, 21, '#5A3A22');
  write(ctx, '音效', 404, 727, 21, '#5A3A22');
  sideTab(ctx, area(480, 640, 188, 54), '最近登录', true);
  sideTab(ctx, area(480, 700, 188, 54), '青岚61-80', false);
}

/**
 * Sign, colours and ground of one picture. The const assertion keeps it a tuple, so that each
 * place has its own type instead of a union of all three.
 */
const scroll = ['scroll-unfurled', ['#F8E6BE', '#E8553F'], '#7A4AA8'] as const;

/**
 * Shows a panel with a title, rows in three states and two values, and beside it a tip card and a
 * toast band.
 */
function frames(ctx: Context) {
  section(ctx, 'Panel, title, rows, tip', 750, 268, 660);
  panel(ctx, area(750, 330, 400, 424));
  // Starts 25 above the panel's top edge and so straddles it; both are centred on 950. It has to
  // follow the panel.
  plaqueTitle(ctx, area(825, 305, 250, 58), '服务器');
  roundButton(ctx, 1136, 344, 25, 'close');
  row(ctx, area(776, 384, 348, 84));
  // The cell hands the place and size to the callback, so the picture follows when the cell is
  // moved or resized.
  cell(ctx, 788, 392, 66, 3, (x, y, size) =>
    icon(ctx, scroll[0], x, y, size, scroll[1], { ground: scroll[2] }),
  );
  cellCount(ctx, 788, 392, 66, '9');
  write(ctx, '紫烟琴谱', 868, 412, 21, '#8A3AC8');
  write(ctx, '提升英雄培养等级', 868, 443, 17, ink.body, { face: font.body });
  row(ctx, area(776, 478, 348, 60), { chosen: true });
  write(ctx, '选中的一行', 796, 509, 21, '#8C2F2A');
  field(ctx, area(776, 548, 348, 60), { radius: 12 });
  write(ctx, '未达成的一行', 796, 579, 20, ink.faint);
  heading(ctx, 950, 634, '属性', 90, 24);
  // Pairs each entry with its index, which sets the column and picks the colour: the first value
  // is plain, the second is shown as a gain.
  for (const [index, [name, value]] of [
    ['攻击：', '128640'],
    ['暴击：', '+32%'],
  ].entries()) {
    const x = 776 + index * 180;
    field(ctx, area(x, 654, 168, 34), { radius: 9, even: true });
    write(ctx, name, x + 12, 671.5, 18, ink.caption);
    write(ctx, value, x + 156, 671.5, 19, index ? ink.gain : ink.value, { align: 'right' });
  }
  tipCard(ctx, area(1176, 330, 234, 300));
  cell(ctx, 1190, 344, 66, 3, (x, y, size) =>
    icon(ctx, 'gem-pendant', x, y, size, ['#FFE08A', '#E2A43A', '#FF8A9A'], { ground: '#8A4A1E' }),
  );
  write(ctx, '紫月璎珞', 1266, 362, 20, quality[3].name, { stroke: '#1E0E24', strokeWidth: 3 });
  write(ctx, '项链  Lv.40', 1266, 392, 17, '#F0DCC0', { face: font.body });
  // Parts the head of the card from the space below; 14 are left free on either side of the 234.
  goldThread(ctx, 1190, 424, 206);
  toastBand(ctx, area(1176, 672, 234, 33), false);
  write(ctx, '培养成功', 1293, 689, 20, '#FFF8E6', { align: 'center', stroke: '#26102A', strokeWidth: 3 });
}

/**
 * The place in this list is also the quality rank, so the seven entries cover 0 to 6 and an eighth
 * would ask for rank 7. Counts are strings because one of them is shortened to 1万.
 */
const samples = [
  ['knapsack', ['#E2BE92', '#B8452F', '#F2D27A'], '#6A3A26', '3', '粗布包裹'],
  ['pill-drop', ['#DDF8A8', '#F6F0D8', '#5FC06A'], '#2A6A3A', '128', '青禾丹'],
  ['round-bottom-flask', ['#E6F8FF', '#4AB0F0'], '#2A5AA0', '46', '聚灵瓶'],
  ['scroll-unfurled', ['#F8E6BE', '#E8553F'], '#7A4AA8', '9', '紫烟琴谱'],
  ['circling-fish', ['#FFF0C0', '#F2803A'], '#8A4A1E', '15', '金鲤令'],
  ['feather', ['#FFE29A', '#E8553F'], '#A82E2A', '6', '凤羽'],
  ['dragon-head', ['#FFD98A', '#FFF6DC', '#E23A2C'], '#7A1420', '1万', '赤霄龙首'],
] as const;

function cells(ctx: Context) {
  section(ctx, 'Item cells by quality 0 to 6, and states', 30, 790, 1380);
  // Takes the index first and returns the drawing callback a cell expects, so the same picture
  // serves both the row of ranks and the cells with states further on.
  const sample = (index: number) => (x: number, y: number, size: number) =>
    icon(ctx, samples[index][0], x, y, size, samples[index][1], { ground: samples[index][2] });
  samples.forEach(([, , , count, name], index) => {
    const x = 34 + index * 104;
    cell(ctx, x, 818, 80, index, sample(index));
    cellCount(ctx, x, 818, 80, count);
    write(ctx, name, x + 40, 916, 18, quality[index].name, {
      align: 'center',
      stroke: '#2A1420',
      strokeWidth: 4,
    });
  });
  // Without rank and picture the cell stays empty; the next one is the same with a plus laid over
  // it.
  cell(ctx, 778, 818, 80);
  cell(ctx, 884, 818, 80);
  cellPlus(ctx, 884, 818, 80);
  cell(ctx, 990, 818, 80, 2, sample(2));
  // Reaches 3 beyond the cell on every side: 990 − 3 = 987 and 80 + 6 = 86. It is tied to the cell
  // only by these numbers.
  choiceFrame(ctx, area(987, 815, 86, 86));
  cell(ctx, 1096, 818, 80, 1, sample(1));
  // Veil and flag are laid over a finished cell, so each has to follow the cell it belongs to.
  lockedVeil(ctx, 1096, 818, 80);
  cell(ctx, 1202, 818, 80, 5, sample(5));
  fragmentFlag(ctx, 1207, 823, 80);
  cell(ctx, 1308, 818, 80, 4, (x, y, size) =>
    icon(ctx, 'gem-pendant', x, y, size, ['#FFE08A', '#E2A43A', '#FF8A9A'], { ground: '#8A4A1E' }),
  );
  // Spreads five stars evenly around 1348, the middle of a cell that starts at 1308: the offsets
  // run from −24 to 24.
  for (let index = 0; index < 5; index++) star(ctx, 1348 + (index - 2) * 12, 892, 7.6);
}

/**
 * Gathers the small signs: money, numbers, medallions, marks, seals and stars.
 */
function signs(ctx: Context) {
  section(ctx, 'Money', 30, 958, 440);
  moneyPlate(ctx, area(34, 980, 152, 32), 'copper');
  moneyPlate(ctx, area(202, 980, 152, 32), 'gold');
  moneyPlate(ctx, area(34, 1024, 152, 32), 'stone');
  coin(ctx, 218, 1040, 28, 'gold');
  coin(ctx, 318, 1040, 28, 'stone');
  section(ctx, 'Numbers: power, hit, critical, advantage, heal', 490, 958, 920);
  icon(ctx, 'flame', 510, 1014, 44, '#FF9A3C', { ground: '#FFE27A' });
  writeGold(ctx, '1286.42万', 534, 1016, 42);
  damage(ctx, 900, 1014, '-12864', 40, 'hit');
  damage(ctx, 1090, 1014, '-58320', 50, 'critical', '暴击');
  damage(ctx, 1330, 996, '-9640', 32, 'advantage', '克制');
  damage(ctx, 1330, 1044, '+8600', 32, 'heal', '治疗');
  section(ctx, 'Function medallions, faction and class marks, quality seals, stars', 30, 1100, 1380);
  const functions: [string, Enamel, string][] = [
    ['shop', 'gold', '商城'],
    ['knapsack', 'jade', '背包'],
    ['asian-lantern', 'red', '召唤'],
    ['crossed-swords', 'azure', '竞技'],
    ['flying-flag', 'plum', '公会'],
    ['star-swirl', 'night', '星图'],
  ];
  functions.forEach(([sign, colour, name], index) => {
    // The table lists the sign before the enamel, but the call takes the enamel first.
    functionMedallion(ctx, 74 + index * 92, 1166, 37, colour, sign, name);
  });
  for (let index = 0; index < 5; index++) factionMark(ctx, 624 + index * 58, 1150, 25, index);
  classSigns.forEach((sign, index) => {
    classMark(ctx, 620 + index * 39, 1200, 34, sign);
  });
  // Runs through ranks 0 to 6, the same range as the item cells, from x 950 to 1250.
  for (let rank = 0; rank < 7; rank++) seal(ctx, 950 + rank * 50, 1126, 42, rank);
  for (let index = 0; index < 6; index++) star(ctx, 968 + index * 32, 1200, 15, index < 4);
  pennant(ctx, area(1320, 1122, 34, 68), '魔神');
}

/**
 * Lines up six heroes on a meadow inside a rounded frame, painted as sky, ground and figures in
 * that order.
 */
function figures(ctx: Context) {
  section(ctx, 'Heroes: class sets weapon and dress, faction colours, id the rest', 30, 1252, 880);
  const frame = roundedBox(30, 1276, 880, 262, 16);
  within(ctx, frame, () => {
    fillBox(ctx, 30, 1276, 880, 262, linear(ctx, [0, 1276, 0, 1500], ['#8FB4C2', '#F3DDB4']));
    // The edge runs from 20 to 920, past the frame's 30 to 910, so the ends of the meadow stay out
    // of sight.
    const edge = [
      [20, 1496],
      [300, 1488],
      [600, 1498],
      [920, 1490],
    ] as const;
    meadow(ctx, chanceOf(4), edge, 1560, { flowers: 30, grass: 90, turf: '#74B070', rock: '#4E8A70' });
    // Spaced 146 apart, the sixth stands at 108 + 730 = 838; a seventh at 984 would fall outside
    // the frame.
    ['1110', '1330', '1220', '1340', '1360', '1570'].forEach((who, index) => {
      stand(ctx, { who, x: 108 + index * 146, y: 1518, scale: 0.6 });
    });
  });
  // Drawn after and outside the clipped part, so that the half of the stroke beyond the frame's
  // edge is kept.
  outline(ctx, frame, goldRim(ctx, 30, 1276, 910, 1538), 2.6);
}

function lands(ctx: Context) {
  section(ctx, 'Backdrops: four hours, any number', 940, 1252, 470);
  // Takes the hours from the land kit itself, so a new one turns up here without a change. The
  // cast is needed because Object.keys returns plain strings. There is room for four: a fifth
  // would start at 1276 + 268 = 1544, only 20 above the sheet's lower end.
  (Object.keys(hours) as Hour[]).forEach((hour, index) => {
    // Fills two columns row by row: index 3 goes to x 1179 and y 1410.
    const [x, y, width, height] = [940 + (index % 2) * 239, 1276 + Math.floor(index / 2) * 134, 231, 127];
    const frame = roundedBox(x, y, width, height, 12);
    within(ctx, frame, () =>
      placed(ctx, { x, y }, () => backdrop(ctx, width, height, { hour, seed: 40 + index, horizon: 0.82 })),
    );
    outline(ctx, frame, goldRim(ctx, x, y, x + width, y + height), 2.4);
  });
}
