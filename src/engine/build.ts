/** Builds controls from layout data. */
import { assign } from '../basics/assign';
import type { CommonProps, Entry, KindName, KindProps, MembersOf } from '../formats/layout';
import { Box } from './controls/Box';
import { Button } from './controls/Button';
import { CheckBox } from './controls/CheckBox';
import type { Control } from './controls/Control';
import { Dialog } from './controls/Dialog';
import { Flow } from './controls/Flow';
import { FontClip } from './controls/FontClip';
import { HSlider } from './controls/HSlider';
import { Image } from './controls/Image';
import { Label } from './controls/Label';
import { List } from './controls/List';
import { Panel } from './controls/Panel';
import { ProgressBar } from './controls/ProgressBar';
import { Rect } from './controls/Rect';
import { RichText } from './controls/RichText';
import { Sprite } from './controls/Sprite';
import { Tab } from './controls/Tab';
import { Text } from './controls/Text';
import { TextInput } from './controls/TextInput';
import { View } from './controls/View';
import { traceOnce } from './diagnostics/trace';

/** What a layout writes into a control of this kind; the others say what becomes of it. */
type Written<K extends KindName> = Exclude<keyof (CommonProps & KindProps[K]), 'var' | 'name' | 'renderType'>;

const kinds = {
  Box,
  Button,
  CheckBox,
  Dialog,
  Flow,
  FontClip,
  HSlider,
  HTMLDivElement: RichText,
  Image,
  Label,
  List,
  Panel,
  ProgressBar,
  Rect,
  Sprite,
  Tab,
  Text,
  TextInput,
  View,
} satisfies { [K in KindName]: new () => Control & Record<Written<K>, unknown> };

type Kinds = { [K in KindName]: InstanceType<(typeof kinds)[K]> };

/** A control with the members that its layout names. */
export type LayoutOf<E extends Entry> = Kinds[E['type']] & {
  readonly [V in keyof MembersOf<E>]: MembersOf<E>[V] extends KindName ? Kinds[MembersOf<E>[V]] : never;
};

/** Builds a layout's controls; those with a `var` become members of the answer. */
export function build<const E extends Entry>(entry: E): LayoutOf<E> {
  const root = new kinds[entry.type]();
  fill(root, entry, root as unknown as Record<string, unknown>);
  nameRoot(root, entry);
  return root as unknown as LayoutOf<E>;
}

/**
 * A layout as a class, for a row or a card with behaviour of its own:
 * `class ArenaItemRender extends layout(areamanUI) {}`
 */
export function layout<const E extends Entry>(entry: E): new () => LayoutOf<E> {
  const Kind = kinds[entry.type] as new () => Control;
  return class extends Kind {
    constructor() {
      super();
      fill(this, entry, this as unknown as Record<string, unknown>);
      nameRoot(this, entry);
    }
  } as unknown as new () => LayoutOf<E>;
}

/** An unnamed root takes its layout's name, which the bundler adds to every exported layout as `title`. */
function nameRoot(root: Control, entry: Entry) {
  root.name ||= (entry as { title?: string }).title ?? '';
}

function fill(control: Control, entry: Entry, members: Record<string, unknown>) {
  const { var: member, name, renderType, ...props } = entry.props ?? {};
  if (entry.fault) traceOnce(entry.fault);
  control.name = name ?? member ?? '';
  assign(control, props);
  for (const child of entry.child ?? []) {
    const role = child.props?.renderType;
    if (role === 'render' && control instanceof List) {
      control.itemRender = child;
      continue;
    }
    const made = new kinds[child.type]();
    fill(made, child, members);
    if (role === 'mask') control.mask = made;
    else control.addChild(made);
    if (child.props?.var) members[child.props.var] = made;
  }
}

// Injected to avoid an import cycle: lists build their cells from templates, and this file builds lists.
List.createCell = (template) => build(template);
