/** What lies over the shooter's map. */
import { ellipse, fill, outline, placed } from '../kit/brush';
import { choice, type Picture, type Pictures, thing } from '../picture';

/**
 * A round pad with a pale disc in the middle and four arrowheads around it.
 */
const pad: Picture = {
  width: 116,
  height: 116,
  draw(ctx) {
    fill(ctx, ellipse(58, 58, 55), 'rgba(42,20,48,.6)');
    outline(ctx, ellipse(58, 58, 55), '#E8C170', 2);
    fill(ctx, ellipse(58, 58, 13), 'rgba(255,233,176,.35)');
    // One arrowhead pointing up is turned about the middle for all four directions. Its tip is 47
    // from there, inside the disc of radius 55.
    for (const turn of [0, 90, 180, 270])
      placed(ctx, { x: 58, y: 58, turn }, () => fill(ctx, 'M0-47L15-27H-15Z', '#FFE9B0'));
  },
};

/** Circles a figure and shows where it aims. */
const aim: Picture = {
  width: 36,
  height: 36,
  // Drawn pointing straight up; the notch at 24 makes the tail.
  draw(ctx) {
    const arrow = 'M18 3L33 32L18 24L3 32Z';
    fill(ctx, arrow, '#FFE14D');
    outline(ctx, arrow, '#2A1420', 2.5);
  },
};

/**
 * The keys are the skins by which each picture is found.
 */
export default {
  'FPSUI/fx.png': pad,
  'FPSUI/aim.png': aim,
  'FPSUI/xz.png': choice(120),
  'FPSUI/bz.png': thing('three-friends', '#F2B84A', { size: 46 }),
  'FPSUI/zd1.png': thing('arrow-cluster', '#C98A45', { size: 48 }),
  'FPSUI/zd2.png': thing('quiver', '#5E9AD0', { size: 48 }),
  'FPSUI/zd3.png': thing('firecrackers', '#E8502E', { size: 48 }),
  'FPSUI/zd4.png': thing('porcelain-vase', '#E0506A', { size: 48 }),
} satisfies Pictures;
