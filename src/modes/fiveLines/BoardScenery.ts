/*
 * Draws a landscape that scrolls to the left and carries the boxes and guards of the cells ahead.
 * showMapItems makes an item for a cell with content and keeps it by cell number, so a later call
 * moves that item instead of making a second one. scroll shifts the whole sprite, and removeUpTo
 * and reset take items away. The map and the container hold the same items, so both must let go of
 * one together.
 */
import { assign } from '../../basics/assign';
import { GameConfig } from '../../core/GameConfig';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GoodsTool } from '../../items/GoodsTool';
import { BOX, GRID_WIDTH, GROUND, WINDOW } from '../../layouts/copyUI/fivelinesUI/fivelinesUIUI';
import { Cell } from '../../protocol/fiveLines';
import { SceneModel } from '../../world/SceneModel';
import { BoxEffect } from './BoxEffect';
import { FiveLinesModel } from './FiveLinesModel';

const LOOK_AHEAD = 6;
/** Where the next cell's box begins, and where its guard stands. */
const NEXT = { box: 419, guard: 508 };
/** The boss is broad: it keeps this far from the figure that comes to its stone. */
const BOSS_ASIDE = 76;
const SCALE = { guard: 0.5, boss: 0.66 };
const FOUNTAIN = { count: 10, interval: 100, size: 56 };

const model = FiveLinesModel.instance;

const boxSkin = (content: number, isOpen: boolean) =>
  `fivelinesUI/box_${content === Cell.BOX ? 2 : 1}${Number(isOpen)}.png`;

/** What passes by the figure: two pages of an endless landscape, and on them the boxes and guards of the cells ahead. */
export class BoardScenery extends Sprite {
  private readonly _pages = [0, 1].map((index) =>
    this.addChild(new Image().size(WINDOW.width, WINDOW.height)).pos(index * WINDOW.width, 0),
  );
  /**
   * Added after the pages, so the items are drawn over them.
   */
  private readonly _effectContainer = this.addChild(new Sprite());
  private readonly _items = new Map<number, Control>();

  showRealm(realm: number) {
    for (const page of this._pages) page.skin = `${GameConfig.mapPath}fiveline/${realm}.jpg`;
  }

  /** The pages are alike, so after one of them all can leap back unseen. */
  scroll(distance: number) {
    this.x -= distance;
    if (this.x > -WINDOW.width) return;
    // The sprite leaps right and the items left by the same width, so they stay put on the screen.
    // With a width of 600, x goes from -610 to -10 and an item from 700 to 100: it appears at 90
    // both times. There is one leap a call, so a distance must stay within one width.
    this.x += WINDOW.width;
    for (const item of this._effectContainer.children) item.x -= WINDOW.width;
  }

  /** Shows the cells from `next` on, the first of them one step ahead of the figure. */
  showMapItems(next: number) {
    for (let slot = 0; slot < LOOK_AHEAD; slot++) {
      const content = model.contentOf(next + slot);
      if (!content) continue;
      const item = this._items.get(next + slot) ?? this._add(next + slot, content);
      // The values of Cell are in order: below GUARD are boxes, below BOSS guards, the rest
      // bosses. A box one step ahead is placed at 419, a guard at 508 and a boss at 508 + 76 =
      // 584.
      const place = content < Cell.GUARD ? NEXT.box : NEXT.guard + (content < Cell.BOSS ? 0 : BOSS_ASIDE);
      // Taking off this.x cancels the scroll so far: at x = -100 the next box gets 419 + 100 = 519
      // and appears at 419.
      item.x = place + slot * GRID_WIDTH - this.x;
    }
  }

  removeUpTo(last: number) {
    for (const [cell, item] of this._items) {
      if (cell > last) continue;
      item.destroy();
      this._items.delete(cell);
    }
  }

  reset() {
    // Walks a copy, because destroying an item takes it out of the children. Rewards still leaping
    // go too, though the map doesn't know them.
    for (const item of [...this._effectContainer.children]) item.destroy();
    this._items.clear();
    this.x = 0;
  }

  showBoxEffect(cell: number) {
    const box = this._items.get(cell);
    // A guard's item is a plain Sprite, and a cell without an item gives undefined; both end here.
    if (!(box instanceof Image)) return;
    const content = model.contentOf(cell);
    const rewards = model.fiveLinesConfigVo[content === Cell.BOX ? 'box1_reward' : 'box2_reward'];
    box.skin = boxSkin(content, true);
    for (let index = 0; index < FOUNTAIN.count; index++) {
      const reward = rewards[Math.floor(Math.random() * rewards.length)];
      const leaping = this._effectContainer.addChild(new BoxEffect().size(FOUNTAIN.size, FOUNTAIN.size));
      assign(leaping, { skin: GoodsTool.filterData(reward)?.skin ?? '', anchorX: 0.5, anchorY: 0.5 });
      // They start from the middle of the box, one after another: index 0 is given a delay of 0,
      // index 9 one of 900.
      leaping.pos(box.x + BOX / 2, box.y + BOX / 2).start(index * FOUNTAIN.interval);
    }
  }

  private _add(cell: number, content: number): Control {
    const item = content < Cell.GUARD ? this.addBox(content) : this.addMonster(content);
    item.name = String(cell);
    this._items.set(cell, item);
    return this._effectContainer.addChild(item);
  }

  private addBox(content: number): Control {
    // The box's lower edge lies 12 below the ground line, since its own height is taken off again.
    const box = new Image().size(BOX, BOX).pos(0, GROUND.y + 12 - BOX);
    box.skin = boxSkin(content, false);
    return box;
  }

  private addMonster(content: number): Control {
    // The negative scale mirrors the card from left to right.
    const feet = new Sprite().pos(0, GROUND.y).scale(-1, 1);
    const card = new CardGeneralRender().standOn(feet, content < Cell.BOSS ? SCALE.guard : SCALE.boss);
    // The key joins copy type and content, so type 3 with content 12 looks up '3_12'. If there is
    // no such guard, the card's data source is undefined.
    const guard = model.fiveLinesDatas.get(`${model.passInfo?.copyType}_${content}`);
    card.dataSource = guard && SceneModel.install.monsterBaseVos.get(guard.monsterId);
    return feet;
  }
}
