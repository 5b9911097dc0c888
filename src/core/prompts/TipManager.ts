import { sharedTips } from '../../config/sharedTips';
import { TipVo } from '../../config/tips';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { traceOnce } from '../../engine/diagnostics/trace';
import { Stage } from '../../engine/Stage';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { Tables } from '../data/Tables';
import { EventEnum } from '../EventEnum';
import { UIEnum } from '../screens/UIEnum';
import { UIManager } from '../screens/UIManager';
import { goods } from '../values/goods';
import { MoneyEnum } from '../values/MoneyEnum';
import { MoneyUtil } from '../values/MoneyUtil';
import { StringUtils } from '../values/StringUtils';
import { AlertMediator, type AlertRequest } from './AlertMediator';
import { fillNotice } from './notice';
import type { Prompt } from './PromptItemRender';
import { PromptMediator } from './PromptMediator';

const ALERT = 1;
const TOAST = 2;

const DOT = 'publicUI/img_ts.png';

/** The currencies that are counted before a request; for the others the server alone decides. */
const counted: readonly number[] = [
  MoneyTypeEnum.COIN,
  MoneyTypeEnum.GOLD,
  MoneyTypeEnum.DIAMOND,
  MoneyTypeEnum.RANK,
  MoneyTypeEnum.INTEGRAL,
  MoneyTypeEnum.EQUIP,
  MoneyTypeEnum.GENERAL,
  MoneyTypeEnum.CORPS,
];

/** Tells the player something short: by alerts with buttons, by toasts that pass, and by red dots on buttons. */
export class TipManager {
  static readonly install = new TipManager();
  /** The dots that are shown, by the marker name that their owners gave them. */
  private static readonly _reddot = new Map<string, Image>();
  private _toasts: PromptMediator | undefined;

  static {
    // A channel may refuse the login before any screen stands.
    UIManager.register(UIEnum.ALERT, AlertMediator);
  }

  /** Makes the alert ahead of its first use: it must also open when the connection is gone. */
  static init() {
    UIManager.preload(UIEnum.ALERT);
  }

  /** Shows a tip of the tip table. Where it is an alert, `callBack` hears whether the player agreed. */
  showTip(id: number, callBack?: AlertRequest['callback'], ...args: unknown[]) {
    const tip = tipOf(id);
    if (!tip) return;
    const content = args.length ? StringUtils.replace(tip.content, ...args) : tip.content;
    if (tip.type === ALERT) TipManager.showAlert(content, tip.button, callBack, tip.time);
    if (tip.type === TOAST) this.showPrompt(content);
  }

  /** A toast: a text, a reward, or a line for each of several. */
  showPrompt(value: Prompt | readonly Prompt[] | undefined) {
    if (!value || (Array.isArray(value) && !value.length)) return;
    const shown = typeof value === 'string' ? value.replace('仙晶', '咒石').replace('元宝', '金币') : value;
    this._toasts ??= new PromptMediator();
    if (!this._toasts.parent) Stage.root.addChild(this._toasts);
    this._toasts.addTip(shown);
  }

  /** A notice of the server as a toast, whatever the tip's type. */
  showSystemTip(id: number, pars: string) {
    const tip = tipOf(id);
    if (tip) this.showPrompt(fillNotice(tip.content, pars));
  }

  /** Takes the toasts off the stage until the next one. */
  clearPrompt() {
    this._toasts?.removeSelf();
  }

  /** `flag`: `ONE_BUTTON` or `TWO_BUTTONS`. `time`: seconds until it closes by itself; 0 never. */
  static showAlert(content: string, flag: number, callback?: AlertRequest['callback'], time = 0) {
    UIManager.dispatch(UIEnum.ALERT, EventEnum.ALERT_SHOW, { content, flag, callback, time });
  }

  /** Whether the bag holds this many of an item, or of a hero's fragments; if not, the player is told. */
  static checkGoods(goodsid: number, count: number, showTip = true, debris = false): boolean {
    const enough = goods.count(goodsid, debris) >= count;
    if (!enough && showTip)
      TipManager.install.showTip(sharedTips.SHORT_OF, undefined, goods.name(GoodsTypeEnum.ITEM, goodsid));
    return enough;
  }

  /** The same, but the player is shown where the item comes from. */
  static checkGoodShowPanel(goodsid: number, count: number, showTip = true, debris = false): boolean {
    const enough = goods.count(goodsid, debris) >= count;
    if (!enough && showTip) goods.showPath(goodsid);
    return enough;
  }

  static checkMoney(count: number, type: number, showTip = true): boolean {
    const enough = !counted.includes(type) || MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(type)) >= count;
    if (!enough && showTip)
      TipManager.install.showTip(sharedTips.SHORT_OF, undefined, MoneyUtil.moneyName(type));
    return enough;
  }

  /** Fills the placeholders of a text in order, whatever their numbers. */
  static getInfo(str: string, ...args: unknown[]): string {
    return args.reduce<string>((text, arg) => text.replace(/\{\d+\}/, () => String(arg)), str);
  }

  /** Puts a red dot on a button of the bars; screens use `showDot`. A marker name has one dot in the whole game. */
  static addReddot(container: Control, name: string, ox = 55, oy = -5) {
    if (TipManager.hasReddit(name)) return;
    const dot = new Image();
    dot.name = name;
    dot.skin = DOT;
    TipManager._reddot.set(name, container.addChild(dot.pos(ox, oy)));
  }

  static removeReddot(name: string) {
    TipManager._reddot.get(name)?.destroy();
    TipManager._reddot.delete(name);
  }

  static reddot(container: Control, name: string, state: unknown, ox = 58, oy = -5) {
    if (state) TipManager.addReddot(container, name, ox, oy);
    else TipManager.removeReddot(name);
  }

  static hasReddit(name: string): boolean {
    return TipManager._reddot.get(name)?.destroyed === false;
  }
}

function tipOf(id: number): TipVo | undefined {
  const tip = Tables.byId(TipVo).get(id);
  if (!tip) traceOnce(`No tip ${id}`);
  return tip;
}
