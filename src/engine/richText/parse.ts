/**
 * Reads text with tags: `font` (color, size, letterspacing), `span`, `b`, `i`, `u`, `a`, `p` and `div` (align),
 * `textformat` (leading), `br` and `img`. Names and attributes may be written in capitals. Unknown tags are left out,
 * what only looks like one is text.
 */
import { assign } from '../../basics/assign';

/** How a run of text looks where it differs from the whole text. */
export interface RunLook {
  color?: string;
  size?: number;
  spacing?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** What a tap on it reports. */
  link?: string;
}

export interface TextRun extends RunLook {
  text: string;
}

export interface PictureRun extends RunLook {
  /** A skin, or a file of its own. */
  picture: string;
  width?: number;
  height?: number;
}

export type Run = TextRun | PictureRun;

/** What stands between two line breaks. */
export interface Paragraph {
  align?: 'left' | 'center' | 'right';
  leading?: number;
  runs: Run[];
}

type Attributes = Record<string, string>;
/**
 * An open tag with everything in force inside it: its own settings are already merged over those
 * of the tags around it, so the top of the stack is enough to format a run.
 */
interface Open {
  name: string;
  look: RunLook;
  align: Paragraph['align'];
  leading: number | undefined;
}

const attribute = `[a-z][\\w-]*(?:\\s*=\\s*(?:"[^"]*"|'[^']*'|[^\\s"'=<>]+))?`;
/**
 * A letter must follow `<` directly, so `a < b` stays text. For a line feed the groups are
 * undefined, and `\r\n` comes first so that it counts as one break.
 */
const tag = new RegExp(`<(/?)([a-z]\\w*)((?:\\s+${attribute})*)\\s*(/?)>|\\r\\n|\\r|\\n`, 'gi');
const blocks = new Set(['p', 'div']);

/**
 * Walks the tags in order, adding the text between them with the look on top of the stack. Even an
 * empty source gives one paragraph, without runs.
 */
export function parseRichText(source: string): Paragraph[] {
  const paragraphs: Paragraph[] = [];
  // The bottom entry stands for text outside all tags and is never removed, so `around` finds one
  // even after stray closing tags.
  const open: Open[] = [{ name: '', look: {}, align: undefined, leading: undefined }];
  const around = () => open[open.length - 1];
  let here = start();
  /** A block has ended: what follows begins a new line. */
  let ended = false;

  function start(): Paragraph {
    const { align, leading } = around();
    const paragraph: Paragraph = { align, leading, runs: [] };
    paragraphs.push(paragraph);
    return paragraph;
  }

  // The line after a closed block starts only when something follows, so a final `</p>` leaves no
  // empty line.
  function add(run: Run) {
    if (ended) here = start();
    ended = false;
    here.runs.push(run);
  }

  function text(from: number, to: number) {
    if (to > from) add({ ...around().look, text: readEntities(source.slice(from, to)) });
  }

  // Needs the block's own entry on the stack already. An empty line is reused: `<p>a</p>`, a line
  // feed and `<p>b</p>` give two paragraphs, not three.
  function openBlock() {
    const { align, leading } = around();
    if (here.runs.length || ended) here = start();
    else assign(here, { align, leading });
    ended = false;
  }

  let at = 0;
  for (const found of source.matchAll(tag)) {
    // Must run before the tag changes the stack, since this text still belongs to the old look.
    text(at, found.index);
    at = found.index + found[0].length;
    const [, closing, rawName, rawAttributes, single] = found;
    const name = rawName?.toLowerCase();
    if (!name || name === 'br') {
      here = start();
      ended = false;
    } else if (name === 'img') {
      const { src, width, height } = readAttributes(rawAttributes);
      if (src) add({ ...around().look, picture: src, width: size(width), height: size(height) });
    } else if (!closing) {
      if (single) continue;
      const attributes = readAttributes(rawAttributes);
      const { look, align, leading } = around();
      open.push({
        name,
        look: { ...look, ...lookOf(name, attributes) },
        align: (blocks.has(name) && alignOf(attributes.align)) || align,
        leading: (name === 'textformat' ? size(attributes.leading) : undefined) ?? leading,
      });
      if (blocks.has(name)) openBlock();
      else if (name === 'textformat' && !here.runs.length) here.leading = around().leading;
    } else {
      // Closing a tag also closes those left open inside it: in `<b><i>x</b>y` the `y` is plain.
      // Without a matching opening tag the stack stays as it is.
      const which = open.findLastIndex((one) => one.name === name);
      if (which > 0) open.length = which;
      if (blocks.has(name)) ended = true;
    }
  }
  text(at, source.length);
  return paragraphs;
}

function lookOf(name: string, { color, size: fontSize, letterspacing, href, style }: Attributes): RunLook {
  const look: RunLook = {};
  if (name === 'b' || name === 'strong') look.bold = true;
  if (name === 'i' || name === 'em') look.italic = true;
  if (name === 'u') look.underline = true;
  if (color) look.color = color;
  // A size of 0 or an unreadable one is passed over, so the surrounding size holds.
  if (size(fontSize)) look.size = size(fontSize);
  if (letterspacing) look.spacing = size(letterspacing);
  if (href !== undefined) look.link = href.replace(/^event:/, '');
  // Style rules come after the attributes and win over them; `font-weight: normal` also ends
  // boldness inherited from outside.
  for (const rule of style?.split(';') ?? []) {
    const [key, value = ''] = rule.split(':').map((part) => part.trim());
    if (key === 'color') look.color = value;
    if (key === 'font-size' && size(value)) look.size = size(value);
    if (key === 'font-weight') look.bold = value === 'bold';
    if (key === 'text-decoration') look.underline = value === 'underline';
  }
  return look;
}

function readAttributes(source = ''): Attributes {
  const found: Attributes = {};
  for (const [, name, value = ''] of source.matchAll(/([a-z][\w-]*)\s*=\s*("[^"]*"|'[^']*'|[^\s"'=<>]+)/gi))
    found[name.toLowerCase()] = readEntities(value.replace(/^(["'])(.*)\1$/s, '$2'));
  return found;
}

/**
 * Units are ignored: `24px` gives 24.
 */
function size(value: string | undefined): number | undefined {
  const number = Number.parseFloat(value ?? '');
  return Number.isFinite(number) ? number : undefined;
}

function alignOf(value: string | undefined): Paragraph['align'] {
  const align = value?.toLowerCase();
  return align === 'left' || align === 'center' || align === 'right' ? align : undefined;
}

const entities: Record<string, string> = {
  lt: '<',
  gt: '>',
  amp: '&',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
};

/**
 * Runs after the tags are found, so `&lt;b&gt;` shows as `<b>` and formats nothing. One pass turns
 * `&amp;lt;` into `&lt;`, no further.
 */
function readEntities(text: string): string {
  if (!text.includes('&')) return text;
  return text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]+));/gi, (whole, decimal, hex, name) => {
    if (name) return entities[name.toLowerCase()] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    // `fromCodePoint` throws above 0x10ffff, which seven digits can exceed; such a code stays as
    // written.
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}
