/** The hats of the body fashions. */
import { ellipse, fill, folds, GOLD, line, paint, TRIM } from '../../../art/kit/brush';
import { cloud } from '../../../art/land/sky';
import { gem, type HeadgearPaint, hairpin, leaf, paperLamp } from './pieces';

/**
 * Draws four showy pieces, each as a stack of layers in the head's coordinates. Nothing here reads
 * the wearer's colours: the callbacks take only the context, so a piece looks the same on
 * everybody. Lamps, leaves, gems and clouds come from shared helpers, and the paths around them
 * are fitted to the positions passed in. Order matters throughout, as later calls cover earlier
 * ones.
 */
export const FASHIONS = {
  /** Three little lamps light the way home. */
  lampHat: {
    covers: true,
    front(ctx) {
      for (const [x, size] of [
        [-74, 0.72],
        [84, 0.66],
      ])
        paperLamp(ctx, x, -258, size, '#F2A03C');
      paint(
        ctx,
        'M-92-258C-50-276-30-300-8-334C2-342 10-342 18-334C40-300 62-276 102-260C62-248-50-246-92-258Z',
        '#2F8C94',
        {
          light: 0.4,
          pattern: () => folds(ctx, 'M0-338L-58-256M3-340L-22-252M8-340L38-252M12-338L74-256', '#2F8C94', 2),
        },
      );
      line(ctx, 'M-88-258C-48-249 60-250 98-260', TRIM, 4);
      paperLamp(ctx, 5, -336, 0.8, '#F2A03C');
    },
  },
  /** White fur round a red hood. */
  snowHood: {
    hides: true,
    front(ctx) {
      paint(
        ctx,
        'M-56-202C-76-262-62-326-10-334C-2-346 12-346 16-334C60-328 70-280 58-238C55-224 50-216 46-208C49-238 47-262 39-279C22-293-14-293-31-277C-39-256-37-230-31-198Z',
        '#D42A3C',
        {
          light: 0.35,
          pattern: () =>
            folds(ctx, 'M-6-328C-36-312-54-276-50-226M18-328C44-318 58-290 54-250', '#D42A3C', 2.6),
        },
      );
      for (let tuft = 0; tuft <= 14; tuft++) {
        // Fifteen tufts run over the face opening from lower left to lower right and leave the
        // chin free. Tuft 0 lands near -35, -220, tuft 7 at the top at 5, -288, and tuft 14 near
        // 45, -220. They stand about 13.6 apart and are 20 wide, so no red shows between them.
        const turn = Math.PI * (1.16 - (tuft / 14) * 1.32);
        paint(ctx, ellipse(5 + Math.cos(turn) * 46, -242 - Math.sin(turn) * 46, 10), '#FFFFFF', {
          contour: 1.2,
          dark: 0.14,
        });
      }
    },
  },
  /** The prow of a dragon boat. */
  dragonProw: {
    covers: true,
    front(ctx) {
      const scale = '#2E9C6E';
      // The crest leaves come before the head, whose outline then covers their roots.
      for (const [x, turn] of [
        [-34, -38],
        [-20, -16],
        [36, 30],
      ])
        leaf(ctx, x, -306, turn, 42, '#F2B441', 0.24);
      paint(
        ctx,
        'M-52-256C-60-300-30-328 8-326C40-326 74-316 84-292C70-288 62-284 56-258C34-276-28-278-52-256Z',
        scale,
        {
          light: 0.4,
          pattern: () =>
            folds(ctx, 'M-40-300q8 10 16 0q8 10 16 0M-48-284q8 10 16 0q8 10 16 0q8 10 16 0', scale, 2.2),
        },
      );
      for (const [x, radius] of [
        [14, 11],
        [44, 10],
      ]) {
        paint(ctx, ellipse(x, -310, radius), '#FFFFFF', { contour: 1.6 });
        fill(ctx, ellipse(x + 3, -309, radius * 0.5), '#2A1420');
      }
      line(ctx, 'M-48-260C-22-279 30-277 54-262C62-276 70-284 82-291', '#E8452E', 6);
      paint(ctx, ellipse(78, -300, 6, 5), GOLD, { contour: 1.3 });
    },
  },
  /** Evening clouds on a golden comb. */
  cloudComb: {
    topKnot: true,
    front(ctx) {
      hairpin(ctx, 'M-66-308L72-318');
      cloud(ctx, -22, -304, 0.36, '#FFC2DC', 1, '#B8507A');
      cloud(ctx, 30, -306, 0.32, '#FFD9A8', 1, '#C8783A');
      cloud(ctx, 4, -324, 0.42, '#FFE6F2', 1, '#B8507A');
      gem(ctx, 11, -284, 5, '#B070D8');
      for (const [x, y] of [
        [-64, -306],
        [70, -316],
      ]) {
        // Each tassel hangs from near an end of the pin. From y -306 the cord drops to -272, and
        // the bead at -268 covers its end.
        line(ctx, `M${x} ${y}V${y + 34}`, GOLD, 2.4);
        paint(ctx, ellipse(x, y + 38, 5, 7), '#F27AA8', { contour: 1.2 });
      }
    },
  },
} satisfies Record<string, HeadgearPaint>;
