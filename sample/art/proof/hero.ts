/** A hero's page: the moon gate, the figure on its disc, values and skills. */
import { type Context, ellipse, fill, glowing, linear, outline, placed, shadowed } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { widthOf, write } from '../kit/text';
import { cloud } from '../land/sky';
import { area } from '../parts/area';
import { pennant, star, tag } from '../parts/badge';
import { factionMark, seal } from '../parts/marks';
import { functionMedallion } from '../parts/medallion';
import { goldRim } from '../parts/ornament';
import { ink } from '../parts/palette';
import { pageSheet } from '../parts/panel';
import { field, row } from '../parts/row';
import { heading } from '../parts/title';
import { stand } from '../scenes/heroes';
import { moonGate } from '../scenes/moonGate';
import { foot, pageHead, pageTabs } from './bars';

/**
 * Paints a hero's page in layers: the scene with its figure, the name and medallions over it, then
 * a sheet with values, skills and one effect, and the shared bars last. The two tables hold the
 * texts, and the loops work out each entry's place from its index, so adding or reordering entries
 * shifts the layout. Only the context passes between the steps, and each covers what lies beneath
 * it.
 */
const values = [
  ['攻击', '128640'],
  ['防御', '86420'],
  ['生命', '1562300'],
  ['暴击', '32%'],
  ['抗暴', '18%'],
  ['命中', '25%'],
  ['闪避', '15%'],
  ['增伤', '12%'],
  ['减伤', '10%'],
];
/**
 * The order matters beyond the layout: the loop gives the first entry the azure medallion and
 * plain tag, and any later one plum and hot. The breaks in the texts are set by hand to fit the
 * row.
 */
const skills = [
  ['寒笺飞羽', '普通技能', 'snowflake-1', '对前排敌人造成120%攻击的伤害，并有30%几率使其减\n速一回合。'],
  ['万川归墟', '怒气技能', 'big-wave', '对全体敌人造成185%攻击的伤害，每击败一名敌人回复怒\n气25点。'],
];

export function hero(ctx: Context) {
  moonGate(ctx, 310, 600);
  stand(ctx, { who: '1330', x: 356, y: 528, scale: 1.09 });
  // Comes after the figure so that it drifts in front of it.
  cloud(ctx, 368, 572, 0.75, '#FFFFFF', 1, '#E2A445');
  // One source feeds all the sparks in turn, three draws each for x, y and size; an additional
  // draw would shift every spark after it.
  const chance = chanceOf(8);
  for (let spark = 0; spark < 26; spark++)
    glowing(ctx, '#C8FAFF', 8, () =>
      fill(ctx, ellipse(chance() * 720, 120 + chance() * 420, 1 + chance() * 2.6), withAlpha('#FFFFFF', 0.6)),
    );
  nameplate(ctx);
  functionMedallion(ctx, 66, 532, 33, 'gold', 'star-formation', '升星预览', {
    colours: '#FFE27A',
    ground: '#C8501E',
    size: 18,
  });
  functionMedallion(ctx, 176, 532, 33, 'azure', 'spiral-bloom', '元神形态', {
    colours: '#E4F8FF',
    ground: '#3E7EC0',
    size: 18,
  });
  functionMedallion(ctx, 544, 532, 33, 'jade', 'treasure-map', '获取途径', {
    colours: '#FFF0C0',
    ground: '#8A6A3A',
    size: 18,
  });
  functionMedallion(ctx, 654, 532, 33, 'red', 'vertical-banner', '下 阵', {
    colours: '#FFD9B0',
    ground: '#8A2430',
    size: 18,
  });
  // Ends at 588 + 500 = 1088, exactly where the strip behind the tabs begins.
  pageSheet(ctx, area(0, 588, 720, 500));
  heading(ctx, 360, 624, '属性');
  values.forEach(([name, value], index) => {
    // Fills three columns row by row: index 5 goes to column 2 of row 1, at x 38 + 436 = 474 and y
    // 646 + 42 = 688.
    const [x, y] = [38 + (index % 3) * 218, 646 + Math.floor(index / 3) * 42];
    field(ctx, area(x, y, 208, 35), { radius: 9, even: true });
    write(ctx, `${name}：`, x + 14, y + 18, 19, ink.caption);
    write(ctx, value, x + 196, y + 18, 20, ink.value, { align: 'right' });
  });
  heading(ctx, 360, 792, '技能');
  skills.forEach(([name, kind, sign, text], index) => {
    const y = 812 + index * 94;
    row(ctx, area(38, y, 644, 87), { radius: 12 });
    functionMedallion(ctx, 84, y + 43, 33, index ? 'plum' : 'azure', sign, '', {
      colours: '#F2FBFF',
      ground: '#3E7EC0',
    });
    write(ctx, name, 132, y + 21, 22, ink.heading);
    // Follows the measured name, so the size 22 here must match the one the name is written in.
    tag(ctx, area(142 + widthOf(ctx, name, 22), y + 9, 84, 24), kind, index ? 'hot' : 'plain');
    text.split('\n').forEach((line, place) => {
      write(ctx, line, 132, y + 47 + place * 23, 18, ink.body, { face: font.body });
    });
  });
  heading(ctx, 360, 1018, '效果');
  write(ctx, '效果1', 52, 1050, 19, ink.caption);
  write(ctx, '开场时为全体友方附加护盾，持续两回合', 116, 1050, 18, ink.body, { face: font.body });
  pageHead(ctx, '英雄详情');
  pageTabs(ctx, ['属性技能', '仙缘效果', '培养天赋', '元神属性'], 0, [2]);
  foot(ctx, 2, [3]);
}

/**
 * Sets the name band, stars and level at the upper left, and the faction mark with its pennant at
 * the right edge.
 */
function nameplate(ctx: Context) {
  seal(ctx, 20, 120, 62, 5);
  // Moves the origin to the band's corner, so the shape and its gold rim both count from 0.
  placed(ctx, { x: 92, y: 126 }, () => {
    const shape = 'M0 0H144C148 10 154 20 164 25C154 30 148 40 144 50H0Z';
    shadowed(ctx, { colour: 'rgba(20,6,28,.5)' }, () => fill(ctx, shape, '#3A1C3A'));
    fill(ctx, shape, linear(ctx, [0, 0, 164, 0], ['#6A3456', 'rgba(84,42,76,.92)']));
    outline(ctx, shape, goldRim(ctx, 0, 0, 148, 50), 2.2);
  });
  write(ctx, '雪笺', 106, 152, 33, '#FFB765', {
    face: font.title,
    stroke: '#3A1020',
    strokeWidth: 6,
    spread: 4,
  });
  write(ctx, '+12', 188, 153, 25, '#8CF06A', { stroke: '#16301A', strokeWidth: 4 });
  // Six places, of which the last gets false: five of six stars are earned.
  for (let index = 0; index < 6; index++) star(ctx, 36 + index * 32, 206, 15.5, index < 5);
  write(ctx, 'Lv.68', 20, 242, 25, '#FFFFFF', { stroke: '#26102A', strokeWidth: 5 });
  factionMark(ctx, 672, 150, 33, 3);
  pennant(ctx, area(652, 194, 40, 74), '魔神');
}
