/** The typefaces of all text that is drawn live, and how wide it runs. */
import { CanvasTextMetrics, TextStyle } from 'pixi.js';

/** Good Chinese faces of the devices, best first. Whatever font a layout names, it gets one of these. */
export const faces = [
  'PingFang SC',
  'HarmonyOS Sans SC',
  'MiSans',
  'Microsoft YaHei',
  'Noto Sans SC',
  'Noto Sans CJK SC',
  'Source Han Sans SC',
  'WenQuanYi Micro Hei',
  'sans-serif',
];

export interface TextLook {
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  stroke: number;
  strokeColor: string;
  /** Pixels between lines, beside the font's own. */
  leading: number;
  /** Pixels between characters. */
  spacing: number;
  align: 'left' | 'center' | 'right';
}

export const plainLook: Readonly<TextLook> = {
  fontSize: 12,
  color: '#000000',
  bold: false,
  italic: false,
  stroke: 0,
  strokeColor: '#000000',
  leading: 0,
  spacing: 0,
  align: 'left',
};

/** Room around a text's picture, for strokes that reach beyond the line. */
const MARGIN = 2;

/**
 * An immutable style that takes no listeners: a shared style would otherwise keep every text alive that ever used it.
 */
class FixedStyle extends TextStyle {
  override on(): this {
    return this;
  }
}

const styles = new Map<string, TextStyle>();

/** Equal styles are shared, and with them the textures of equal texts. Never modify the result. */
export function styleOf(look: TextLook): TextStyle {
  const { fontSize, color, bold, italic, stroke, strokeColor, leading, spacing, align } = look;
  const key = [fontSize, color, bold, italic, stroke, strokeColor, leading, spacing, align].join();
  let style = styles.get(key);
  if (!style) {
    style = new FixedStyle({
      fontFamily: [...faces],
      fontSize,
      fill: color,
      fontWeight: bold ? 'bold' : 'normal',
      fontStyle: italic ? 'italic' : 'normal',
      stroke: stroke ? { color: strokeColor, width: stroke, join: 'round' } : undefined,
      leading,
      letterSpacing: spacing,
      align,
      padding: Math.ceil(stroke / 2) + MARGIN,
    });
    styles.set(key, style);
  }
  return style;
}

/** The same faces for a text field of the page. */
export function fontOf({ fontSize, bold, italic }: TextLook): string {
  const family = faces.map((face) => (face.includes(' ') ? `"${face}"` : face)).join();
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${family}`;
}

/** How far the font of a text reaches above and below the baseline. */
export const fontMetrics = (look: TextLook) => CanvasTextMetrics.measureFont(styleOf(look)._fontString);

const MAX_WIDTHS = 20_000;
const widths = new Map<string, number>();
let pen: CanvasRenderingContext2D | undefined;
let penFont = '';

/** The width of a text in one line. */
export function widthOf(text: string, look: TextLook): number {
  const font = `${look.fontSize},${look.bold},${look.italic}`;
  const key = `${font},${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    pen ??= document.createElement('canvas').getContext('2d') ?? undefined;
    if (!pen) return 0;
    if (font !== penFont) pen.font = fontOf(look);
    penFont = font;
    width = pen.measureText(text).width;
    if (widths.size >= MAX_WIDTHS) widths.clear();
    widths.set(key, width);
  }
  return look.spacing ? width + [...text].length * look.spacing : width;
}
