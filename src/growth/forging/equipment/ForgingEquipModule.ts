import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { follow } from '../../../core/screens/follow';
import { Layers } from '../../../core/screens/Layers';
import { screen } from '../../../core/screens/screen';
import { showDot } from '../../../core/screens/show';
import { TabPages } from '../../../core/screens/TabPages';
import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { Handler } from '../../../engine/Handler';
import { GeneralModel } from '../../../heroes/GeneralModel';
import { equipmentUIUI } from '../../../layouts/equipmentUIUI';
import { Rqst12802, UNUSED, Wear } from '../../../protocol/forging';
import type { StruckGoods } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';
import { showCell } from '../showForge';
import { EquipBaseInfoMediator } from './EquipBaseInfoMediator';
import { EquipRuneInfoMediator } from './EquipRuneInfoMediator';
import { GEMS_COME_OUT, pickEquip } from './pickEquip';

declare module '../../../core/screens/UIEnum' {
  interface ScreenData {
    FORGE_EQUIPMENT: [heroId: string, slot: number];
  }
}

const model = ForgingModel.instance;
const heroes = GeneralModel.instance;

/** The piece in one of a hero's slots: what it gives, and the ways to take it off, exchange it or forge it. */
export class ForgingEquipModule extends screen(equipmentUIUI) {
  private _heroId = '';
  private _slot = 0;
  private readonly _pages: TabPages = new TabPages(
    this,
    this.view.tab_btn,
    [EquipBaseInfoMediator, EquipRuneInfoMediator],
    {
      into: this.view.spr_page,
      shown: () => this._draw(),
    },
  );

  constructor() {
    // Among the pages, so that the bag can open over it.
    super(Layers.uiContainer);
    this.onTap(this.view.btn_xx, this._askTakeOff);
    this.onTap(this.view.btn_gh, () => pickEquip(this._heroId, this._slot, this._piece?.id));
    this.onTap(this.view.btn_zz, this._forge);
  }

  override flushData(heroId: string, slot: number) {
    this.hide();
    this._heroId = heroId;
    this._slot = slot;
    this.show();
  }

  override show() {
    if (this._piece) super.show();
  }

  protected override subscribe() {
    // The forge opens on this piece, whichever way leads there.
    model.select(this._heroId, this._slot, this._piece?.id);
    for (const event of [EventEnum.EQUIP_STRENGTH, EventEnum.EQUIP_REFINE, EventEnum.EQUIP_INLAY])
      this.hear(event, this._draw);
    this.hear(EventEnum.EQUIP_DATA, (heroId) => heroId === this._heroId && this._draw());
  }

  private get _piece(): StruckGoods | undefined {
    return model.sortEquips(heroes.getGeneralByID(this._heroId))[this._slot];
  }

  private _draw() {
    const { view, _piece: piece } = this;
    const hero = heroes.getGeneralByID(this._heroId);
    if (!hero || !piece) return;
    if (!model.getEquipById(piece.id)) model.askEquips(hero.id);
    view.lb_name.color = showCell(view.spr_zb, piece).nameColor;
    view.lb_name.text = model.recordOf(piece.id).name;
    view.lb_bw.text = model.getPosName(this._slot);
    view.lb_wj.text = heroes.recordOf(hero).name;
    follow(view.btn_zz, () => showDot(view.btn_zz, model.checkEquipRed(piece)));
    this._pages.current?.flushData(piece.id, hero);
  }

  private _askTakeOff() {
    const info = model.getEquipById(this._piece?.id ?? '');
    if (!info) return;
    if (!model.gemsIn(info).length) this._takeOff(info.id, true);
    else TipManager.install.showTip(GEMS_COME_OUT, Handler.create(this, this._takeOff, [info.id]));
  }

  private _takeOff(id: string, takesGemsOut: boolean) {
    new Rqst12802(takesGemsOut ? Wear.TAKE_OFF_AND_GEMS : Wear.TAKE_OFF, id, UNUSED, UNUSED).send();
    this.hide();
  }

  private _forge() {
    this.hide();
    UIManager.show(UIEnum.FORGE);
  }
}
