import { SoundManager } from '../core/effects/SoundManager';
import { GameConfig } from '../core/GameConfig';
import { Skeleton } from '../engine/animation/Skeleton';
import type { Control } from '../engine/controls/Control';
import { Image } from '../engine/controls/Image';
import { Sprite } from '../engine/controls/Sprite';
import { ease } from '../engine/time/ease';
import { Tween } from '../engine/time/Tween';
import { isLeft } from '../protocol/battle';
import type { Fighter } from './BattleModel';
import { generals } from './field';
import { BattleGeneralAvator } from './figures/BattleGeneralAvator';
import type { Herald } from './Playback';

export const BAND = `${GameConfig.otherPath}action_b.sk`;
export const skillNamePath = (skill: number) => `${GameConfig.skillnamePath}${skill}.png`;

/** Milliseconds after which head and name slide onto the band, and that they and the dusk take. */
const NAMED_AFTER = 130;
const SLIDES = 170;
const DIMS = 160;
const SLIDE = 70;
const DUSK = 0.8;
/** On the band, whose middle lies above its origin. */
const MIDDLE = -74;
/** The head rises from the band's lower edge. */
const HEAD = { x: -120, foot: -34, size: 136 };
const NAME_X = -48;

/** Makes an event of a rage skill: the field darkens, and a band with its user's head and its name sweeps across. */
export class SkillHerald extends Sprite implements Herald {
  private readonly _band = this.addChild(new Skeleton());
  private readonly _caption = this.addChild(new Sprite());
  private readonly _head = this._caption.addChild(new Image());
  private readonly _skillName = this._caption.addChild(new Image());
  /** The dusk lasts for the whole turn; effects of rage skills that nobody calls out bring it too. */
  private _isHeld = false;
  private _isMasked = false;

  constructor(private readonly _dusk: Control) {
    super();
    this.name = 'herald';
    this.visible = false;
    this._head.size(HEAD.size, HEAD.size).pos(HEAD.x - HEAD.size / 2, HEAD.foot - HEAD.size);
    this._skillName.pos(NAME_X, MIDDLE).anchorY = 0.5;
  }

  /** For the effects, which show and hide it as they please. */
  readonly skillMask = {
    show: (shown: boolean) => {
      this._isMasked = shown;
      this._dim();
    },
  };

  playSkillPreEffect(skill: number, { pos }: Fighter) {
    const card = generals.get(pos);
    const caption = this._caption;
    this.visible = true;
    // Once, since a loop would begin anywhere.
    this._band.open(BAND, () => this._band.play(isLeft(pos) ? 'action2' : 'action1', { loop: false }));
    this._head.skin = (card instanceof BattleGeneralAvator && card.base?.skin) || '';
    this._skillName.skin = skillNamePath(skill);
    caption.pos(isLeft(pos) ? -SLIDE : SLIDE, 0).alpha = 0;
    Tween.to(caption, { x: 0, alpha: 1 }, SLIDES, ease.quadOut, undefined, NAMED_AFTER);
    SoundManager.playSound(`${GameConfig.soundPath}preSkillEffect.wav`);
    this._isHeld = true;
    this._dim();
  }

  endCall() {
    Tween.clearAll(this._caption);
    this._band.close();
    this.visible = false;
  }

  endSkill() {
    this._isHeld = false;
    this.skillMask.show(false);
  }

  private _dim() {
    const alpha = this._isHeld || this._isMasked ? DUSK : 0;
    Tween.clearAll(this._dusk);
    if (this._dusk.alpha !== alpha) Tween.to(this._dusk, { alpha }, DIMS);
  }
}
