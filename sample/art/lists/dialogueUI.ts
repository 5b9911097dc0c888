/** A line of the story: the shade behind the speaker, the speech bubble and the name on its edge. */
import { fill, fillBox, linear, outline, shadowed } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { goldRim } from '../parts/ornament';
import { type Picture, type Pictures, plaque } from '../picture';

const shade: Picture = {
  width: 16,
  height: 174,
  stretched: true,
  draw: (ctx, { width, height }) => {
    const stops = [0, 0.8, 0.86, 0.86, 0.8, 0].map((strength) => withAlpha('#1E0E2A', strength));
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], stops));
  },
};

/** Its tip points to the left. */
const bubble: Picture = {
  width: 490,
  height: 170,
  draw: (ctx, { width, height }) => {
    const shape = 'M46 4H464Q484 4 484 24V140Q484 160 464 160H46Q26 160 26 140V76L4 44L26 48V24Q26 4 46 4Z';
    shadowed(ctx, { blur: 5, down: 3 }, () => fill(ctx, shape, '#52294A'));
    fill(ctx, shape, linear(ctx, [0, 0, 0, height], ['#FFF8E6', '#FAEED2', '#F0DDB4']));
    outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 4);
  },
};

export default {
  'dialogueUI/d.png': shade,
  'dialogueUI/d3.png': bubble,
  'dialogueUI/name.png': plaque(''),
} satisfies Pictures;
