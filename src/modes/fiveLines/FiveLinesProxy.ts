import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { timer } from '../../engine/time/time';
import type { PacketBase } from '../../formats/PacketBase';
import {
  BoardWish,
  ChooserWish,
  Rqst13900,
  Rqst13901,
  Rqst13902,
  Rqst13903,
  Rspd13900,
  Rspd13901,
  Rspd13902,
  Rspd13903,
} from '../../protocol/fiveLines';
import { MapTypeEnum } from '../../protocol/scene';
import { SceneModel } from '../../world/SceneModel';
import { FiveLinesModel } from './FiveLinesModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** A cell's walk begins: the first of a new roll, or a further one. */
    FIVELINES_STEP: [isRoll: boolean];
    FIVELINES_SCROLL: [duration: number];
    FIVELINES_AUTO_END: [isAuto: false];
  }
}

const DOT_TAB = 3;
/** The face of the roll that is shown again on the way to a pending cell. */
const REPLAYED_FACE = 5;
/** Milliseconds that the board waits for an answer, or for its fight to begin. */
const PATIENCE = 15_000;

const model = FiveLinesModel.instance;

/** Sends rolls and claims, one at a time, and keeps what the server says of the realms. */
export class FiveLinesProxy extends ProxyBase {
  static readonly instance = new FiveLinesProxy();

  init() {
    ClientSocket.addRspd(Rspd13900, this, this.onRspd13900);
    ClientSocket.addRspd(Rspd13901, this, this.onRspd13901);
    ClientSocket.addRspd(Rspd13902, this, this.onRspd13902);
    ClientSocket.addRspd(Rspd13903, this, this.onRspd13903);
    this.addNotification(EventEnum.TURN_ENDED, this._turnEnded);
  }

  askBoard() {
    new Rqst13900(BoardWish.ASK).send();
  }

  askChooser() {
    new Rqst13903(ChooserWish.ASK).send();
  }

  roll(type: number) {
    this._await('answer', new Rqst13901(type));
  }

  /** Fights the guard or the boss of a cell. */
  challenge(cell: number) {
    if (model.passInfo) model.passInfo.isPass = 0;
    this._await('fight', new Rqst13902(cell));
  }

  onRspd13900(board: Rspd13900) {
    // No realm is under way: the chooser says what is left of today.
    if (!board.list.length) return this.askChooser();
    if (!board.isPass) board.step = REPLAYED_FACE;
    model.rest();
    model.passInfo = board;
    this.sendNotification(EventEnum.FIVELINES_INFO);
    this.askChooser();
  }

  onRspd13901({ step, num, result_num }: Rspd13901) {
    if (!model.passInfo) return;
    if (!result_num) return this._catchUp();
    model.awaits = undefined;
    model.addSteps(result_num);
    assign(model.passInfo, { step, num });
    this.sendNotification(EventEnum.FIVELINES_STEP, true);
  }

  onRspd13902({ rewards, pass, step }: Rspd13902) {
    if (!model.passInfo) return;
    model.passInfo.isPass = step < model.fiveLinesConfigVo.step_max ? 1 : pass;
    TipManager.install.showPrompt(rewards);
    // The boss's answer may come only when his fight has been seen.
    if (model.isFinished && !model.isRunning) this.sendNotification(EventEnum.FIVELINES_STEP_OVER);
  }

  onRspd13903(state: Rspd13903) {
    model.mapInfo = state;
    UserModel.instance.updateReddotStatus(UIEnum.FIVELINES, DOT_TAB, Number(state.count + state.type > 0));
    this.sendNotification(EventEnum.FIVELINES_MAP_INFO);
  }

  private _await(what: 'answer' | 'fight', request: PacketBase) {
    model.isRunning = true;
    model.awaits = what;
    timer.once(PATIENCE, this, this._giveUp);
    request.send();
  }

  private _turnEnded(request: number, answered: boolean) {
    const isOwn = request === Rqst13901.id || request === Rqst13902.id;
    if (isOwn && !answered) this._giveUp();
  }

  /** What the board waits for won't come, unless it is a fight that has begun. */
  private _giveUp() {
    const isFighting = SceneModel.install.map?.type === MapTypeEnum.BATTLE;
    if (model.awaits && !isFighting) this._catchUp();
  }

  /** Frees the board and asks where the player really stands. */
  private _catchUp() {
    model.rest();
    this.sendNotification(EventEnum.FIVELINES_AUTO_END, false);
    this.askBoard();
  }
}
