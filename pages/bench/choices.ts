/*
 * Turns a record of labels and actions into buttons, five to a row, and adds them to the caller's
 * box.
 */
import { build } from '../../src/engine/build';
import type { Box } from '../../src/engine/controls/Box';

const WIDTH = 132;
const HEIGHT = 56;
const GAP = 7;

/** A row of buttons from the left, named for what they say. */
export function choices(box: Box, y: number, actions: Record<string, () => void>) {
  Object.entries(actions).forEach(([label, action], index) => {
    // Index 6 lands in column 1 of the second row: x is 16 + 1 * 139 = 155, and y is 63 below the
    // given y.
    const button = build({
      type: 'Button',
      props: {
        skin: 'benchUI/btn_a.png',
        label,
        labelSize: 22,
        labelStroke: 4,
        labelStrokeColor: '#0b5a2c',
        name: `do_${label}`,
        x: 16 + (index % 5) * (WIDTH + GAP),
        y: y + Math.floor(index / 5) * (HEIGHT + GAP),
        width: WIDTH,
        height: HEIGHT,
      },
    });
    button.listen('tap', undefined, action);
    box.addChild(button);
  });
}
