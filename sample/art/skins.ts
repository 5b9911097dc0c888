/** Collects the skins that all layouts name, with the size, borders and states that each needs. */
import { existsSync, readdirSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Entry, KindName } from '../../src/formats/layout';

/** What layouts ask of a skin. Everything but the name is missing for a skin that only code names. */
export interface Wish {
  skin: string;
  kind?: KindName;
  /** The largest size that a layout shows it at. */
  width?: number;
  height?: number;
  /** Borders that don't stretch: top, right, bottom, left. */
  grid?: readonly number[];
  /** Pictures under each other: normal, over, pressed. */
  states?: number;
  /** The characters of a number sheet. */
  sheet?: string;
  /** A caption is drawn live over it. */
  labelled?: boolean;
}

type AnyProps = {
  skin?: string;
  width?: number;
  height?: number;
  sizeGrid?: string;
  stateNum?: number;
  sheet?: string;
  label?: string;
  labels?: string;
};

const layoutsFolder = resolve(dirname(fileURLToPath(import.meta.url)), '../../src/layouts');

/** Kinds whose skins hold three states where a layout gives no number. */
const stateful = new Set<KindName>(['Button', 'CheckBox', 'Tab']);

/** The wishes by their skins, and for each skin the first layout that names it. */
export async function wishesOfLayouts(folder = layoutsFolder) {
  const wishes = new Map<string, Wish>();
  const layouts = new Map<string, string>();
  for (const file of layoutFiles(folder))
    for (const [name, value] of Object.entries(await import(pathToFileURL(file).href))) {
      if (!isEntry(value)) continue;
      gather(value, wishes);
      for (const skin of [...wishes.keys()].slice(layouts.size))
        layouts.set(skin, `${relative('.', file)} (${name})`);
    }
  return { wishes, layouts };
}

/** The names of all controls. */
export async function controlsOfLayouts(): Promise<Set<string>> {
  const names = new Set<string>();
  const gatherNames = ({ props, child = [] }: Entry) => {
    for (const name of [props?.var, props?.name]) if (name) names.add(name);
    child.forEach(gatherNames);
  };
  for (const file of layoutFiles())
    Object.values(await import(pathToFileURL(file).href))
      .filter(isEntry)
      .forEach(gatherNames);
  return names;
}

export function layoutFiles(folder = layoutsFolder): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true })
    .sort((a, b) => (a.name < b.name ? -1 : 1))
    .flatMap((file) => {
      const path = join(folder, file.name);
      if (file.isDirectory()) return layoutFiles(path);
      return path.endsWith('.ts') ? [path] : [];
    });
}

function isEntry(value: unknown): value is Entry {
  return typeof value === 'object' && value !== null && 'type' in value && typeof value.type === 'string';
}

/** Adds what an entry and everything below it asks for. */
export function gather(entry: Entry, wishes: Map<string, Wish>) {
  const props = (entry.props ?? {}) as AnyProps;
  if (props.skin?.trim()) {
    const known = wishes.get(props.skin) ?? { skin: props.skin };
    wishes.set(props.skin, joined(known, entry.type, props));
  }
  for (const child of entry.child ?? []) gather(child, wishes);
}

function joined(known: Wish, kind: KindName, props: AnyProps): Wish {
  // A tab's size is that of the whole row, not of one of its buttons.
  const sized = kind !== 'Tab' && kind !== 'FontClip';
  const grid = props.sizeGrid?.split(',').slice(0, 4).map(Number);
  return {
    skin: known.skin,
    kind: known.kind ?? kind,
    width: sized ? larger(known.width, props.width) : known.width,
    height: sized ? larger(known.height, props.height) : known.height,
    grid: known.grid ?? grid,
    states: larger(known.states, props.stateNum ?? (stateful.has(kind) ? 3 : 1)),
    sheet: known.sheet ?? props.sheet,
    labelled: known.labelled || Boolean(props.label || props.labels),
  };
}

const larger = (one?: number, other?: number) => (one && other ? Math.max(one, other) : (one ?? other));
