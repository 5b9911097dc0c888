/** Puts the runs of a rich text into lines and says where each piece stands. */

import { sumOf } from '../../basics/numbers';
import { fillLines, isSpace, type Part, unitsOf } from './lines';
import type { Paragraph, Run } from './parse';

/** A part of a run that stands in one line. `y` is its upper edge for a picture, its baseline for text. */
export interface Piece {
  run: Run;
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Measured {
  /** How far a text reaches above and below the baseline. */
  ascent: number;
  descent: number;
  width(text: string): number;
}

export interface Measures {
  align: 'left' | 'center' | 'right';
  leading: number;
  /** The width in which lines are aligned; without one, that of the longest line. */
  width?: number;
  /** Breaks lines at that width. */
  wrap: boolean;
  /** How a text run measures; without one, how the whole text does. */
  text(run?: Run): Measured;
  picture(run: Run): { width: number; height: number };
}

interface RunPart extends Part {
  run: Run;
  text: string;
}

export interface Layout {
  pieces: Piece[];
  /** Size of what is laid out, not of the room around it. */
  width: number;
  height: number;
}

export function layOut(paragraphs: Paragraph[], measures: Measures): Layout {
  const lines = paragraphs.flatMap(({ runs, align = measures.align, leading = measures.leading }) => {
    const parts = runs.flatMap((run) => partsOf(run, measures));
    const wrapped =
      measures.wrap && measures.width
        ? fillLines(parts, measures.width, (part) => divide(part, measures))
        : [parts];
    return wrapped.map((parts) => ({ parts, align, leading }));
  });
  const pieces: Piece[] = [];
  const widths = lines.map(({ parts }) => sumOf(parts, (part) => part.width));
  const width = Math.max(0, ...widths);
  const room = measures.width ?? width;
  let y = 0;
  lines.forEach(({ parts, align, leading }, index) => {
    if (index) y += leading;
    const { ascent, descent } = heightOf(parts, measures);
    const spare = room - widths[index];
    let x = align === 'center' ? spare / 2 : align === 'right' ? spare : 0;
    let before: Piece | undefined;
    for (const { run, text, width } of parts) {
      if (before && before.run === run && text) {
        before.text += text;
        before.width += width;
      } else {
        const height = 'picture' in run ? measures.picture(run).height : ascent + descent;
        const top = 'picture' in run ? (ascent + descent - height) / 2 : ascent;
        before = { run, text, x, y: y + top, width, height };
        pieces.push(before);
      }
      x += width;
    }
    y += ascent + descent;
  });
  const empty = pieces.length === 0;
  return { pieces, width: empty ? 0 : width, height: empty ? 0 : y };
}

function partsOf(run: Run, measures: Measures): RunPart[] {
  if ('picture' in run) return [{ run, text: '', width: measures.picture(run).width }];
  const measured = measures.text(run);
  return unitsOf(run.text).map((text) => ({ run, text, width: measured.width(text), space: isSpace(text) }));
}

function divide(part: RunPart, measures: Measures): RunPart[] {
  if (!part.text) return [part];
  const measured = measures.text(part.run);
  return [...part.text].map((text) => ({ ...part, text, width: measured.width(text) }));
}

/** A line is as high as its largest character; an empty one as high as the whole text's. */
function heightOf(parts: RunPart[], measures: Measures) {
  const texts = [...new Set(parts.filter(({ text }) => text).map(({ run }) => run))];
  const measured = texts.length ? texts.map((run) => measures.text(run)) : [measures.text()];
  const ascent = Math.max(...measured.map((one) => one.ascent));
  const descent = Math.max(...measured.map((one) => one.descent));
  const tallest = Math.max(
    0,
    ...parts.map(({ run }) => ('picture' in run ? measures.picture(run).height : 0)),
  );
  const more = Math.max(0, tallest - ascent - descent) / 2;
  return { ascent: ascent + more, descent: descent + more };
}
