/** Whole screens: a page, the page of one of its tabs, a pop-up. What they are handed stands in a column. */
import type { Entry, KindName } from '../../formats/layout';
import { alone, arrange, sizeOf } from './arrange';
import { group, type Spacing } from './groups';
import { FINGER, GAP, PAGE_WIDTH, POPUP_WIDTH, roles, SCREEN } from './look';
import { type Landscape, landscape, picture } from './pictures';
import { at, type Hinted, type Named, type Piece, piece, split, type Within } from './piece';

/** How far a page's ground reaches beyond the page, so that it fills the stage whatever its shape. */
const BEYOND = 800;

/** The parchment: its upper edge, also under a stage, and its lower edge, also over tabs. */
const SHEET = { x: 14, width: 692, top: 112, underStage: 594, bottom: 1156, overTabs: 1082 };
const STAGE = { y: 100, height: 488, feetX: 360, feetY: 428 };

/** The content's distance from the parchment's upper and lower edge. */
const MARGIN = 22;

/** A pop-up: the room above and below its content, and its height when the content has none. */
const PANEL = { side: 34, head: 72, foot: 38, usual: 880, highest: 1120 };

interface Frame<K extends KindName, Options, Always, Title = string> {
  <const C extends readonly Entry[]>(title: Title, ...child: C): Piece<K, Within<C> | Always>;
  <const C extends readonly Entry[]>(
    title: Title,
    options: Options,
    ...child: C
  ): Piece<K, Within<C> | Always>;
}

const image = (
  name: string,
  skin: string,
  x: number,
  y: number,
  width: number,
  height: number,
  sizeGrid?: string,
) => picture('', skin, width, height, { name, x, y, sizeGrid });

function content(child: readonly Entry[], top: number, bottom: number, spacing: Spacing): Entry {
  const side = (SCREEN.width - PAGE_WIDTH) / 2;
  const pad = [top + MARGIN, side, SCREEN.height - bottom + MARGIN, side] as const;
  return alone(group('column', { ...SCREEN, pad, justify: 'start', ...spacing }, child));
}

interface PageOptions extends Spacing {
  /** A picture over the whole page in the place of the parchment: a landscape, or a skin of 720 × 1280. */
  scene?: Landscape | string;
}

/**
 * A full page between the bars, with its title and its way back, `btn_return`. It makes room for `tabs` and a `stage`
 * among its children. What is placed with `at` counts from the corner of the screen.
 */
export const page = ((title: string, ...parts: unknown[]) => {
  const [{ scene, ...spacing }, child] = split<PageOptions>(parts);
  const stages = child.filter((one) => one.dock === 'stage');
  const top = stages.length ? SHEET.underStage - STAGE.height + sizeOf(stages[0], 'height')! : SHEET.top;
  const bottom = child.some((one) => one.dock === 'tabs') ? SHEET.overTabs : SHEET.bottom;
  const others = child.filter((one) => one.dock !== 'stage');
  const inside = content(others, top, bottom, spacing);
  const wide = SCREEN.width + 2 * BEYOND;
  const sheet = scene
    ? image('img_scene', typeof scene === 'string' ? scene : landscape('scene', scene), 0, 0, 720, 1280)
    : image('img_sheet', 'publicUI/page_sheet.png', SHEET.x, top, SHEET.width, bottom - top, '60,60,200,60');
  const back = {
    skin: 'publicUI/btn_return.png',
    stateNum: 1,
    x: 625,
    y: 46,
    width: 95,
    height: 54,
    // The status strip above takes its share.
    minTapSize: FINGER + GAP.normal,
  } as const;
  return {
    ...inside,
    type: 'View',
    child: [
      image(
        'img_ground',
        'publicUI/page_ground.png',
        -BEYOND,
        -BEYOND,
        wide,
        SCREEN.height + 2 * BEYOND,
        '8,8,8,8',
      ),
      sheet,
      ...stages.map(alone),
      image('img_strip', 'publicUI/page_strip.png', -BEYOND, 45, wide, 55, '0,20,0,20'),
      piece('Image', 'img_bt', { skin: `title/page_${title}.png`, x: 0, y: 41, width: 240, height: 66 }),
      ...(inside.child ?? []),
      piece('Button', 'btn_return', back),
    ],
  };
}) as unknown as Frame<'View', PageOptions, ['btn_return', 'Button'] | ['img_bt', 'Image']>;

/**
 * The upper half of a page: a disc on which a figure stands, before a moon gate or in a landscape. `figure` names
 * the place of its feet; the other children are placed with `at`, from the stage's corner.
 */
