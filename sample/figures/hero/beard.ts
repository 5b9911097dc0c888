/** Beards, painted for a chin of medium length; they leave the mouth free. */
import { folds, GOLD, line, paint, placed, roundedBox } from '../../art/kit/brush';
import { mix } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import type { Beard, Look } from './types';

type BeardPaint = (ctx: Ctx, colour: string) => void;

const hair = (ctx: Ctx, shape: string, colour: string, strands = '') =>
  paint(ctx, shape, colour, { light: 0.25, contour: 1.5, pattern: () => folds(ctx, strands, colour, 1.5) });

const moustache: BeardPaint = (ctx, colour) =>
  hair(
    ctx,
    'M13-221C7-226-4-222-11-210C-4-212 4-212 13-216C20-212 26-212 33-212C30-221 20-226 13-221Z',
    colour,
    'M10-219C4-219-2-216-6-212M16-219C22-219 26-216 29-213',
  );

/** Round the chin from ear to ear, down to where `chin` leads. */
const jawBeard = (chin: string) =>
  `M-37-244C-33-236-27-226-17-221C-8-217 0-219 3-213C6-207 20-207 23-213C27-219 35-221 42-243C46-226 42-210 34-200${chin}C-26-206-39-224-37-244Z`;

const BEARDS: Record<Exclude<Beard, 'stubble'>, BeardPaint> = {
  moustache,
  /** Two long thin ends. */
  whiskers(ctx, colour) {
    hair(ctx, 'M4-199C7-202 18-202 21-199C21-186 17-176 12-166C7-176 4-186 4-199Z', colour, 'M11-198L12-174');
    hair(
      ctx,
      'M13-221C5-225-5-218-9-203C-11-194-13-186-18-180C-8-182-3-192 0-202C3-210 7-214 13-216C19-214 22-210 24-202C26-192 30-184 37-180C34-188 34-196 33-204C30-218 21-225 13-221Z',
      colour,
    );
  },
  goatee(ctx, colour) {
    hair(
      ctx,
      'M0-201C5-205 20-205 25-201C26-186 20-170 12-160C4-170-1-186 0-201Z',
      colour,
      'M7-200C8-188 10-178 12-168M17-200C17-188 15-178 13-168',
    );
    moustache(ctx, colour);
  },
  full(ctx, colour) {
    hair(
      ctx,
      jawBeard('C28-186 18-180 8-180C-4-180-14-186-22-200'),
      colour,
      'M-28-226C-22-212-14-200-6-188M-12-216C-8-204-2-194 4-186M34-222C32-208 26-196 20-188M12-203V-186',
    );
    moustache(ctx, colour);
  },
  long(ctx, colour) {
    hair(
      ctx,
      jawBeard('C34-176 26-158 12-140C6-150 0-156-6-172C-10-180-16-190-22-200'),
      colour,
      'M-28-226C-20-206-8-186 2-164M-12-216C-6-198 4-174 10-154M34-222C32-200 24-178 14-156M12-203V-160',
    );
    moustache(ctx, colour);
  },
  braided(ctx, colour) {
    hair(
      ctx,
      jawBeard('C32-182 22-174 10-174C-4-174-16-184-24-200'),
      colour,
      'M-28-226C-22-210-14-196-4-182M34-222C32-206 26-192 18-180M12-203V-178',
    );
    for (const [x, turn] of [
      [-6, 12],
      [11, 0],
      [27, -12],
    ])
      placed(ctx, { x, y: -182, turn }, () => {
        hair(ctx, 'M-8-4C-10 14-6 28 0 40C6 28 10 14 8-4Z', colour, 'M-7 4L7 10M-7 12L7 18');
        paint(ctx, roundedBox(-7, 18, 14, 7, 2), GOLD, { contour: 1.3 });
      });
    moustache(ctx, colour);
  },
  /** Of a banyan: they look for the ground. */
  roots(ctx, colour) {
    hair(
      ctx,
      jawBeard(
        'C36-180 32-160 30-136C26-150 24-160 20-170C18-156 14-140 8-124C6-142 2-156 0-168C-4-156-8-146-16-134C-14-154-16-180-24-200',
      ),
      colour,
      'M-28-226C-20-206-10-186-10-150M-12-216C-4-198 6-174 8-140M34-222C32-200 28-178 28-150M12-203C14-190 18-180 20-172',
    );
    line(ctx, 'M-6-190C-4-176 0-170 2-160M24-190C24-176 26-170 28-160', mix(colour, '#B6D070', 0.5), 2);
    moustache(ctx, colour);
  },
};

/** A longer or shorter chin carries its beard along. */
const LOWER: Record<Look['jaw'], number> = { soft: -5, slim: -3, square: 0, round: -3, long: 1 };

export function paintBeard(ctx: Ctx, { beard, jaw, hairColour }: Look) {
  if (beard && beard !== 'stubble') placed(ctx, { y: LOWER[jaw] }, () => BEARDS[beard](ctx, hairColour));
}
