/** Other players, as lists and chats show them. `social/showPerson.ts` fills them. */
import { group, stack } from './groups';
import { buttonSkin, ink, tones } from './look';
import { picture } from './pictures';
import { at, hidden, type Named, type Piece, piece } from './piece';
import { text } from './texts';

const MENU = { width: 176, entry: 60, gap: 4 };

/** A head, `img_head`, in its round frame, `img_d1`, which is what takes a tap. */
export const portrait = (size = 92) =>
  stack(
    { width: size, height: size },
    picture('img_d1', 'kitUI/portrait.png', size),
    picture('img_head', '', Math.round(size * 0.82)),
  );

/** A VIP level on a red tag; `showVip` writes it into `fc_vip`. */
export function vipTag<N extends string>(name: N): Piece<'Image', Named<N, 'Image'> | ['fc_vip', 'Label']> {
  const level = text('fc_vip', 'light', { fontSize: 20, stroke: 3, align: 'center', y: -2, x: 0, width: 78 });
  return piece('Image', name, { skin: 'kitUI/vip.png', width: 78, height: 32 }, { child: [level] });
}

/** What can be done with somebody: the box `box_cz` with a column of buttons. The class `PopMenu` runs it. */
export function menu<N extends string>(
  name: N,
  labels: readonly string[],
): Piece<'Box', Named<N, 'Tab'> | ['box_cz', 'Box']> {
  const entries = piece('Tab', name, {
    skin: buttonSkin('second', 'small'),
    sizeGrid: '0,40,0,40',
    stateNum: 2,
    direction: 'vertical',
    width: MENU.width,
    height: labels.length * (MENU.entry + MENU.gap) - MENU.gap,
    space: MENU.gap,
    labels: labels.join(),
    labelSize: 24,
    labelColors: ink.light,
    labelStroke: 4,
    labelStrokeColor: tones.second,
    labelPadding: '0,0,8,0',
  });
  const box = group('column', { name: 'box_cz', ground: 'lacquer', width: MENU.width + 40 }, [entries]);
  return hidden(at(0, 0, box)) as never;
}
