/**
 * A picture for a skin that no list describes: from its name's prefix, its size and how it is used. Never a blank,
 * so that a new screen can be played before anybody has written its list.
 */
import { seedOf } from './kit/chance';
import type { Enamel } from './parts/palette';
import {
  backFace,
  choice,
  darkPlate,
  digits,
  dot,
  face,
  frame,
  groove,
  label,
  medal,
  meter,
  type Picture,
  pageFrame,
  paperRow,
  plaque,
  plus,
  ribbon,
  roundFace,
  scenery,
  starFace,
  sunkField,
  tabFace,
  tick,
  veil,
  vista,
} from './picture';
import type { Wish } from './skins';

/** What the abbreviations at the end of button names stand for. */
const captions: Record<string, string> = {
  qd: '确定',
  qx: '取消',
  qr: '确认',
  lq: '领取',
  yjlq: '一键领取',
  gm: '购买',
  sy: '使用',
  cz: '充值',
  jh: '激活',
  sj: '升级',
  tz: '挑战',
  qw: '前往',
  cs: '出售',
  zb: '装备',
  xx: '卸下',
  th: '替换',
  hc: '合成',
  fj: '分解',
  qh: '强化',
  jj: '进阶',
  sd: '扫荡',
  jr: '进入',
  ck: '查看',
  fs: '发送',
  sq: '申请',
  ty: '同意',
  jjue: '拒绝',
  sx: '刷新',
  cj: '创建',
  tc: '退出',
  zhh: '召回',
  zh: '召唤',
  xl: '洗炼',
  px: '排序',
  jy: '精英',
  pm: '排名',
  phb: '排行榜',
  sm: '说明',
  gz: '规则',
  jl: '奖励',
  sc: '商城',
  dh: '兑换',
  bz: '布阵',
  ksyx: '开始游戏',
  tjs: '添加',
  sz: '上阵',
  xz: '下阵',
  yj: '邮件',
  ks: '开始',
  jx: '继续',
};

/**
 * Roles, written as the keys of `captions` are, whose button gets the `danger` face instead of the
 * `main` one.
 */
const danger = new Set(['qx', 'jjue', 'tc', 'xx', 'fj', 'xz']);
/**
 * Picked by seed modulo the length, as `signs` is, so adding, removing or moving an entry changes
 * the look of fallback medals.
 */
const enamels: Enamel[] = ['red', 'azure', 'plum', 'gold', 'jade', 'night'];
const signs = [
  'lotus',
  'star-swirl',
  'scroll-unfurled',
  'asian-lantern',
  'crossed-swords',
  'present',
  'chest',
  'flying-flag',
  'trophy',
  'hourglass',
];
const DIGITS = '0123456789';

/**
 * The first rule that fits wins, so the order is part of the logic: narrow prefixes stand before
 * wide ones, names and kinds before mere sizes. An unknown width or height counts as 0.
 */
