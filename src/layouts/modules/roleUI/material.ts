/** The price of a step that costs one kind of item, with its button under the thumb. */
import type { Entry } from '../../../formats/layout';
import { button, column, holder, row, words } from '../../kit';
import type { Tone } from '../../kit/look';

export const material = <N extends string, const C extends readonly Entry[]>(
  caption: string,
  [name, label, tone = 'grand']: [name: N, label: string, tone?: Tone],
  ...counts: C
) =>
  row(
    { ground: 'card', height: 100, pad: [6, 12, 10, 14] },
    holder('spr_item', 68),
    column({ gap: 0, align: 'start' }, words(caption, 'caption'), ...counts),
    button(name, label, tone, { size: 'wide', width: 200 }),
  );
