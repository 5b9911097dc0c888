/** Everything that is read or typed. */
import { grounds, ink, type Role, roles } from './look';
import { drawn, type Named, type Own, type Piece, piece } from './piece';

/** Pixels between the lines of a paragraph. */
const LEADING = 6;

type TextOptions<K extends 'Label' | 'HTMLDivElement' = 'Label'> = Own<K> & {
  /** Room for this many lines, which then break by themselves. */
  lines?: number;
};

/** About how wide a text runs: a Chinese character is a square, a Latin one narrower. */
export function widthOfText(text: string, fontSize: number): number {
  const squares = [...text].reduce((sum, letter) => sum + (letter > '\u00ff' ? 1 : 0.64), 0);
  return Math.ceil(squares * fontSize) + 4;
}

function lookOf<K extends 'Label' | 'HTMLDivElement'>(role: Role, { lines = 1, ...own }: TextOptions<K>) {
  const paragraph = { wordWrap: true, leading: LEADING, valign: role === 'message' ? 'middle' : 'top' };
  const props = { ...roles[role], ...(lines > 1 ? paragraph : { valign: 'middle' }), ...own };
  const height = Math.round(lines * (props.fontSize * 1.2 + LEADING));
  return { props: props as Own<K> & { fontSize: number }, height };
}

/** A text that the screen writes. It takes the width that is left, unless it is given one. */
export function text<N extends string>(
  name: N,
  role: Role = 'body',
  options: TextOptions = {},
): Piece<'Label', Named<N, 'Label'>> {
  const { props, height } = lookOf<'Label'>(role, options);
  return piece('Label', name, props, { natural: { height } });
}

/** A text that never changes. In a row it is as wide as its words. */
export function words(content: string, role: Role = 'body', options: TextOptions = {}): Piece<'Label'> {
  const { props, height } = lookOf<'Label'>(role, options);
  const width = props.wordWrap ? undefined : widthOfText(content, props.fontSize) + (props.stroke ?? 0);
  return piece('Label', '', { ...props, text: content }, { natural: { width, height } });
}

/** A text with colours, links and pictures in it: the screen sets its `innerHTML`. */
export function richText<N extends string>(
  name: N,
  role: Role = 'body',
  options: TextOptions<'HTMLDivElement'> = {},
): Piece<'HTMLDivElement', Named<N, 'HTMLDivElement'>> {
  const { props, height } = lookOf<'HTMLDivElement'>(role, options);
  return piece('HTMLDivElement', name, props, { natural: { height } });
}

/** Underlined words to tap. */
export function link<N extends string>(
  name: N,
  content: string,
  options: TextOptions = {},
): Piece<'Label', Named<N, 'Label'>> {
  const made = words(content, 'link', { align: 'center', ...options });
  return piece('Label', name, made.props, { natural: made.natural });
}

/** The red heading of a section, between two threads. */
export function heading(content: string, width = 440): Piece<'Image'> {
  return piece('Image', '', { skin: drawn('heading', width, content), width, height: 40 });
}

/** A field to type into. */
export function input<N extends string>(
  name: N,
  prompt = '',
  options: Own<'TextInput'> = {},
): Piece<'TextInput', Named<N, 'TextInput'>> {
  const { skin, sizeGrid } = grounds.sunk;
  const look = { fontSize: 26, color: ink.body, promptColor: ink.faint, padding: '0,18,0,18' };
  return piece('TextInput', name, {
    skin,
    sizeGrid,
    ...look,
    valign: 'middle',
    height: 64,
    prompt,
    ...options,
  });
}