export function pictureFor(wish: Wish): Picture {
  const { kind, width = 0, height = 0 } = wish;
  const name = wish.skin.slice(wish.skin.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
  // Drops one known prefix and the digits at the end: `btn_lq2` becomes `lq`, which `captions`
  // turns into 领取.
  const role = name.replace(/^(btn|img|lb|tab|pgb|prb|pb|fc|hs|cb|input)_/, '').replace(/\d+$/, '');
  // Only the name is put into lower case, so the prefixes passed in must be in lower case already.
  const starts = (...prefixes: string[]) => prefixes.some((prefix) => name.toLowerCase().startsWith(prefix));
  // Titles of pages and pop-ups carry their words in their names.
  if (name.startsWith('page_')) return ribbon(name.slice(5));
  if (name.startsWith('pop_')) return plaque(name.slice(4));
  if (kind === 'FontClip' || starts('fc_'))
    return digits('gold', { glyphs: wish.sheet ?? DIGITS, cell: 22, height: 36 });
  if (kind === 'ProgressBar' || kind === 'HSlider' || starts('pgb_', 'prb_', 'pb_')) return meter('progress');
  if (kind === 'CheckBox' || starts('cb_')) return tick;
  if (kind === 'TextInput' || starts('input_', 'name_')) return sunkField;
  // A tab taller than wide belongs at the side. Without sizes 0 is not greater than 0, so it
  // becomes a foot tab.
  if (kind === 'Tab' || starts('tab_', 'btn_yq')) return tabFace(height > width && height ? 'side' : 'foot');
  if (starts('btn_gb')) return roundFace('close');
  if (starts('btn_return', 'btn_fh')) return backFace;
  if (starts('btn_tj', 'btn_jia')) return wish.skin.includes('tj') ? plus() : roundFace('plus', 'main', 40);
  if (starts('btn_zuo', 'btn_you'))
    return roundFace(name.includes('zuo') ? 'previous' : 'next', 'second', 48);
  // Comes after the buttons for closing, returning, adding and paging, which would otherwise end
  // up as ordinary faces here.
  if (kind === 'Button' || starts('btn_')) return buttonFor(wish, name, role, width, height);
  if (starts('selectbox', 'img_xz')) return choice(width || 94);
  if (starts('img_ts', 'reddot')) return dot;
  if (/^x[12]$/.test(name)) return starFace(name === 'x1');
  if (starts('img_bd', 'img_black')) return veil;
  // Must precede the next rule, whose `img_bt` and `bt` also fit these names and would give a
  // plaque.
  if (starts('img_btd', 'bt0', 'bt1')) return darkPlate;
  if (starts('img_bt', 'bt')) return plaque('');
  if (starts('jdt', 'img_jdd')) return groove(width || 200, height || 26);
  if (starts('img_zt', 'img_jb')) return label('新', 'hot');
  // The seed comes from the skin, so a background keeps its landscape from one run to the next.
  if (starts('bg'))
    return width >= 700 && height >= 900
      ? scenery({ hour: 'noon', seed: seedOf(wish.skin) })
      : vista({ hour: 'noon', seed: seedOf(wish.skin) });
  // From here on size decides, largest first: 720 by 600 would also satisfy the two rules below.
  if (width >= 700 && height >= 500) return pageFrame;
  if (width >= 300 && height >= 220) return frame;
  if (width >= 150 && height >= 50) return paperRow();
  if (starts('d', 'img_d', 'img_tc') && wish.grid) return paperRow();
  // Long strips in either direction: 120 by 40 is a ratio of 3 and passes, 100 by 40 is exactly
  // 2.5 and doesn't. Both sizes must be known, since a 0 would make anything look long.
  if (width && height && Math.max(width, height) > 2.5 * Math.min(width, height)) return darkPlate;
  if (wish.grid) return darkPlate;
  // The sign hangs on the whole path and the colour on the name alone, so namesakes in two folders
  // share a colour. The size is the shorter side, at least 24, or 64 if a side is unknown.
  return medal(
    signs[seedOf(wish.skin) % signs.length],
    enamels[seedOf(name) % enamels.length],
    '',
    Math.max(24, Math.min(width, height) || 64),
  );
}

function buttonFor(wish: Wish, name: string, role: string, width: number, height: number): Picture {
  // Up to about a third wider than high still counts: 100 by 80 does, as 100 is below 108. If a
  // size is 0 this is falsy, and the button gets a captioned face.
  const square = width && height && width < height * 1.35 && width < 130;
  if (square)
    return medal(
      signs[seedOf(name) % signs.length],
      enamels[seedOf(wish.skin) % enamels.length],
      '',
      Math.min(width, height),
    );
  // A labelled button gets no caption here, and neither does an unknown role. The role still
  // decides the colour in both cases.
  return face(wish.labelled ? '' : (captions[role] ?? ''), danger.has(role) ? 'danger' : 'main');
}
