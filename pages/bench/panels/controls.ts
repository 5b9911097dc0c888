/** Everything that a finger can press or that shows a value. */
import { build } from '../../../src/engine/build';
import { Sprite } from '../../../src/engine/controls/Sprite';
import { Handler } from '../../../src/engine/Handler';
import { areaWithHole } from '../../../src/engine/input/hit';
import { timer } from '../../../src/engine/time/time';
import { benchpageUI, benchUI } from '../../../src/layouts/benchUI';
import type { Panel } from '../main';

/** The hole in the cover, around the button below it. */
const HOLE = { x: 74, y: 42, width: 174, height: 74 };
/** Seconds of the cool-down. */
const COOLDOWN = 5;

export default {
  title: 'Controls',
  hint: 'Buttons, tabs, bars, numbers, masks, tap areas',
  open(box) {
    const view = build(benchUI);
    box.addChildren(view, build(benchpageUI));

    // The one line of text that the handlers below share, so it shows the latest thing that
    // happened.
    const tell = (what: string) => {
      view.lb_taps.text = what;
    };
    for (const name of [
      'btn_a',
      'btn_gray',
      'btn_disabled',
      'btn_gb',
      'btn_mirrored',
      'btn_below',
      'btn_behind',
    ] as const)
      view[name].listen('tap', undefined, tell, [`${name} was tapped`]);
    view.btn_gray.gray = true;
    view.btn_disabled.disabled = true;

    view.tab_pages.selectHandler = Handler.create(
      undefined,
      (index: number) => tell(`Tab ${index}`),
      [],
      false,
    );
    view.cb_music.listen('change', undefined, () => tell(`Music ${view.cb_music.selected ? 'on' : 'off'}`));
    // The slider drives the number and both bars, which take a fraction: 40 becomes 0.4.
    view.hs_a.changeHandler = Handler.create(
      undefined,
      (value: number) => {
        view.lb_slider.text = value;
        view.pgb_a.value = value / 100;
        view.pgb_b.value = value / 100;
      },
      [],
      false,
    );

    view.img_round.mask = new Sprite();
    view.img_round.mask.drawing.circle(75, 75, 70, '#ffffff');

    // The cool-down is a dark disc over the picture. Its mask starts empty and is drawn anew by
    // move on each frame.
    const shade = new Sprite();
    shade.drawing.circle(55, 55, 50, 'rgba(42, 20, 32, 0.65)');
    shade.mask = new Sprite();
    view.img_cooldown.addChild(shade);

    const { width, height } = view.box_cover;
    const bottom = HOLE.y + HOLE.height;
    const right = HOLE.x + HOLE.width;
    view.box_cover.alpha = 0.7;
    // Four strips leave the hole open: it spans x 74 to 248 and y 42 to 116. That is only the look
    // of it; the tap area is set from the same HOLE below, so the two must stay together.
    view.box_cover.drawing
      .rect(0, 0, width, HOLE.y, '#1e0a24')
      .rect(0, HOLE.y, HOLE.x, HOLE.height, '#1e0a24')
      .rect(right, HOLE.y, width - right, HOLE.height, '#1e0a24')
      .rect(0, bottom, width, height - bottom, '#1e0a24');
    view.box_cover.hitArea = areaWithHole({ x: 0, y: 0, width, height }, HOLE);
    view.box_cover.listen('tap', undefined, tell, ['The cover was tapped']);

    const move = () => {
      // At 7000 ms the part is (7 % 5) / 5 = 0.4, and the pie runs from -90 + 144 = 54 to 270
      // degrees. So the shade starts as a full disc and shrinks to nothing in five seconds. Its
      // radius of 56 reaches past the disc's 50, so the rim isn't cut.
      const part = ((timer.now / 1000) % COOLDOWN) / COOLDOWN;
      shade.mask?.drawing.clear().pie(55, 55, 56, -90 + 360 * part, 270, '#ffffff');
      view.fc_count.value = `${(timer.now / 1000).toFixed(2)}万`;
    };
    timer.frameLoop(1, view, move);
    // The frame loop was started under view, so it is cleared under view.
    return () => timer.clearAll(view);
  },
} satisfies Panel;
