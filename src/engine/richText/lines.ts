/** Breaks text into lines as Chinese and Latin readers expect it, whatever the pieces are that stand in a line. */

/** What may not stand at the end of a line, and what may not stand at its start. */
const OPENING = '（《〈「『【〔〖“‘(\\[{\\u00a0';
const CLOSING = '，。、；：？！…—～·）》〉」』】〕〗”’％,.;:?!%)\\]}\\u00a0';
/** Letters, digits and marks that hold together as a word. */
const WORD = '[\\u0021-\\u007e\\u00a1-\\u1fff]+';
/** An emoji with its modifiers, or any other character. */
const SIGN =
  '\\p{Extended_Pictographic}(?:[\\u{1f3fb}-\\u{1f3ff}\\ufe0f]|\\u200d\\p{Extended_Pictographic})*|.';
const unit = new RegExp(`[ \\t\\u3000]|[${OPENING}]*(?:${WORD}|${SIGN})[${CLOSING}]*`, 'gsu');

/** The parts of a text that a line break never divides, unless one alone is too long for a line. */
export function unitsOf(text: string): string[] {
  return text.match(unit) ?? [];
}

export function isSpace(text: string): boolean {
  return text === ' ' || text === '\t' || text === '\u3000';
}

/** A part of a line: a word, a Chinese character, a picture. */
export interface Part {
  width: number;
  /** A space: it is left out where a line was broken. */
  space?: boolean;
}

/** Fills lines of a width one after the other. `divide` cuts up a part that alone is longer than a line. */
export function fillLines<P extends Part>(parts: P[], width: number, divide: (part: P) => P[]): P[][] {
  const lines: P[][] = [[]];
  let used = 0;
  const place = (part: P) => {
    const line = lines[lines.length - 1];
    if (used + part.width > width + 0.01 && line.length) {
      if (part.space) return;
      while (line.at(-1)?.space) line.pop();
      lines.push([part]);
      used = part.width;
      return;
    }
    if (part.space && !line.length && lines.length > 1) return;
    line.push(part);
    used += part.width;
  };
  for (const part of parts) {
    if (part.width > width) for (const piece of divide(part)) place(piece);
    else place(part);
  }
  return lines;
}

/** The lines of a plain text. Its own line feeds stay. */
export function wrapText(text: string, width: number, measure: (text: string) => number): string[] {
  const partOf = (text: string) => ({ text, width: measure(text), space: isSpace(text) });
  return text
    .split(/\r\n|\r|\n/)
    .flatMap((line) =>
      fillLines(unitsOf(line).map(partOf), width, (part) => [...part.text].map(partOf)).map((parts) =>
        parts.map((part) => part.text).join(''),
      ),
    );
}
