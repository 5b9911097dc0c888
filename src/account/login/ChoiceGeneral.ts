import { GeneralBaseVo } from '../../config/heroes';
import { GameConfigVo } from '../../config/player';
import { LoaderManager } from '../../core/data/LoaderManager';
import { LoginFont } from '../../core/data/LoginFont';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { SpineEffect } from '../../core/effects/SpineEffect';
import { GameConfig } from '../../core/GameConfig';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { build } from '../../engine/build';
import type { Box } from '../../engine/controls/Box';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { FadeOut } from '../../engine/FadeOut';
import { Handler } from '../../engine/Handler';
import { Stage } from '../../engine/Stage';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { time } from '../../engine/time/time';
import { choiceUIUI } from '../../layouts/choiceUIUI';
import { Rqst10001, Rspd10001 } from '../../protocol/role';
import { ScenePage } from './ScenePage';

/** The cards in the order in which they turn, by hero number. */
const circle = [2, 1, 3];

const FRONT = 2;
const BEHIND = 0.8;
const CARD_WIDTH = 306;

const ROOM = 640;

/** The landscape appears at once, the heroes come up from below it. */
const DAWN = 160;
const SLIDE = 2000;
const TURN = 500;
/** Taps on cards that follow faster are ignored. */
const GUARD = 600;

/** The holders stand lower than the layout has them, so that the figures' feet meet their name plates. */
const HOLDER_DOWN = 90;

const CREATED = 1;

const failures: Record<number, string> = {
  0: LoginFont.creatfail1,
  2: LoginFont.creatfail2,
  3: LoginFont.creatfail3,
  4: LoginFont.creatfail4,
  5: LoginFont.creatfail5,
  6: LoginFont.creatfail6,
};

/** Effects of the opening fight, fetched while the role is made. */
const effects = [21110, 28110, 22220, 22320, 22420];

/** Begins while the player chooses; what is there or on its way isn't asked for again. */
const fetchEffects = () =>
  LoaderManager.load(effects.map((effect) => ({ url: `${GameConfig.magicPath}${effect}.atlas` })));

/** Three heroes on a carousel; the one in front joins the new role. */
export class ChoiceGeneral extends ScenePage {
  private readonly _view = build(choiceUIUI);
  private readonly _boxes: Record<number, Box> = {
    1: this._view.box_2,
    2: this._view.box_1,
    3: this._view.box_3,
  };
  /** Where the cards stand: behind on the left, behind on the right, in front. */
  private readonly _places = [this._view.box_1, this._view.box_2, this._view.box_3].map(({ x, y }) => ({
    x,
    y,
  }));
  private _selectIndex = 1 + Math.floor(Math.random() * 3);
  private _isMoving = false;
  private _moved = 0;
  private _lastTap = Number.NEGATIVE_INFINITY;

  constructor() {
    super(ROOM);
    this._view.btn_jryx.listen('tap', this, this.enterHandler);
    const { spr_general1, spr_general2, spr_general3, lb_name1, lb_name2, lb_name3 } = this._view;
    const { img_sx1, img_sx2, img_sx3, box_x1, box_x2, box_x3 } = this._view;
    drawHero(1, spr_general2, lb_name2, img_sx2, box_x2);
    drawHero(2, spr_general1, lb_name1, img_sx1, box_x1);
    drawHero(3, spr_general3, lb_name3, img_sx3, box_x3);
    for (const number of circle) this._boxes[number].listen('tap', this, this.onChoiceHandler, [number]);
    this._arrange((box, place, scale) => box.pos(place.x, place.y).scale(scale));
    ClientSocket.addRspd(Rspd10001, this, this.creatCallBack);
  }

  override getView() {
    return this._view;
  }

  override show() {
    super.show();
    for (const number of circle) this._boxes[number].resting = false;
    this._stopSlide();
    this._isMoving = true;
    const { box_all } = this._view;
    const below = Stage.height / this._view.scaleY;
    const done = Handler.create(this, this.onCompleteHandler);
    Tween.from(this._view, { alpha: 0 }, DAWN);
    Tween.from(box_all, { y: below }, SLIDE, ease.elasticOut, done);
    fetchEffects();
  }

