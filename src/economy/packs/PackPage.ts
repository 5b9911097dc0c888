/** The pages of the charge packs. Each follows one pack: its button buys it, then claims it, and then the page closes. */
import { EventEnum } from '../../core/EventEnum';
import { Screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { goods } from '../../core/values/goods';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { GoodsBagRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { GoodsTool } from '../../items/GoodsTool';
import {
  finalchargeUI,
  firstchargeUI,
  secondchargeUI,
  sixchargeUI,
  zerochargeUI,
} from '../../layouts/modules/giftpackageUI/giftpackageUIUI';
import { PackState, PackType, type Rspd14300 } from '../../protocol/packs';
import { GoodsTypeEnum } from '../../protocol/things';
import { openTopUps } from '../vip/openTopUps';
import { Purchase } from '../vip/Purchase';
import { yuan } from '../vip/yuan';
import { FirstChargeModel } from './FirstChargeModel';
import { FirstChargeProxy } from './FirstChargeProxy';

const model = FirstChargeModel.instance;

const MOST_REWARDS = 4;

const rewardsOf = (type: number) =>
  GoodsTool.getRewardByString(model.rechargeReward.get(type)?.rewards ?? '');

abstract class PackPage extends Screen<LayoutOf<typeof firstchargeUI>> {
  protected override motion = 'panel' as const;
  /** Unknown until the server has answered, and until then nothing is paid for. */
  private _state: number | undefined;
  private readonly _purchase = new Purchase(this.view, () => this._ask());

  constructor(
    view: LayoutOf<typeof firstchargeUI>,
    container: Control,
    protected pack: number,
  ) {
    super(view, container);
  }

  protected override subscribe() {
    this._state = undefined;
    this.hear(EventEnum.FIRST_RECHARGE, this._heard);
    this.onTap(this.view.btn_cz, this._act);
    const rewards = rewardsOf(this.pack).slice(0, MOST_REWARDS);
    showGoods(this.view.list_icon, rewards, { form: GoodsBagRender, align: 'center', gap: 48 });
    this._drawButton(model.info[this.pack]);
    this.keepAsking(this._ask);
  }

  private _ask() {
    FirstChargeProxy.instance.ask(this.pack);
  }

  private _heard({ type, code }: Rspd14300) {
    if (type !== this.pack) return;
    this._state = code;
    this._drawButton(code);
    this._purchase.answered(code === PackState.UNPAID ? this._product : undefined);
    // One edition begins with a dot on a pack that isn't paid for, until it has been looked at.
    FirstChargeProxy.instance.markDue(type);
    if (code === PackState.CLAIMED) this.hide();
  }

  private _drawButton(state: number) {
    const price = this._isForAnyTopUp ? '立即首充' : yuan(model.rechargeReward.get(this.pack)?.pay ?? 0);
    this.view.btn_cz.label = [price, '领取奖励', '已领取奖励'][state];
    this.view.btn_cz.disabled = state === PackState.CLAIMED;
    showDot(this.view.btn_cz, state === PackState.READY);
  }

  private get _product(): number {
    return model.rechargeReward.get(this.pack)?.payid ?? 0;
  }

  private get _isForAnyTopUp(): boolean {
    return this.pack === PackType.FIRST;
  }

  private _act() {
    // A pack that was ready before stays so until it is claimed: the button says it already.
    if (model.info[this.pack] === PackState.READY) FirstChargeProxy.instance.claim(this.pack);
    else if (this._isForAnyTopUp) {
      openTopUps();
      this.hide();
    } else if (this._state === PackState.UNPAID) this._purchase.begin(this._product);
  }
}

export class FirstChargeMediator extends PackPage {
  constructor(container: Control) {
    super(
      build(model.firstPack === PackType.FIRST ? firstchargeUI : sixchargeUI),
      container,
      model.firstPack,
    );
  }
}

export class SecondChargeMediator extends PackPage {
  constructor(container: Control) {
    super(build(secondchargeUI), container, PackType.SECOND);
  }
}

/** Two packs, one after the other. */
export class SuperPackageMediator extends PackPage {
  constructor(container: Control) {
    super(build(finalchargeUI), container, PackType.SUPER);
  }

  protected override subscribe() {
    this.pack = model.isClaimed(PackType.SUPER) ? PackType.SUPER_2 : PackType.SUPER;
    super.subscribe();
  }
}

export class ZeroChargeMediator extends PackPage {
  constructor(container: Control) {
    const view = build(zerochargeUI);
    super(view, container, PackType.STARTER);
    const hero = rewardsOf(this.pack).find(({ type }) => type === GoodsTypeEnum.GENERAL);
    view.lb_d5.text = hero ? goods.name(hero.type, hero.id) : '';
  }
}
