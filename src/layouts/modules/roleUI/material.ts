/** The price of a step that costs one kind of item, with its button under the thumb. */
import type { Entry } from '../../../formats/layout';
import { button, column, holder, row, words } from '../../kit';

export const material = <N extends string, const C extends readonly Entry[]>(
  caption: string,
  [name, label]: [name: N, label: string],
  ...counts: C
) =>
  row(
    { ground: 'card', height: 100, pad: [6, 12, 10, 14] },
    holder('spr_item', 68),
    column({ gap: 0, align: 'start' }, words(caption, 'caption'), ...counts),
    button(name, label, 'grand', { size: 'wide', width: 200 }),
  );
