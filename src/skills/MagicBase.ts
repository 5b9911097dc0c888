import { MagicPointEnum, MagicType } from '../config/magic';
import { PartBase } from '../core/effects/PartBase';
import { GameConfig } from '../core/GameConfig';
import { Layers } from '../core/screens/Layers';
import { Pool } from '../engine/Pool';
import type { MagicChildVo } from './MagicChildVo';
import type { MagicDataVo } from './MagicDataVo';
import { cellOf, type MagicHost, type Point } from './MagicHost';
import type { MagicManager } from './MagicManager';

/** Packages with longer names are for fights, the others for the world. */
const LONGEST_WORLD_NAME = 3;
const ABOVE_ALL = 9999999;
const FLYING: readonly number[] = [MagicType.FIXED_FLY, MagicType.CHAIN, MagicType.FLY];

export const atlasOf = (magic: MagicDataVo) => `${GameConfig.magicPath}${magic.res}.atlas`;

/** A skill effect that is playing: it shows its record once, starts the record's children and goes back to its pool. */
export abstract class MagicBase extends PartBase {
  magic!: MagicDataVo;
  protected _source!: MagicHost;
  protected _targets: readonly MagicHost[] = [];
  /** The cell from which it was cast. */
  protected _sourcePos: Readonly<Point> = { x: 0, y: 0 };
  protected _scale = 1;
  /** Milliseconds since it was made, and after how many its life or flight is over; both count the delay. */
  protected _passTime = 0;
  protected _realLife = 0;
  /** False where only its parts show the picture. */
  protected readonly _loadAction: boolean = true;
  /** Those that are still to come. */
  private readonly _waiting: MagicChildVo[] = [];
  private _front = 0;
  private _isOver = false;

  constructor(protected readonly manager: typeof MagicManager) {
    super();
  }

  init(magic: MagicDataVo, source: MagicHost, targets: readonly MagicHost[], sourcePos?: Point) {
    this.manager.allMagic.push(this);
    this.magic = magic;
    this._source = source;
    this._targets = targets;
    this._waiting.push(...magic.childMagic);
    this._sourcePos = sourcePos ?? cellOf(source);
    this._realLife = magic.delayPlay + magic.life;
    this._front = (this.host?.y ?? 0) + 1;
    this._isOver = false;
    this._appear();
    if (!this._target && this.needsTarget) this.isOver = true;
    else this.start();
  }

  update(tick: number) {
    const { delayPlay, begin, follow } = this.magic;
    if (follow && this.host && !this.host.parent) this.isOver = true;
    if (this._isOver) {
      this.childMagicProcess(true);
      this.recovery();
      return;
    }
    const before = this._passTime;
    this._passTime += tick;
    if (this._passTime < delayPlay) return;
    if (begin > 0 && before < delayPlay + begin)
      this.alpha = Math.min(1, (this._passTime - delayPlay) / begin);
    this.advance(tick);
  }

  /** Starts the children that are due, or all that remain. */
  childMagicProcess(createAll = false) {
    const waiting = this._waiting;
    for (let at = 0; at < waiting.length; ) {
      const { time } = waiting[at];
      const isDue = time >= 0 ? this._passTime >= time : this._realLife - this._passTime <= -time;
      if (createAll || isDue) this.createChild(waiting.splice(at, 1)[0]);
      else at++;
    }
  }

  get isOver(): boolean {
    return this._isOver;
  }

  /** It vanishes at once; the next update starts what children remain. */
  set isOver(value: boolean) {
    this._isOver = value;
    if (value) this.visible = false;
  }

  /** Its depth among the figures of the world. */
  get sort(): number {
    const { type, firstPoint, secondPoint } = this.magic;
    const isAt = (point: string) => firstPoint === point || secondPoint === point;
    if (FLYING.includes(type) || isAt(MagicPointEnum.TOP_ALL)) return ABOVE_ALL + this.y;
    return isAt(MagicPointEnum.CENTER_FRONT) || isAt(MagicPointEnum.TOP_FRONT) ? this._front : this.y;
  }

  /** Plays once and stays on the last frame; turning keeps the size. */
  override exeAction(start = 0, restart = false) {
    super.exeAction(start, restart);
    this.loop = false;
    this.scaleX = Math.sign(this.scaleX) * this._scale;
  }

  override recovery() {
    const { allMagic, skillMask } = this.manager;
    const at = allMagic.indexOf(this);
    if (at < 0) return;
    allMagic.splice(at, 1);
    skillMask?.show(false);
    this._targets = [];
    this._waiting.length = 0;
    this._passTime = 0;
    this.reset();
    Pool.give(`Magic${this.magic.type}`, this);
  }

  // For the kinds

  /** Places, turns and times the effect. It has a target here if it needs one. */
  protected abstract start(): void;

  /** A frame after the delay. */
  protected advance(_tick: number) {
    if (this._passTime >= this._realLife) this.isOver = true;
    else this.childMagicProcess();
  }

  protected get needsTarget(): boolean {
    return this.manager.needTarget(this.magic);
  }

  protected get _target(): MagicHost {
    return this._targets[0];
  }

  /** Whom the effect belongs to. */
  protected get host(): MagicHost {
    return this.magic.isOnSource ? this._source : this._target;
  }

  protected placeAt({ x, y }: Point) {
    this.pos(x, y);
  }

  protected placeOnHost() {
    this.placeAt(this.host.getMagicPoint(this.magic.firstPoint));
  }

  protected createChild(child: MagicChildVo) {
    if (!child.allTarget) this.launch(child.key, this._targets.slice(0, 1));
    else for (const target of this._targets) this.launch(child.key, [target]);
  }

  protected launch(key: string, targets: readonly MagicHost[]) {
    const magic = this.manager.magicDataVos.get(key);
    if (magic) this.manager.createMagic(magic, this._source, targets, this._sourcePos);
  }

  private _appear() {
    const { magic } = this;
    this._scale = magic.scale / 100;
    this.scale(this._scale);
    this.name = `magic_${magic.res}`;
    this.mouseEnabled = false;
    if (magic.begin > 0) this.alpha = 0;
    if (magic.res !== '0' && this._loadAction) this.loadAction(atlasOf(magic));
    const isForFight = magic.paketName.length > LONGEST_WORLD_NAME;
    (isForFight ? Layers.effectContainer : Layers.sceneContainer).addChild(this);
    if (magic.isSkillMask) this.manager.skillMask?.show(true);
  }
}
