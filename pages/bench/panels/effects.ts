/** Frame animations: of screens, skills and states, looping and once; figures that breathe; walkers in all directions. */
import { Effect } from '../../../src/core/effects/Effect';
import { PartBase } from '../../../src/core/effects/PartBase';
import { GameConfig } from '../../../src/core/GameConfig';
import { build } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import { Handler } from '../../../src/engine/Handler';
import { timer } from '../../../src/engine/time/time';
import { choices } from '../choices';
import type { Panel } from '../main';

const names = (text: string) => text.split(' ');
/**
 * The first piece must end with a space, or its last name would run together with the first one of
 * the next piece.
 */
const screens = names(
  'click fight generals_add generals_die generals_fury hd levelup light map_challenge map_recruit pass_automatic ' +
    'pass_challenge power_fire power_up quality_5 quality_6 search_1 shenghun starup task throw_roll yindao yqgx zdz',
);
const skills = names('11110 12210 13310 14410 15510 16110 17210 18310 51 61 62 63 71 hit_fire hit_wood');
const rages = names('21110 22210 23310 24410 25510 26110 27210 28310 23211 28511 31910 31920');
const states = names(
  '30011 30012 30013 30014 30015 30016 30017 30018 30021 30022 30023 30024 30025 30026 30027',
);

const COLUMNS = 5;
/**
 * The pitch of the cells, not their size: cells of 130 leave 6 between columns and 56 below for
 * the name.
 */
const WIDTH = 136;
const HEIGHT = 186;
const ROOM = 130;
const AGAIN = 2500;

/**
 * Both addEffect and addMagic are handed to show under this one shape.
 */
type Add = (typeof Effect)['addEffect'];

/**
 * A board that is emptied before it is filled again, so the choices may be pressed in any order.
 */
class Gallery extends Box {
  show(list: string[], add: Add, loop = true) {
    this._empty();
    list.forEach((name, index) => {
      const cell = this.addChild(new Box()).size(ROOM, ROOM);
      // Index 7 goes to column 2 of the second row, at 292, 202.
      cell.pos(20 + (index % COLUMNS) * WIDTH, 16 + Math.floor(index / COLUMNS) * HEIGHT);
      cell.name = `effect_${name}`;
      cell.drawing.rect(0, 0, ROOM, ROOM, '#3c2140');
      const props = { text: name, x: ROOM / 2, y: ROOM + 6, fontSize: 18, color: '#c9a9c4', anchorX: 0.5 };
      cell.addChild(build({ type: 'Label', props }));
      // Runs more than once for a cell: add is given it, and play also calls it directly. While
      // the picture has no width, _fit simply returns.
      const fit = Handler.create(this, this._fit, [cell], false);
      const play = () => {
        add(name, cell, ROOM / 2, ROOM / 2, loop, fit);
        fit.run();
      };
      play();
      // The repeat belongs to the cell, which is how _empty finds and stops it.
      if (!loop) timer.loop(AGAIN, cell, play);
    });
  }

  showFigures() {
    this._empty();
    const breathing = this.addChild(new Box()).pos(360, 330);
    Effect.showGeneral(1110, breathing, 0.1, 0, 1.4);
    for (let dir = 0; dir < 8; dir++) {
      // Eighths of a turn, clockwise from the top: dir 0 stands at 360, 150 and dir 2 at 590, 340.
      const turn = (dir * Math.PI) / 4;
      const walker = this.addChild(PartBase.create());
      walker.pos(360 + 230 * Math.sin(turn), 340 - 190 * Math.cos(turn));
      walker.loadAction(`${GameConfig.monsterPath}21800_move.atlas`);
      walker.dir = dir;
    }
  }

  override destroy() {
    // The timers hang on the cells and not on the gallery, so they are cleared here before the
    // base class takes over.
    this._empty();
    super.destroy();
  }

  private _empty() {
    // Walks a copy, since destroying a child can change the list.
    for (const child of [...this.children]) {
      timer.clearAll(child);
      child.destroy();
    }
  }

  /** Large effects are shown smaller, about the middle of their picture. */
  private _fit(cell: Box) {
    const part = cell.children.find((child) => child instanceof PartBase);
    if (!part?.rect.width) return;
    const { width, height } = part.rect;
    // Never enlarges: a picture of 260 × 520 gets min(1, 0.5, 0.25) = 0.25, a small one stays at
    // 1.
    const scale = Math.min(1, ROOM / width, ROOM / height);
    part.scale(scale);
    // Puts the picture's middle, not its pivot, at the cell's middle. With 260 × 520 and a pivot
    // of 130, 400 the part goes to 65, 100, and its middle is then 35 higher, at 65, 65.
    part.pos(ROOM / 2 + (part.pivotX - width / 2) * scale, ROOM / 2 + (part.pivotY - height / 2) * scale);
  }
}

export default {
  title: 'Effects',
  hint: 'Looping, once, breathing, and eight directions',
  open(box) {
    const gallery = box.addChild(new Gallery());
    choices(box, 1040, {
      界面: () => gallery.show(screens, Effect.addEffect),
      一次: () => gallery.show(screens, Effect.addEffect, false),
      招式: () => gallery.show(skills, Effect.addMagic),
      怒技: () => gallery.show(rages, Effect.addMagic),
      状态: () => gallery.show(states, Effect.addMagic),
      走动: () => gallery.showFigures(),
    });
    gallery.show(screens, Effect.addEffect);
    // Nothing to do on closing, as the gallery clears its timers when it is destroyed.
    return undefined;
  },
} satisfies Panel;
