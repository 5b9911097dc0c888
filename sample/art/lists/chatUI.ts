/** The chat's bubbles, dark so that the colours of linked things can be read, its tools and its board of notices. */
import { drawFace, FACE_SIZE } from '../faces';
import { fill, linear, outline, placed, shadowed } from '../kit/brush';
import { medal, type Picture, type Pictures } from '../picture';
import { noticeBoard, placePoster } from '../scenes/places';

/** With its tail at the left. */
const BUBBLE = 'M28 2H102Q117 2 117 17V43Q117 58 102 58H28Q13 58 13 43V30L2 16L13 17Q13 2 28 2Z';

const bubble = (colours: string[], isMirrored: boolean): Picture => ({
  width: 120,
  height: 64,
  stretched: true,
  draw: (ctx, { width }) =>
    placed(ctx, isMirrored ? { x: width, stretchX: -1, stretchY: 1 } : {}, () => {
      shadowed(ctx, { blur: 3, down: 2 }, () => fill(ctx, BUBBLE, linear(ctx, [0, 0, 0, 58], colours)));
      outline(ctx, BUBBLE, '#E6B866', 1.6);
    }),
});

export default {
  'chatUI/board.png': placePoster({ hour: 'noon', seed: 52 }, noticeBoard),
  'chatUI/bubble_other.png': bubble(['#65385C', '#4A2548'], false),
  'chatUI/bubble_own.png': bubble(['#25586A', '#193E52'], true),
  'chatUI/btn_zs.png': medal('cloth-bundle', 'jade', '', 64),
  'chatUI/btn_bq.png': {
    width: 64,
    height: 64,
    draw: (ctx, { width }) => placed(ctx, { stretchX: width / FACE_SIZE }, () => drawFace(ctx, 1)),
  },
} satisfies Pictures;