  onCompleteHandler() {
    this._isMoving = false;
  }

  private _stopSlide() {
    Tween.clearAll(this._view);
    Tween.clearAll(this._view.box_all);
    this._view.alpha = 1;
    this._view.box_all.y = 0;
  }

  /** A card behind comes to the front. */
  onChoiceHandler(number: number) {
    const now = time.now();
    if (now - this._lastTap < GUARD) return;
    this._lastTap = now;
    if (this._isMoving || number === this._selectIndex) return;
    const box = this._boxes[number];
    const { box_all } = this._view;
    box_all.setChildIndex(box, box_all.numChildren - 1);
    this._selectIndex = number;
    this._isMoving = true;
    this._moved = 0;
    this._arrange((one, { x, y }, scale) => {
      const done = Handler.create(this, this.onCardCompleteHandler);
      Tween.to(one, { x, y, scaleX: scale, scaleY: scale }, TURN, ease.linear, done);
    });
  }

  onCardCompleteHandler() {
    this._moved++;
    if (this._moved === circle.length) this._isMoving = false;
  }

  /** Tells each card its place: the chosen one in front, the next two in the circle behind, from the left. */
  private _arrange(put: (box: Box, place: { x: number; y: number }, scale: number) => void) {
    const chosen = circle.indexOf(this._selectIndex);
    for (const [step, place] of [FRONT, 0, 1].entries()) {
      const number = circle[(chosen + step) % circle.length];
      const scale = place === FRONT ? 1 : BEHIND;
      const { x, y } = this._places[place];
      // A smaller card keeps to the middle of its place.
      put(this._boxes[number], { x: x + (CARD_WIDTH * (1 - scale)) / 2, y }, scale);
    }
  }

  enterHandler() {
    const { roleSex = 1, roleName = '' } = GameConfig;
    // Until the answer, the hero who joins stays in front.
    for (const number of circle) this._boxes[number].resting = number !== this._selectIndex;
    new Rqst10001(roleSex, roleName, this._selectIndex).send();
    GameConfig.createRole = true;
    fetchEffects();
  }

  creatCallBack({ code, id }: Rspd10001) {
    TraceUtils.log('创角返回：', code);
    if (code === CREATED) {
      GameConfig.roleID = String(id);
      PlatformEnum.createRole();
      UIManager.destory(UIEnum.CHOICE_GENERAL);
      UIManager.destory(UIEnum.CREATE_ROLE);
      MessageManager.event(EventEnum.CREATER_COMPLETE);
      return;
    }
    const text = failures[code] ?? LoginFont.creatfail1;
    TipManager.showAlert(text, ONE_BUTTON);
    this.hide();
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(9, '创角失败', text);
  }

  override hide() {
    this._stopSlide();
    super.hide();
  }

  override destory() {
    super.destory();
    for (const box of Object.values(this._boxes)) Tween.clearAll(box);
    FadeOut.destroy(this._view);
    ClientSocket.remvoeRspd(Rspd10001);
    LoaderManager.clearRes(`${GameConfig.uiPath}${this.name}.atlas`);
  }
}

/** Puts the hero of this number, as the tables have them, on their card. */
function drawHero(number: number, feet: Control, name: Label, faction: Image, stars: Box) {
  const hero = Tables.byId(GeneralBaseVo).get(Number(Tables.one(GameConfigVo).generals[number - 1]));
  if (!hero) return;
  feet.y += HOLDER_DOWN;
  new SpineEffect(feet).load(hero.spine);
  name.text = hero.name;
  faction.skin = `choiceUI/faction${hero.faction}.png`;
  for (const [index, star] of stars.children.entries())
    (star as Image).skin = `choiceUI/xx${index < hero.star ? 1 : 2}.png`;
}
