/** Everything that is pressed. Captions are drawn live, so that no button needs a picture of its own. */
import {
  type ButtonSize,
  buttonSizes,
  buttonSkin,
  type Enamel,
  FINGER,
  GAP,
  ink,
  MEDAL,
  roles,
  SCREEN,
  type signs,
  type Tone,
  tones,
} from './look';
import { drawn, type Named, type Own, type Piece, piece } from './piece';
import { widthOfText } from './texts';

type Pressed<N extends string> = Piece<'Button', Named<N, 'Button'>>;

/** What a caption leaves free of its button, both sides together. */
const RIM = { small: 32, normal: 76, wide: 84, great: 92 };

/** A button; a long caption makes it wider. `small` is for the rows of lists, `great` for a page's one purpose. */
export function button<N extends string>(
  name: N,
  label: string,
  tone: Tone = 'main',
  options: ButtonSize | (Own<'Button'> & { size?: ButtonSize }) = {},
): Pressed<N> {
  const { size = 'normal', ...own } = typeof options === 'string' ? { size: options } : options;
  const { width, height, labelSize } = buttonSizes[size];
  return piece('Button', name, {
    skin: buttonSkin(tone, size),
    sizeGrid: '0,40,0,40',
    stateNum: 2,
    width: Math.max(width, widthOfText(label, labelSize) + RIM[size]),
    height,
    label,
    labelSize,
    labelSpacing: label.length === 2 ? Math.round(labelSize * 0.16) : 0,
    labelStroke: Math.round(labelSize * 0.17),
    labelStrokeColor: tones[tone],
    // The face lies above the lip and the shadow.
    labelPadding: '0,0,8,0',
    minTapSize: FINGER,
    ...own,
  });
}

/** A round button with a sign: `query` opens the help, `plus` adds, `previous` and `next` turn pages. */
export function round<N extends string>(name: N, sign: keyof typeof signs, size = 58): Pressed<N> {
  return piece('Button', name, {
    skin: `kitUI/round_${sign}.png`,
    stateNum: 1,
    width: size,
    height: size,
    minTapSize: FINGER,
  });
}

/** A medallion with its caption over the lower rim. `icon` is the name of a game-icons picture. */
export function medal<N extends string>(
  name: N,
  label: string,
  icon: string,
  enamel: Enamel = 'gold',
): Pressed<N> {
  return piece('Button', name, {
    skin: drawn('medal', icon, enamel),
    stateNum: 1,
    width: 104,
    height: 96,
    inset: (MEDAL.width - MEDAL.diameter) / 2,
    label,
    labelSize: 20,
    labelColors: ink.light,
    labelStroke: 5,
    labelStrokeColor: ink.stroke,
    labelPadding: '68,-12,0,-12',
  });
}

/** A box to tick; its caption ticks it too. */
export function check<N extends string>(
  name: N,
  caption = '',
  role: 'body' | 'light' = 'body',
): Piece<'Box', Named<N, 'CheckBox'>> {
  const side = 42;
  const wide = caption ? widthOfText(caption, roles[role].fontSize) + 2 * GAP.small : 0;
  const words = { ...roles[role], text: caption, valign: 'middle', padding: `0,0,0,${GAP.small}` } as const;
  const box = piece(
    'CheckBox',
    name,
    { skin: 'kitUI/check.png', stateNum: 2, width: side, height: side, minTapSize: FINGER },
    { child: caption ? [piece('Label', '', { ...words, x: side, width: wide, height: side })] : [] },
  );
  return piece('Box', '', { width: side + wide, height: side }, { child: [box] });
}

const tabLook = { stateNum: 2, labelSize: 24, labelColors: '#f6e2c4,#f6e2c4,#8c2f2a' } as const;

/** The tabs at a page's foot; the page makes room for them. None is chosen until the screen chooses. */
export function tabs<N extends string>(name: N, labels: readonly string[]): Piece<'Tab', Named<N, 'Tab'>> {
  const { width } = SCREEN;
  const longest = Math.max(...labels.map((label) => widthOfText(label, 1000))) / 1000;
  const labelSize = Math.min(26, Math.floor((width / labels.length - 20) / longest));
  const skin = labels.length > 2 ? 'kitUI/tab_foot.png' : 'kitUI/tab_half.png';
  const props = { skin, x: 0, y: 1080, width, height: 82 };
  return piece(
    'Tab',
    name,
    { ...tabLook, ...props, labelSize, labelPadding: '0,0,8,0', labels: labels.join(), space: 1 },
    { dock: 'tabs' },
  );
}

/** The chosen one is red. */
const headLook = { ...tabLook, labelColors: `${ink.caption},${ink.caption},${ink.light}` };

/** Tabs within a page or a pop-up, above what they switch. */
export function headTabs<N extends string>(
  name: N,
  labels: readonly string[],
): Piece<'Tab', Named<N, 'Tab'>> {
  const props = { skin: 'kitUI/tab_head.png', height: 64, labels: labels.join(), space: 4 };
  return piece('Tab', name, { ...headLook, ...props }, { natural: {} });
}

/** One such tab alone, where each has to be a control of its own. */
export function headTab<N extends string>(name: N, label: string, selected = false): Pressed<N> {
  return piece(
    'Button',
    name,
    { ...headLook, skin: 'kitUI/tab_head.png', height: 64, label, selected },
    { natural: {} },
  );
}

/** Flags down the side of a list. */
export function sideTabs<N extends string>(
  name: N,
  labels: readonly string[],
): Piece<'Tab', Named<N, 'Tab'>> {
  return piece('Tab', name, {
    ...tabLook,
    skin: 'kitUI/tab_side.png',
    labelColors: ink.light,
    labelSize: 22,
    labelPadding: '0,18,4,0',
    direction: 'vertical',
    width: 164,
    height: labels.length * 68 - 4,
    labels: labels.join(),
    space: 4,
  });
}
