/** Which pages of the road are laid out around a chapter. Three kinds of pages repeat, with 5, 4 and 5 stations. */
import { type PageKind, ROUTE, stations } from '../../layouts/copyUI/sutraUI/sutraUIUI';

/** The five pages that are used again and again, by their kind. */
export const PAGES: readonly PageKind[] = [3, 1, 2, 3, 1];

const GROUP = 14;
/** Beyond this chapter the road's last pages are shown, which begin outside the groups' order. */
const LAST_GROUPED = 85;
const LAST_PAGES_BEGIN = 77;

export interface Arrangement {
  /** Places in `PAGES`, from the left to the right. */
  pages: number[];
  firstChapter: number;
}

export function arrangementOf(chapter: number): Arrangement {
  if (chapter > LAST_GROUPED) return { pages: [1, 2, 3], firstChapter: LAST_PAGES_BEGIN };
  const place = (chapter - 1) % GROUP;
  const firstChapter = chapter - place;
  if (place < stations[1].length && firstChapter > 1)
    return { pages: [0, 1, 2], firstChapter: firstChapter - stations[3].length };
  return { pages: place < GROUP - stations[3].length ? [1, 2, 3] : [1, 2, 3, 4], firstChapter };
}

/** How far the strip can be moved to the left. */
export const reachOf = ({ pages }: Arrangement) => ROUTE.width * (pages.length - 1);

/** The strip's place at which a chapter's station is in the middle, as far as the strip's ends allow. */
export function offsetOf(chapter: number): number {
  const arrangement = arrangementOf(chapter);
  const places = arrangement.pages.flatMap((page, index) =>
    stations[PAGES[page]].map(([x]) => index * ROUTE.width + x),
  );
  const place = places[chapter - arrangement.firstChapter] ?? Number.POSITIVE_INFINITY;
  return Math.min(0, Math.max(-reachOf(arrangement), ROUTE.width / 2 - place));
}
