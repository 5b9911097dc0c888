/*
 * Shows the formation and turns drags and taps into Rqst10901 requests. It doesn't change the
 * model itself: a move, a removal or a filling is only sent, and the lists are redrawn from
 * GeneralModel when an update event arrives. During a drag the hero's own card is hidden and one
 * shared card, _lifted, follows the finger. _dragData holds the carried hero from press to drag
 * end and so also tells whether a drag is running.
 */
import { EventEnum } from '../../core/EventEnum';
import { SPINE_X, SPINE_Y } from '../../core/effects/SpineBase';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import type { Touch } from '../../engine/controls/Control';
import { Drag } from '../../engine/input/Drag';
import { GoodsAddRender } from '../../items/cells/forms';
import { arrayUIUI } from '../../layouts/generalUI/arrayUIUI';
import { ASSIST_SLOTS, FormationChange, Rqst10901 } from '../../protocol/heroes';
import type { StruckGeneral, StruckGoods } from '../../protocol/records';
import { CardGeneralRender } from '../CardGeneralRender';
import { GeneralModel } from '../GeneralModel';
import { HeroPlace } from '../HeroPlace';
import { updateTipKarma } from '../heroDots';
import { pickHero } from './pickHero';

/** A carried hero is a little larger than on its disc, and its feet hang below the finger. */
const LIFTED = { scale: 0.7, feet: 100 };
/**
 * The id sent when a change names no hero.
 */
const NOBODY = '0';

const model = GeneralModel.instance;

class LineupPlace extends HeroPlace {
  draw(hero: StruckGeneral | undefined) {
    this.showHero(hero && model.recordOf(hero));
    this.img_add.visible = !hero;
  }
}

/** The formation: heroes are dragged between the slots of the lineup, and assists are chosen. */
export class GeneralPosModule extends screen(arrayUIUI) {
  override showBg = true;
  private readonly _lineup = rows<StruckGeneral | undefined>(this.view.list_wj, LineupPlace, (hero, index) =>
    this.onCheckHandler(hero, index + 1),
  );
  private readonly _assists = rows<StruckGoods | undefined>(
    this.view.list_xzwj,
    GoodsAddRender,
    (hero, index) => this.onKarmaSelectHandler(hero, ASSIST_SLOTS[index]),
  );
  private readonly _lifted = new CardGeneralRender().scale(LIFTED.scale);
  /**
   * Set on press and cleared at drag end; while it is set, no other hero can be lifted.
   */
  private _dragData: StruckGeneral | undefined;
  private _finger: Touch['finger'];

  constructor() {
    super();
    this._lifted.name = 'lifted';
    this._lifted.listen('dragend', this, this.onDragEndHandler);
    this.onTap(this.view.btn_yjxz, this.onKeyKarmaHandler);
  }

  private get _places() {
    return this._lineup.cells as readonly LineupPlace[];
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_INFO_UPDATE, this.update);
    this.hear(EventEnum.GENERAL_KARMA_UPDATE, this.update);
    this.update();
    // Each place passes its own number, counted from 1, ahead of the touch, so both handlers know
    // which slot they serve.
    for (const [index, place] of this._places.entries())
      place
        .listen('press', this, this.onDownHandler, [index + 1])
        .listen('release', this, this.onUpHandler, [index + 1]);
    for (const [index, cell] of this._assists.cells.entries()) cell.name = `assist${ASSIST_SLOTS[index]}`;
  }

  protected override unSubscribe() {
    // Closing the page may cut a drag short, so the clean-up is called directly as well; it also
    // runs when nobody is carried.
    Drag.stop(this._lifted);
    this.onDragEndHandler();
    for (const place of this._places) place.card.stopEeffect();
  }

  update() {
    this._lineup.array = [...model.baseInfo.values()];
    this._assists.array = ASSIST_SLOTS.map((pos) => model.assistAt(pos));
    showDot(this.view.btn_yjxz, updateTipKarma());
  }

  private onCheckHandler(hero: StruckGeneral | undefined, pos: number) {
    if (!hero) pickHero(pos);
  }

  private onKarmaSelectHandler(hero: StruckGoods | undefined, pos: number) {
    // A tap on a filled assist slot empties it, and a tap on an empty one opens the picker.
    if (hero) new Rqst10901(FormationChange.TAKE_OFF, pos, NOBODY).send();
    else pickHero(pos);
  }

  private onKeyKarmaHandler() {
    // Place 0 with no hero: the request is for the assists as a whole, not for one slot.
    new Rqst10901(FormationChange.FILL_ASSISTS, 0, NOBODY).send();
  }

  // ── Dragging

  private onDownHandler(pos: number, touch: Touch) {
    const hero = model.baseInfo.get(pos);
    // Empty slots can't be dragged, and a second finger can't take over while a hero is in the
    // air.
    if (!hero || this._dragData) return;
    this._dragData = hero;
    this._finger = touch.finger;
    this._places[pos - 1].card.visible = false;
    const { x, y } = this.view.fromStage(touch.x, touch.y);
    this._lifted.dataSource = hero;
    // Shifts the card by its scaled spine point, so that this point, not the corner, meets the
    // finger: a touch at (200, 300) puts it at (200, 400).
    this._lifted.pos(x - SPINE_X * LIFTED.scale, y + LIFTED.feet - SPINE_Y * LIFTED.scale);
    Drag.start(this.view.addChild(this._lifted));
  }

  /** The slot hears of the release before the drag ends, and of other fingers, which drop nobody. */
  private onUpHandler(pos: number, { finger }: Touch) {
    const hero = this._dragData;
    // Dropping a hero on its own slot sends nothing. One lifted from place 2 and released over
    // place 5 sends MOVE with 5 and the hero's id.
    if (hero && hero.pos !== pos && finger === this._finger)
      new Rqst10901(FormationChange.MOVE, pos, hero.id).send();
  }

  private onDragEndHandler() {
    this._dragData = undefined;
    this._lifted.destory();
    // Shows every card again, so there is no need to remember which one was hidden.
    for (const place of this._places) place.card.visible = true;
  }
}
