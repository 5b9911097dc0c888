/** Posters of offers: a framed landscape with room for words at the left, and what is offered in rays at the right. */
import { type Context, keeping, placed, roundedBox } from '../kit/brush';
import type { BackdropLook } from '../land/backdrop';
import { rays } from '../parts/ornament';
import { type Picture, vista } from '../picture';
import { stand } from './heroes';
import { prizes } from './prizes';

/** Draws around the middle of the rays. */
type Prize = (ctx: Context, x: number, y: number, height: number) => void;

/** `across` is where the prize stands, as a share of the width. */
export const poster = (look: BackdropLook, height: number, prize: Prize, across = 0.78): Picture => ({
  width: 572,
  height,
  draw(ctx, at, state) {
    vista(look).draw(ctx, at, state);
    keeping(ctx, () => {
      ctx.clip(roundedBox(5, 4, at.width - 10, at.height - 11, 12));
      const [x, y] = [at.width * across, at.height / 2];
      rays(ctx, x, y, [at.height * 0.85, at.height * 0.65], 0.5);
      prize(ctx, x, y, at.height);
    });
  },
});

/** Room at the right of the rays' middle, and what the widest thing needs. */
const [ROOM, WIDEST] = [84, 106];

/** A hero or a beast by its number, facing the words, or a thing by its name. */
export function shown(what: string): Prize {
  if (!(what in prizes))
    return (ctx, x, _y, height) =>
      stand(ctx, { who: what, x, y: height - 24, scale: height / 420, flip: true });
  return (ctx, x, _y, height) => {
    const size = height / 232;
    const place = { x: x - Math.max(0, WIDEST * size - ROOM), y: height - 24, stretchX: size };
    placed(ctx, place, prizes[what as keyof typeof prizes]);
  };
}
