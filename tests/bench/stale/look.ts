/** What a player sees of the pages and pop-ups that lie on top, in words that can be compared. */
import { Layers } from '../../../src/core/screens/Layers';
import { idOf } from '../../../src/core/screens/rows';
import { hasGround } from '../../../src/core/screens/UIBase';
import type { Control } from '../../../src/engine/controls/Control';
import { List } from '../../../src/engine/controls/List';
import { Stage } from '../../../src/engine/Stage';

/** Texts that change by themselves. */
const CLOCK = /\d:\d\d|\d(秒|分|时|小时|日前)/;
/** What lies over every page. */
const FRAME = ['topUI', 'bottomUI', 'radioUI', 'powerupUI'];
/** The frames around what is chosen. */
export const CHOSEN_MARK = /selectBox|img_xzk/;

/** Where a control stands: the names around it and its own. */
interface Place {
  /** With the ids of rows and their places in the list. */
  key: string;
  /** With the ids alone. */
  id: string;
  /** Without them. */
  name: string;
  /** The view or row that it is in, by its key. */
  group: string;
}

/** Several controls may share a key. */
interface Seen extends Place {
  shows: string[];
}

/** By group, then by key. */
export type Look = Map<string, Map<string, Seen>>;

const NOWHERE: Place = { key: '', id: '', name: '', group: '' };

export function lookAround(): Look {
  const all: Look = new Map();
  walk((control, place) => {
    const group = all.get(place.group) ?? new Map<string, Seen>();
    all.set(place.group, group);
    const shows = looksOf(control);
    const others = group.get(place.key)?.shows ?? [];
    if (shows) group.set(place.key, { ...place, shows: [...others, shows].sort() });
  });
  return all;
}

export interface Difference extends Pick<Place, 'group' | 'key' | 'name'> {
  was: string;
  is: string;
}

/** Where two looks differ, of the views and rows that both have. */
export function differences(one: Look, other: Look): Difference[] {
  return [...one].flatMap(([group, own]) => {
    const others = other.get(group);
    if (!others) return [];
    return [...new Map([...own, ...others])].flatMap(([key, { name }]) => {
      const [was, is] = [own, others].map((all) => all.get(key)?.shows.join(' | ') ?? '');
      return was === is ? [] : { group, key, name, was, is };
    });
  });
}

/** Visits all that is seen. */
export function walk(visit: (control: Control, place: Place) => void) {
  const enter = (control: Control, around: Place, list?: List) => {
    if (!control.visible) return;
    const place = placeOf(control, around, list);
    visit(control, place);
    const isRow = place.key !== place.id && place.group !== around.group;
    const inner = control instanceof List ? control : isRow ? undefined : list;
    for (const child of control.children) enter(child, place, inner);
  };
  const { uiContainer, popContainer, topContainer } = Layers;
  const pages = uiContainer.children;
  for (const view of [
    ...pages.slice(Math.max(0, pages.findLastIndex(hasGround))),
    ...popContainer.children,
    ...topContainer.children,
    ...Stage.root.children.filter(({ name }) => name.endsWith('UI')),
  ])
    if (!FRAME.includes(view.name)) enter(view, NOWHERE);
}

function placeOf(control: Control, around: Place, list?: List): Place {
  const join = (before: string, ...own: unknown[]) =>
    [before, control.name, ...own].filter(Boolean).join(' ');
  const name = join(around.name);
  const at = list?.cells.includes(control) ? list.array.indexOf(control.dataSource) : -1;
  if (at < 0) {
    const key = join(around.key);
    return { key, id: join(around.id), name, group: control.isView ? key : around.group };
  }
  const own = idOf(control.dataSource);
  const isAlone = list!.array.filter((item) => idOf(item) === own).length === 1;
  const id = isAlone ? `#${own}` : `#${own}.${at}`;
  const key = join(around.key, `${id}@${at}`);
  return { key, id: join(around.id, id), name, group: key };
}

/** Words, pictures, colours, grey buttons and what a list holds. */
function looksOf(control: Control): string {
  if (control instanceof List) {
    const ids = control.array.map((item) => (typeof item === 'object' ? idOf(item) : ''));
    const chosen = control.selectedItem ?? control.cells.find(isMarked)?.dataSource;
    return `${ids.sort().join()}${chosen ? ` chosen ${idOf(chosen)}` : ''}`;
  }
  const words = wordsOf(control);
  // A bar runs with the time that stands on it.
  if ([control, ...control.children].flatMap(wordsOf).some((one) => CLOCK.test(one))) return '';
  const { text, color, selected } = control as { text?: string; color?: string; selected?: boolean };
  if (text && color) words.push(color);
  if (control.gray || control.disabled) words.push('grey');
  if (selected) words.push('selected');
  return words.join(' ');
}

/** Many lists leave their choice to the screen, which may mark a row that another look has scrolled away. */
const isMarked = ({ children }: Control) =>
  children.some(({ name, visible }) => visible && CHOSEN_MARK.test(name));

function wordsOf(control: Control): string[] {
  const { text, innerHTML, label, skin, value } = control as unknown as Record<string, unknown>;
  return [text, innerHTML, label, skin, value].flatMap((one) =>
    one === undefined || one === '' ? [] : String(one),
  );
}
