/** The form of a screen's layout: a tree of controls, written as typed data. */

/** Properties that every control takes. A negative scale mirrors; `rotation` is in degrees. */
export interface CommonProps {
  /** The control's member on the layout object. */
  var?: string;
  /** The control's own name: its place in a list's cell, for the guide and for tests. */
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  scaleX?: number;
  scaleY?: number;
  pivotX?: number;
  pivotY?: number;
  anchorX?: number;
  anchorY?: number;
  rotation?: number;
  alpha?: number;
  visible?: boolean;
  mouseEnabled?: boolean;
  /** Takes taps in at least this many pixels each way, around a smaller drawing. */
  minTapSize?: number;
  /** How far a smaller drawing stands in from both sides. */
  inset?: number;
  /** `render`: the cell template of the list around it. `mask`: the mask of its parent. */
  renderType?: 'render' | 'mask';
}

interface SkinProps {
  /**
   * `folder/file`: a picture in the atlas of that folder's name, or a large picture that stays a file. A bar's skin
   * `folder/x.png` is its empty groove; beside it lie `folder/x$bar.png`, the full bar at the same size, of which the
   * left part is shown, and for a slider `folder/x$knob.png`.
   */
  skin?: string;
  /** Borders that don't stretch: top, right, bottom, left. */
  sizeGrid?: string;
}

interface StateSkinProps extends SkinProps {
  /**
   * Pictures of one size stacked in the skin: one for all states; normal and pressed; or normal, over and pressed.
   * What is chosen or ticked shows the last. An atlas that knows the number itself is believed first.
   */
  stateNum?: 1 | 2 | 3;
}

interface TextProps {
  text?: string;
  font?: string;
  fontSize?: number;
  color?: string;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  bold?: boolean;
  stroke?: number;
  strokeColor?: string;
  wordWrap?: boolean;
  leading?: number;
  underline?: boolean;
  underlineColor?: string;
  overflow?: 'visible' | 'hidden' | 'scroll';
  padding?: string;
}

interface CaptionProps {
  labelSize?: number;
  labelFont?: string;
  /** One colour, or three for normal, over and pressed. */
  labelColors?: string;
  labelStroke?: number;
  labelStrokeColor?: string;
  /** One number, or top, right, bottom, left. */
  labelPadding?: string;
  labelAlign?: 'left' | 'center' | 'right';
  labelBold?: boolean;
  /** Pixels between the caption's characters. */
  labelSpacing?: number;
}

interface ScrollProps {
  /** A single blank scrolls by dragging, with no visible bar. */
  vScrollBarSkin?: string;
  hScrollBarSkin?: string;
}

/** What each kind of control takes besides the common properties. */
export interface KindProps {
  Image: StateSkinProps;
  Label: TextProps;
  Text: TextProps;
  Button: StateSkinProps & CaptionProps & { label?: string; selected?: boolean };
  Box: unknown;
  Sprite: unknown;
  View: unknown;
  Dialog: unknown;
  /** Its visible children follow each other, `space` apart. */
  Flow: { direction?: 'horizontal' | 'vertical'; space?: number; align?: 'left' | 'center' | 'right' };
  List: ScrollProps & {
    repeatX?: number;
    repeatY?: number;
    spaceX?: number;
    spaceY?: number;
    /** Cells fade as they are scrolled over the edge. */
    fade?: boolean;
  };
  Panel: ScrollProps;
  FontClip: {
    skin?: string;
    /** The characters that the skin's cells show, in order. */
    sheet?: string;
    value?: string;
    spaceX?: number;
    spaceY?: number;
    align?: 'left' | 'center' | 'right';
    direction?: 'horizontal' | 'vertical';
  };
  ProgressBar: SkinProps & { value?: number };
  /** Whole numbers, from 0 to 100 unless code says otherwise. */
  HSlider: SkinProps & { value?: number };
  /** A size, where one is given, is that of the whole row and shared out among the buttons. */
  Tab: StateSkinProps &
    CaptionProps & {
      /** One button a caption, joined by commas. */
      labels?: string;
      space?: number;
      direction?: 'horizontal' | 'vertical';
      selectedIndex?: number;
    };
  TextInput: SkinProps &
    TextProps & {
      prompt?: string;
      promptColor?: string;
      maxChars?: number;
      multiline?: boolean;
      type?: 'text' | 'password' | 'number';
    };
  CheckBox: StateSkinProps & { selected?: boolean };
  HTMLDivElement: Omit<TextProps, 'text'> & { innerHTML?: string };
  Rect: { fillColor?: string; lineWidth?: number };
}

export type KindName = keyof KindProps;

/** A control with its properties and its children, later ones above earlier ones. */
export type Entry = {
  [K in KindName]: {
    readonly type: K;
    readonly props?: Readonly<CommonProps & KindProps[K]>;
    readonly child?: readonly Entry[];
    /** What the kit found wrong with it; traced when it is built. */
    readonly fault?: string;
  };
}[KindName];

/** Pairs of a name and a kind, for every named control of an entry. The kit's entries state theirs. */
export type NamedIn<E> = E extends { readonly named: (infer Pairs extends [string, KindName])[] }
  ? Pairs
  : E extends { readonly props: { readonly renderType: 'render' } }
    ? never
    :
        | (E extends { readonly type: infer K; readonly props: { readonly var: infer V extends string } }
            ? [V, K]
            : never)
        | (E extends { readonly child: infer C extends readonly unknown[] } ? NamedIn<C[number]> : never);

/** The named controls of a layout and their kinds; what lies in a list's cell template is not among them. */
export type MembersOf<E> = { [P in NamedIn<E> as P[0]]: P[1] };
