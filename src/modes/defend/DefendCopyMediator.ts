import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import type { Image } from '../../engine/controls/Image';
import { showGoods } from '../../items/cells/strip';
import { backdropSkin, defendcopyUIUI, nameSkin } from '../../layouts/copyUI/defendUI/defendUIUI';
import { ALL_BROKEN, DefendDeed, PASSES, Rqst12401 } from '../../protocol/defend';
import { DefendModel } from './DefendModel';
import { DefendProxy } from './DefendProxy';

const model = DefendModel.instance;

/** The road through the five passes of the player's own city. */
export class DefendCopyMediator extends screen(defendcopyUIUI) {
  private readonly _proxy = DefendProxy.instance;
  private _state: number | undefined;
  /** A fight was begun in this showing: the last pass then leads back to the city. */
  private _isFightPending = false;

  constructor() {
    super();
    this.onTap(this.view.btn_cm, this._fight);
    this.onTap(this.view.btn_yjcm, this._sweep);
    showGoods(this.view.spr_item, [model.donation]);
  }

  protected override subscribe() {
    this.hear(EventEnum.DEFEND_INFO, this._draw);
    this.restDuring([Rqst12401], [this.view.btn_cm, this.view.btn_yjcm]);
    this._isFightPending = false;
    this.keepAsking(() => this._proxy.askState());
  }

  private _draw(state: number) {
    const { view } = this;
    const city = model.ownCity;
    if (!city) return;
    this._state = state;
    const broken = state === ALL_BROKEN ? PASSES : Math.min(PASSES, state - 1);
    view.img_name.skin = nameSkin(city.id);
    view.getChildByName<Image>('img_scene')!.skin = backdropSkin(city.id);
    view.btn_cm.gray = view.btn_yjcm.gray = state === ALL_BROKEN;
    view.lb_times.text = `今日剩余${PASSES - broken}道`;
    for (const pass of [1, 2, 3, 4, 5] as const) {
      view[`lb_name${pass}`].text = city.pass_name[pass - 1];
      view[`img_broken${pass}`].visible = pass <= broken;
      view[`img_fight${pass}`].visible = pass === state;
      if (pass !== PASSES) view[`img_${pass}`].visible = pass < state;
    }
    if (state === ALL_BROKEN && this._isFightPending) this.hide();
  }

  private _fight() {
    if (!model.ownCity) return;
    new Rqst12401(DefendDeed.FIGHT).send();
    if (this._state === ALL_BROKEN) return;
    this._isFightPending = true;
    this._proxy.askState();
  }

  private _sweep() {
    new Rqst12401(DefendDeed.SWEEP).send();
  }
}
