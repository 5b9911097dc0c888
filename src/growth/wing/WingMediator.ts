/*
 * Shows how the wing grows star by star, by filling the hooks of the shared level page with wing
 * records and wing requests. On subscribing it registers its handlers and then asks for the state.
 * The reply goes to `WingProxy`, which stores it in `WingsModel` and then raises an event, so the
 * handlers here read the model instead of an argument.
 */
import { neighbours } from '../../account/player/neighbours';
import { looks, UserModel } from '../../account/player/UserModel';
import { WingsVo } from '../../config/wing';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { wingUIUI } from '../../layouts/modules/wingUI';
import { Rqst11300, Rqst11301, Rqst11304 } from '../../protocol/wing';
import { starList } from '../companions/cells';
import { LevelPage } from '../companions/LevelPage';
import { WingsModel } from './WingsModel';

const AT_THE_TOP = 79;
const RANK = 125;

const model = WingsModel.instance;

/** The wing's stars, and the look of every rank. */
export class WingMediator extends LevelPage<WingsVo, LayoutOf<typeof wingUIUI>> {
  /**
   * Field initialisers run after `super` has returned, which is why `this.view` can be read here.
   */
  private readonly _lightStars = starList(this.view.list_xx);

  constructor(container: Control) {
    const view = build(wingUIUI);
    // Each rank is offered once, by its record with star 1; the records of the other stars add no
    // look.
    super(view, container, {
      looks: Tables.all(WingsVo).filter(({ star }) => star === 1),
      icons: 'wings',
      wearButton: view.btn_pd,
      itemId: model.wingConfigVo.wings_item_id,
      atTheTop: AT_THE_TOP,
      unit: RANK,
    });
  }

  protected override subscribe() {
    super.subscribe();
    this.hear(EventEnum.WING_MESSAGE, this.updatewing);
    this.hear(EventEnum.WING_UPGRADE, this.wingUpgrade);
    this.hear(EventEnum.WING_APPAREL, this.drawLook);
    // Sent last, so that the handlers above are in place when the reply comes.
    new Rqst11300().send();
  }

  protected lookId({ rank }: WingsVo) {
    return rank;
  }

  protected next(record: WingsVo) {
    return model.getNextVo(record);
  }

  protected isWorn(look: WingsVo) {
    // Skins are compared, not ranks: what the player's figure wears is first turned into a skin
    // id, with 0 standing in while there is no figure.
    const worn = neighbours.world?.my?.struck.wing_stage ?? 0;
    return look.res_id === UserModel.instance.getUserSkin(worn, looks.WING, 0);
  }

  protected choose(look: WingsVo) {
    MessageManager.event(EventEnum.WING_CHOOSE, look);
  }

  /**
   * Nothing changes here yet: the reply stores the look and raises `WING_APPAREL`, which leads to
   * `drawLook`.
   */
  protected wear(lookId: number) {
    new Rqst11304(lookId).send();
  }

  protected feed(autoBuy: number, kind: number) {
    new Rqst11301(autoBuy, kind).send();
  }

  private updatewing() {
    // `WingProxy` sets `wingsInfo` before it raises this event, and the `!` relies on that order.
    this._lightStars(model.wingsInfo!.wing_star);
    this.stand(model.getCurrentVo(), model.wingsInfo!.wing_exp);
  }

  private wingUpgrade() {
    // An upgrade is passed on only when a state was there to merge it into. It goes to `grow`,
    // while a full state goes to `stand`.
    this._lightStars(model.wingsInfo!.wing_star);
    this.grow(model.getCurrentVo(), model.wingsInfo!.wing_exp);
  }
}
