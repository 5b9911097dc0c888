import { CityModel } from '../../account/player/CityModel';
import { Building } from '../../config/city';
import type { FiveLinesInfoVo } from '../../config/fiveLines';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { ClientSocket } from '../../core/net/ClientSocket';
import { askFirst } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { VipModel } from '../../economy/vip/VipModel';
import { Handler } from '../../engine/Handler';
import { showGoods } from '../../items/cells/strip';
import { choosecopyUI, realmRowUI } from '../../layouts/copyUI/fivelinesUI/choosecopyUI';
import { ChooserWish, Rqst13900, Rqst13903, Rspd13900 } from '../../protocol/fiveLines';
import { MoneyTypeEnum } from '../../protocol/things';
import { FiveLinesModel } from './FiveLinesModel';
import { FiveLinesProxy } from './FiveLinesProxy';

const texts = { START: 245, AGAIN: 246 };
const tips = { OTHER_REALM: 155, BUY: 156, MORE_VIP: 165 };
/** Where the mark of the realm under way stands in its row. */
const UNDER_WAY = [548, 66] as const;

const model = FiveLinesModel.instance;
const proxy = FiveLinesProxy.instance;

const RealmRow = rowOf(realmRowUI, (row, realm: FiveLinesInfoVo) => {
  const { count = 0, type = 0 } = model.mapInfo ?? {};
  const isOpen = !!model.mapInfo && !model.isLocked(realm);
  row.btn_xz.skin = `fivelinesUI/img_${realm.id}.png`;
  row.btn_xz.gray = !isOpen;
  row.lb_sm.text = realm.detail;
  row.lb_lock.text = model.isLocked(realm) ? `建筑${realm.city_open}级开启` : '';
  Effect.toggleEffect('zhandou', row, type === realm.id, ...UNDER_WAY);
  showDot(row, isOpen && (count > 0 || type === realm.id || type > model.fiveLinesInfos.length));
});

/** The five realms: one is chosen and entered, and its board lies over this page until it is finished. */
export class FiveLinesModule extends screen(choosecopyUI) {
  private readonly _realms = rows(this.view.list_xz, RealmRow);

  constructor() {
    super();
    this.showBg = true;
    this._realms.selectEnable = true;
    this._realms.selectHandler = Handler.create(this, this._preview);
    this._realms.array = [...model.fiveLinesInfos];
    this.onTap(this.view.btn_ks, this._start);
  }

  protected override subscribe() {
    this.hear(EventEnum.FIVELINES_MAP_INFO, this._refresh);
    this.restDuring([Rqst13900, Rqst13903], [this.view.btn_ks]);
    this.hear(EventEnum.FIVELINES_INFO, this._openBoard);
    this.hear(EventEnum.FIVELINES_STEP_OVER, this._walkEnded);
    this.hear(EventEnum.CITY_INFO_UPDATE, () => this._realms.refresh());
    this.keepAsking(() => proxy.askChooser());
  }

  override hide() {
    UIManager.hide(UIEnum.FIVELINES_COPY);
    this._realms.selectedIndex = 0;
    super.hide();
  }

  private _refresh() {
    const { count, type } = model.mapInfo!;
    this.view.lb_num.text = count;
    this.view.btn_ks.label = LanguageManager.getLang(count || type ? texts.START : texts.AGAIN);
    // Between two realms the player's choice stands.
    const running = this._realms.array.findIndex(({ id }) => id === type);
    if (running >= 0 || this._realms.selectedIndex < 0) this._realms.selectedIndex = Math.max(0, running);
    this._realms.refresh();
    // The realm may have been reset, or have ended with the day.
    if (!type && !model.isRunning) UIManager.hide(UIEnum.FIVELINES_COPY);
  }

  private _preview() {
    showGoods(this.view.list_item, this._realms.selectedItem?.getReward() ?? [], { align: 'center' });
  }

  private _start() {
    const realm = this._realms.selectedItem;
    if (!model.mapInfo || !realm) return;
    const { count, type, buyCount } = model.mapInfo;
    const tip = TipManager.install;
    if (model.isLocked(realm)) CityModel.install.tellMissing(Building.FIVELINES, realm.city_open);
    else if (type && type !== realm.id) tip.showTip(tips.OTHER_REALM);
    else if (count || type) new Rqst13900(realm.id).send();
    else if ((VipModel.instance.cur?.chase_god ?? 0) > buyCount)
      askFirst(tips.BUY, () => this._buy(), model.fiveLinesConfigVo.reset_cost);
    else askFirst(tips.MORE_VIP, () => UIManager.show(UIEnum.VIP));
  }

  private _buy() {
    if (TipManager.checkMoney(model.fiveLinesConfigVo.reset_cost, MoneyTypeEnum.GOLD))
      new Rqst13903(ChooserWish.BUY).send();
  }

  private _openBoard() {
    if (ClientSocket.isAwaited(Rspd13900)) UIManager.show(UIEnum.FIVELINES_COPY);
    this._realms.refresh();
  }

  private _walkEnded() {
    if (!model.isFinished) return;
    UIManager.hide(UIEnum.FIVELINES_COPY);
    proxy.askChooser();
  }
}
