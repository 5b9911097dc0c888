import { SkillVo } from '../../config/skills';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Tools } from '../../core/values/Tools';
import { Pool } from '../../engine/Pool';
import { Rqst10501, Rqst10503, shotCode } from '../../protocol/shooter';
import type { Point } from '../../skills/MagicHost';
import { MagicManager } from '../../skills/MagicManager';
import { ActionEnum } from '../../world/actors/ActionEnum';
import type { PlayerAvatar } from '../../world/actors/PlayerAvatar';
import { CmdBase } from '../../world/commands/CmdBase';
import { getPlayer } from '../../world/figures';
import { SceneModel } from '../../world/SceneModel';

export const DEGREES = 360;
const POOL = 'FpsAttackCmd';
const USUAL_LIFE = 1000;
/** The number that a hit shows, for fists and for each weapon above them. */
const DAMAGE_STEP = 5;

/** One shot or blow. The player's own is told to the server with its hits; another's is only shown. */
export class FpsAttackCmd extends CmdBase {
  life = USUAL_LIFE;
  private _source!: PlayerAvatar;
  private _aim!: Point;
  private _start: Point | undefined;
  private _weapon = 0;
  private _index = 0;
  private _isDriving = false;

  static creat(): FpsAttackCmd {
    return Pool.take(POOL, () => new FpsAttackCmd());
  }

  /** `index`: the rounds that were loaded. Only another's shot comes with a start and a shooter. */
  init(source: PlayerAvatar, aim: Point, weapon: number, index: number, start?: Point, shooterId = 0): this {
    this._source = source;
    this._aim = aim;
    this._start = start;
    this._weapon = weapon;
    this._index = index;
    this._isDriving = shooterId === 0;
    this.life = USUAL_LIFE;
    return this;
  }

  get isOver(): boolean {
    return this._pastTime >= this.life;
  }

  /** A bullet outlives its command, so it is handed all that it needs. */
  override execute() {
    const { _source: shooter, _aim: aim, _weapon: weapon, _isDriving: isOwn } = this;
    const skill = Tables.byId(SkillVo).get(weapon);
    if (!skill) return;
    this.life = skill.life;
    const { playerid } = shooter.struck;
    const cell = this._start ?? { x: shooter.posX, y: shooter.posY };
    const code = shotCode(playerid, this._index);
    const hit = ({ posX, posY, struck }: PlayerAvatar) => {
      MessageManager.event(EventEnum.SHOW_BLOOD_EFFECT, [
        String(DAMAGE_STEP * (weapon + 1)),
        posX,
        posY,
        posX,
        posY,
      ]);
      if (isOwn) new Rqst10503(weapon, code, struck.playerid).sendCross();
    };
    const strike = (...points: Point[]) => {
      const victim = targetAt(playerid, ...points);
      if (victim) hit(victim);
      return !!victim;
    };
    shooter.setAction(ActionEnum.ATTACK);
    const magic = MagicManager.of(skill.effect);
    const bearing = Tools.getDirByPoint(cell.x, cell.y, aim.x, aim.y, DEGREES);
    if (!MagicManager.createBullet(magic, { shooter, cell, distance: skill.distance, bearing, strike })) {
      MagicManager.createMagic(magic, shooter, []);
      for (const one of others(playerid))
        if (Tools.getDistance(cell.x, cell.y, one.posX, one.posY) <= 1) hit(one);
    }
    if (isOwn) new Rqst10501(playerid, weapon, cell.x, cell.y, aim.x, aim.y, code).sendCross();
  }

  override recovery() {
    super.recovery();
    Pool.give(POOL, this);
  }
}

/** The figures of all who can be hit, the lowest id first. */
function others(shooterId: number): PlayerAvatar[] {
  const ids = [...SceneModel.install.allPlayer.keys()].filter((id) => id !== shooterId).sort((a, b) => a - b);
  return ids.flatMap((id) => getPlayer(id) ?? []).filter((one) => !one.isDie);
}

/** Whoever stands at one of these points of the scene. */
export const targetAt = (shooterId: number, ...points: Point[]): PlayerAvatar | undefined =>
  others(shooterId).find((one) => points.some(({ x, y }) => one.hitArea?.contains(x - one.x, y - one.y)));
