import { GeneralBaseVo } from '../config/heroes';
import { MonsterBaseVo } from '../config/world';
import { Tables } from '../core/data/Tables';
import { ShowSpineBase } from '../core/effects/ShowSpineBase';
import { SPINE_X, SPINE_Y } from '../core/effects/SpineBase';
import { SpineEffect } from '../core/effects/SpineEffect';
import { SpineEnum } from '../core/effects/SpineEnum';
import { Box } from '../engine/controls/Box';
import type { Control } from '../engine/controls/Control';

/** A hero, its bag entry, a fighter, a record of a hero or a monster, or anything with a figure of its own. */
export type CardSource =
  { goods_id: number } | { mod_id: number; type: number } | { id: number } | { spine: number };

export type CardRecord = GeneralBaseVo | MonsterBaseVo;

const MONSTER = 2;

/** A figure without a frame, its feet at `SPINE_X`, `SPINE_Y`. Names and stars are drawn by the screen around it. */
abstract class Card extends Box {
  private _source: CardSource | undefined;
  private _data: CardRecord | undefined;

  /** Puts the card into a holder with its feet on the holder's corner. */
  standOn(holder: Control, scale = 1): this {
    return holder.addChild(this.scale(scale).pos(-SPINE_X * scale, -SPINE_Y * scale));
  }

  override get dataSource(): CardSource | undefined {
    return this._source;
  }

  /** Turns a mirrored card back: who mirrors one does so afterwards. */
  override set dataSource(source: CardSource | undefined) {
    this._source = source;
    this._data = source && recordOf(source);
    if (source) this.scaleX = Math.abs(this.scaleX);
    this.drawFigure(this._data?.spine);
  }

  get data(): CardRecord | undefined {
    return this._data;
  }

  protected abstract drawFigure(spine: number | undefined): void;
}

/** A hero or a monster that stands idle until it is told otherwise. Its skeleton is borrowed from the pool. */
export class CardGeneralRender extends Card {
  private _holder: SpineEffect | undefined;
  private _spine = 0;
  private _action = '';

  changePlay(...[action, ...how]: Parameters<SpineEffect['changePlayByName']>) {
    if (!this._holder) return;
    this._action = action;
    this._holder.changePlayByName(action, ...how);
  }

  /** Milliseconds of the animation that plays now. */
  getPlayTime(): number {
    return this._holder?.getPlayTime() ?? 0;
  }

  /** Whether the figure's files have come, so that it is seen. */
  get hasArrived(): boolean {
    return this._holder?.target?.atlasComplete ?? false;
  }

  /** Gives the skeleton back: for a screen that hides. */
  stopEeffect() {
    this._holder?.recovery();
    this._holder = undefined;
    this._spine = 0;
    this._action = '';
  }

  destory() {
    this.removeSelf();
    this.stopEeffect();
  }

  override destroy() {
    this.stopEeffect();
    super.destroy();
  }

  /** Screens hand over the same hero with every redraw: the figure goes on untouched. */
  protected override drawFigure(spine: number | undefined) {
    if (!spine) return this.stopEeffect();
    if (spine === this._spine && this._action === SpineEnum.WAIT) return;
    this._spine = spine;
    this._action = SpineEnum.WAIT;
    this._holder ??= new SpineEffect(this);
    this._holder.load(spine);
  }
}

/** A card with a skeleton of its own, which begins anew with every hero and stays when there is none. */
export class ShowCardGeneralRender extends Card {
  private _figure: ShowSpineBase | undefined;

  destory() {
    this.removeSelf();
  }

  protected override drawFigure(spine: number | undefined) {
    if (!spine) return;
    this._figure ??= this.addChild(new ShowSpineBase());
    this._figure.loadAction(spine);
  }
}

function recordOf(source: CardSource): CardRecord | undefined {
  const { goods_id, mod_id, type, id } = source as Partial<
    Record<'goods_id' | 'mod_id' | 'type' | 'id', number>
  >;
  const hero = (key: number) => Tables.byId(GeneralBaseVo).get(key);
  const monster = (key: number) => Tables.byId(MonsterBaseVo).get(key);
  if (goods_id) return hero(goods_id);
  if (mod_id) return type === MONSTER ? monster(mod_id) : hero(mod_id);
  if (id) return hero(id) ?? monster(id);
  return 'spine' in source ? (source as CardRecord) : undefined;
}
