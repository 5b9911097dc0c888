import { checkDots } from '../account/player/dotChecks';
import { neighbours } from '../account/player/neighbours';
import { renewed } from '../account/player/renewed';
import { GuideStep, TaskPromptVo } from '../config/tasks';
import { Tables } from '../core/data/Tables';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { MessageManager } from '../core/MessageManager';
import { ClientSocket } from '../core/net/ClientSocket';
import { ONE_BUTTON } from '../core/prompts/AlertMediator';
import { TipManager } from '../core/prompts/TipManager';
import { type ScreenName, UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { GoodsModel } from '../items/GoodsModel';
import { HeroPurpose, Rqst10902, Rspd10902, Rspd10904, Rspd10910 } from '../protocol/heroes';
import type { StruckGeneral } from '../protocol/records';
import { GeneralModel } from './GeneralModel';
import { updateTip, updateTrainTip } from './heroDots';
import { heroNeighbours } from './heroNeighbours';
import { type Success, SuccessKind } from './Success';

declare module '../core/EventEnum' {
  interface EventArgs {
    /** Heroes have changed, or their slots in the lineup. */
    GENERAL_INFO_UPDATE: [];
    /** The assist slots have changed. */
    GENERAL_KARMA_UPDATE: [];
    GENERAL_TRAIN_JUMP: [hero: StruckGeneral, tab?: number];
  }
}

declare module '../core/screens/UIEnum' {
  interface ScreenData {
    /** What was achieved, and for whom. */
    UPGRADE_PANEL: [result: Success];
  }
}

const model = GeneralModel.instance;

/** Follows what the server tells of the heroes and their slots. */
export class GeneralProxy {
  static readonly install = renewed(new GeneralProxy());

  private _hasHeard = false;
  /** The hero whose new soul form is celebrated once its figures have arrived. */
  private _transformed = '';

  init() {
    this._hasHeard = false;
    ClientSocket.addRspd(Rspd10902, this, this.onRspd10902);
    ClientSocket.addRspd(Rspd10904, this, this.onRspd10904);
    ClientSocket.addRspd(Rspd10910, this, this.onRspd10910);
  }

  onRspd10902({ list, type }: Rspd10902) {
    const someoneLeft = list.some(({ id, pos }) => !pos && model.getGeneralByID(id));
    for (const hero of list) model.placeHero(hero);
    if (someoneLeft) checkDots(UIEnum.SOULEQUIP);
    if (list.length) this._present(list[0], type);
    MessageManager.event(EventEnum.GENERAL_INFO_UPDATE);
    this._hintAtBond();
    updateTip();
    updateTrainTip();
    if (!this._hasHeard) this._begin();
  }

  onRspd10904({ id }: Rspd10904) {
    this._transformed = id;
    if (UIManager.isShow(UIEnum.GENERAL_TRAIN)) new Rqst10902(id, HeroPurpose.TRAINING).send();
    else if (UIManager.isShow(UIEnum.GENERAL_INFO)) new Rqst10902(id, HeroPurpose.DETAILS).send();
  }

  onRspd10910({ change }: Rspd10910) {
    for (const assist of change) model.placeAssist(assist);
    MessageManager.event(EventEnum.GENERAL_KARMA_UPDATE);
    updateTip();
  }

  /** The first hero of a list is the one that it is about. News that nobody asked for leave a page as it is. */
  private _present(hero: StruckGeneral, purpose: number) {
    const mayShow = (name: ScreenName) => ClientSocket.isAwaited(Rspd10902) || UIManager.isShow(name);
    if (purpose === HeroPurpose.DETAILS && mayShow(UIEnum.GENERAL_INFO))
      UIManager.dispatch(UIEnum.GENERAL_INFO, EventEnum.GENERALPANEL_INFO_UPDATE, hero);
    else if (purpose === HeroPurpose.TRAINING && mayShow(UIEnum.GENERAL_TRAIN)) {
      model.curInfo = hero;
      UIManager.dispatch(UIEnum.GENERAL_TRAIN, EventEnum.GENERAL_TRAIN_JUMP, hero);
    } else if (model.curInfo?.id === hero.id) {
      model.curInfo = hero;
      MessageManager.event(EventEnum.GENERAL_TRAIN_UPDATE, hero);
    }
    if (this._transformed !== hero.id) return;
    this._transformed = '';
    if (ClientSocket.isAwaited(Rspd10904))
      UIManager.flushdata(UIEnum.UPGRADE_PANEL, [[SuccessKind.GROWTH, hero]]);
  }

  /** Tells a new player, once, that the hero who has just come in completes a bond. */
  private _hintAtBond() {
    const step = neighbours.guide?.guideVo;
    if (step?.id !== GuideStep.HINT || !step.content || step.isPopup) return;
    const friends = Tables.byId(TaskPromptVo).get(step.contentID)?.second.split(',').map(Number);
    if (!friends?.some((line) => model.isIntoByGoodsID(line))) return;
    step.isPopup = true;
    TipManager.showAlert(step.content, ONE_BUTTON);
  }

  /** The first list of heroes is the last thing that the start waits for. */
  private _begin() {
    this._hasHeard = true;
    GoodsModel.install.updateTipModule('all');
    if (!GameConfig.createRole) return;
    GameConfig.createRole = false;
    heroNeighbours.story?.startPlot();
  }
}
