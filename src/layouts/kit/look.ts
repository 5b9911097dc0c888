/** The measures and colours of all screens. Layouts and screens take them from here and write none of their own. */

export const SCREEN = { width: 720, height: 1280 } as const;

/** Room between neighbours: within a line, between lines, between sections. */
export const GAP = { small: 8, normal: 12, large: 20 } as const;

/** The least size of what a finger has to hit. */
export const FINGER = 64;

/** How wide the content of a page and of a pop-up is. */
export const PAGE_WIDTH = 620;
export const POPUP_WIDTH = 572;

/** From the lower edge of a `showcase` to the middle of its disc. */
export const SHOWCASE_FOOT = 44;

/** Colours of text: on parchment, and from `light` on over lacquer and pictures. */
export const ink = {
  body: '#6e3713',
  caption: '#8a5a34',
  value: '#2b3e59',
  heading: '#9a2e2a',
  gain: '#1c8a3a',
  short: '#ff3f3f',
  faint: '#a08868',
  link: '#24568e',
  light: '#fff6e0',
  lightGain: '#82fc58',
  gold: '#ffe14d',
  stroke: '#2a1420',
} as const;

/** Names by quality, from white to red. They need a stroke: the roles `light` and `lightName` have one. */
export const qualityInk = [
  '#ffffff',
  '#82fc58',
  '#6fc6ff',
  '#db9bff',
  '#ffe14d',
  '#ffa53d',
  '#ff6a55',
] as const;

/** The same for names without a stroke, on parchment. */
export const qualityInkOnPaper = [
  '#6e655f',
  '#1f7a36',
  '#1f62b4',
  '#7a35c8',
  '#9a6c08',
  '#c85a10',
  '#c0241e',
] as const;

const stroked = { bold: true, stroke: 4, strokeColor: ink.stroke } as const;

/** What a text is for decides how it looks. */
export const roles = {
  body: { fontSize: 22, color: ink.body },
  caption: { fontSize: 22, color: ink.caption, bold: true },
  value: { fontSize: 22, color: ink.value, bold: true },
  name: { fontSize: 26, color: ink.heading, bold: true },
  big: { fontSize: 36, color: ink.heading, bold: true, align: 'center' },
  message: { fontSize: 26, color: ink.body, align: 'center' },
  note: { fontSize: 20, color: ink.caption, align: 'center' },
  gain: { fontSize: 22, color: ink.gain, bold: true },
  warning: { fontSize: 22, color: ink.short, bold: true },
  link: { fontSize: 22, color: ink.link, bold: true, underline: true },
  light: { fontSize: 22, color: ink.light, ...stroked },
  lightName: { fontSize: 26, color: ink.light, ...stroked },
  lightGain: { fontSize: 22, color: ink.lightGain, ...stroked },
  gold: { fontSize: 28, color: ink.gold, ...stroked, stroke: 5 },
} as const;
export type Role = keyof typeof roles;

/** The tones of buttons, each with the stroke of its caption. A page has at most one that is `grand`. */
export const tones = { main: '#0b5a2c', second: '#173c6c', danger: '#7a1418', grand: '#8a3a10' } as const;
export type Tone = keyof typeof tones;

export const buttonSizes = {
  small: { width: 124, height: 56, labelSize: 22 },
  normal: { width: 172, height: 66, labelSize: 26 },
  wide: { width: 240, height: 74, labelSize: 28 },
  great: { width: 292, height: 94, labelSize: 38 },
} as const;
export type ButtonSize = keyof typeof buttonSizes;

/** Round buttons by their sign. */
export const signs = {
  close: 'danger',
  plus: 'main',
  minus: 'second',
  previous: 'second',
  next: 'second',
  up: 'second',
  down: 'second',
  swap: 'second',
  more: 'second',
  play: 'main',
  query: 'grand',
} as const satisfies Record<string, Tone>;

export const barTones = ['progress', 'experience', 'life', 'enemy', 'anger'] as const;

/** What a group can lie on, and the room that it keeps from the edge. */
export const grounds = {
  card: { skin: 'kitUI/card.png', sizeGrid: '20,20,24,20', pad: [12, 16, 16, 16] },
  chosen: { skin: 'kitUI/card_chosen.png', sizeGrid: '20,20,24,20', pad: [12, 16, 16, 16] },
  sunk: { skin: 'kitUI/sunk.png', sizeGrid: '14,14,14,14', pad: [12, 14, 12, 14] },
  plate: { skin: 'kitUI/plate.png', sizeGrid: '15,15,15,15', pad: [4, 16, 4, 16] },
  letter: { skin: 'kitUI/letter.png', sizeGrid: '40,40,44,40', pad: [30, 36, 34, 36] },
  lacquer: { skin: 'kitUI/lacquer.png', sizeGrid: '22,22,26,22', pad: [16, 20, 20, 20] },
} as const;
export type Ground = keyof typeof grounds;

/** The skin of a card that is tinted by a quality. */
export const qualityCard = (quality: number) => `kitUI/card_${quality}.png`;

export const buttonSkin = (tone: Tone, size: ButtonSize) => `kitUI/btn_${tone}_${size}.png`;

/** The colours of medallions and emblems, and of tags. */
export type Enamel = 'plum' | 'azure' | 'jade' | 'red' | 'gold' | 'night' | 'earth' | 'grey';
export type TagTone = 'good' | 'plain' | 'warm' | 'hot' | 'rare' | 'past';

export const starSkins = { lit: 'publicUI/x1.png', dark: 'publicUI/x2.png' } as const;

/** Where the disc lies in the picture of a medallion. */
export const MEDAL = { width: 104, height: 96, x: 52, y: 41, diameter: 76 };

/** The medals of the first three places. */
export const rankSkins = ['kitUI/rank_1.png', 'kitUI/rank_2.png', 'kitUI/rank_3.png'] as const;
