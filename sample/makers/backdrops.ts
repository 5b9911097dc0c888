/** Pictures that lie behind everything or stand alone: the logo, the ground behind pages and beyond the screen. */
import { fillBox, linear, radial } from '../art/kit/brush';
import { withAlpha } from '../art/kit/colour';
import { twins } from '../art/kit/encode';
import { area } from '../art/parts/area';
import { waves } from '../art/parts/ornament';
import type { Picture } from '../art/picture';
import { render } from '../art/render';
import { logo } from '../art/scenes/logo';
import { eave, sea, wing } from '../art/scenes/surround';
import { maker } from '../maker';

/** Lacquer with faint waves: it fills what a page leaves free. */
const lacquerGround: Picture = {
  width: 720,
  height: 1280,
  draw: (ctx, at) => {
    fillBox(
      ctx,
      0,
      0,
      at.width,
      at.height,
      linear(ctx, [0, 0, 0, at.height], ['#5A2F50', '#3E1E3E', '#2A1430']),
    );
    waves(ctx, at, withAlpha('#FFC9A0', 0.06), 36);
    const glow = radial(ctx, at.width / 2, at.height * 0.3, 700, [
      withAlpha('#FFB98A', 0.16),
      withAlpha('#FFB98A', 0),
    ]);
    fillBox(ctx, 0, 0, at.width, at.height, glow);
  },
};

/** Repeats without a seam beside and below itself. */
const lacquerTile: Picture = {
  width: 72,
  height: 72,
  draw: (ctx, at) => {
    fillBox(ctx, 0, 0, at.width, at.height, '#2E1530');
    waves(ctx, area(0, -18, 72, 108), withAlpha('#FFC9A0', 0.07), 36);
  },
};

const pictures: Record<string, Picture> = {
  'other/logo.png': logo(),
  'other/logo1.png': logo(),
  'other/logo2.png': logo(),
  'other/bg_ui.jpg': lacquerGround,
  'other/bg_di.jpg': lacquerTile,
  'other/bg_eave.jpg': eave,
  'other/bg_sea.jpg': sea,
  'other/bg_left.jpg': wing('left'),
  'other/bg_right.jpg': wing('right'),
};

export default maker<string>({
  jobs: () => Object.keys(pictures).map((path) => ({ name: path, args: path })),
  make: (path) => twins(path, render(pictures[path], { skin: path })[0].canvas, 80),
});