export function stage<N extends string, const C extends readonly Entry[]>(
  figure: N | { figure: N; scene: Landscape },
  ...child: C
): Piece<'Image', Named<N, 'Sprite'> | Within<C>> {
  const plain = typeof figure === 'string';
  const skin = plain ? 'drawn/gate.png' : landscape('stage', figure.scene);
  const feet = piece('Sprite', plain ? figure : figure.figure, { x: STAGE.feetX, y: STAGE.feetY });
  const { arrangement } = group('column', { pad: GAP.large, justify: 'start' }, []);
  const props = { skin, x: 0, y: STAGE.y, width: SCREEN.width, height: STAGE.height };
  return piece('Image', '', props, { dock: 'stage', arrangement, child: [feet, ...child] });
}

/** A stage with a picture of the page's own, or one that the screen puts there, of the given height. */
export function paintedStage<const C extends readonly Entry[]>(
  { skin, height }: { skin?: string; height: number },
  ...child: C
): Piece<'Image', Within<C>> {
  const props = { skin, x: 0, y: STAGE.y, width: SCREEN.width, height };
  return { ...stage('', ...child), props } as never;
}

interface TabPageOptions extends Spacing {
  /** The page that it lies on has a stage. */
  stage?: boolean;
  /** Pixels that the page keeps for content of its own, above and below. */
  above?: number;
  below?: number;
}

/** What one tab shows. It lies over a page with tabs and lets taps through where it has no control. */
export const tabPage = ((...parts: unknown[]) => {
  const [{ stage: staged, above = 0, below = 0, ...spacing }, child] = split<TabPageOptions>(parts);
  const top = (staged ? SHEET.underStage : SHEET.top) + above;
  return { ...content(child, top, SHEET.overTabs - below, spacing), type: 'View' };
}) as {
  <const C extends readonly Entry[]>(...child: C): Piece<'View', Within<C>>;
  <const C extends readonly Entry[]>(options: TabPageOptions, ...child: C): Piece<'View', Within<C>>;
};

interface PopupOptions extends Spacing {
  /** Of the panel; by itself it is as high as its content. */
  height?: number;
}

/**
 * A pop-up: the dimmed stage `img_black`, a panel with the title astride its upper edge, `btn_gb` on its corner. With
 * `''` as its title the screen writes one into `lb_title`. What is placed with `at` counts from the panel's corner.
 */
export const popup = ((title: string, ...parts: unknown[]) => {
  const [options, child] = split<PopupOptions>(parts);
  const width = POPUP_WIDTH + 2 * PANEL.side;
  const pad = [PANEL.head, PANEL.side, PANEL.foot, PANEL.side] as const;
  const inside: Hinted = group('column', { name: 'box_panel', pad, justify: 'start', ...options }, child);
  const height = Math.min(PANEL.highest, sizeOf(inside, 'height') ?? PANEL.usual);
  const x = (SCREEN.width - width) / 2;
  const y = Math.round((SCREEN.height - height) / 2);
  const plaque = title ? Math.max(260, title.length * 40 + 130) : 380;
  const written = {
    ...roles.gold,
    align: 'center',
    valign: 'middle',
    x: 200,
    y: y - 22,
    width: 320,
    height: 66,
  } as const;
  const close = { skin: 'publicUI/btn_gb.png', stateNum: 1, width: 54, height: 54, minTapSize: 80 } as const;
  return piece('Dialog', '', SCREEN, {
    child: [
      picture('img_black', 'publicUI/img_bd.png', SCREEN.width, SCREEN.height, { sizeGrid: '5,5,5,5' }),
      image('img_panel', 'publicUI/panel.png', x, y, width, height, '80,80,80,80'),
      picture('img_bt', `title/pop_${title}.png`, plaque, 72, {
        name: 'img_bt',
        x: (SCREEN.width - plaque) / 2,
        y: y - 22,
      }),
      ...(title ? [] : [piece('Label', 'lb_title', written)]),
      arrange(at(x, y, inside), width, height),
      at(x + width - 38, y - 16, piece('Button', 'btn_gb', close)),
    ],
  });
}) as Frame<'Dialog', PopupOptions, PopupMembers | ['lb_title', 'Label'], ''> &
  Frame<'Dialog', PopupOptions, PopupMembers>;

type PopupMembers =
  ['img_bt', 'Image'] | ['img_black', 'Image'] | ['btn_gb', 'Button'] | ['box_panel', 'Box'];
