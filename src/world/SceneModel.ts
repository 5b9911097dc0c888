import { UserModel } from '../account/player/UserModel';
import { PassVo, PlotConfigVo, PlotVo, StageMonsterVo } from '../config/battle';
import { SkillVo } from '../config/skills';
import { EncounterConfigVo, MapBaseVo, MonsterBaseVo } from '../config/world';
import { Tables } from '../core/data/Tables';
import { GameConfig } from '../core/GameConfig';
import { StruckSceneUser } from '../protocol/records';
import { MapTypeEnum, MonsterKind, type Rspd10120, StruckSceneMon } from '../protocol/scene';
import type { ActionProxy } from './actors/ActionProxy';
import type { MonsterAvatar } from './actors/MonsterAvatar';
import type { PlayerAvatar } from './actors/PlayerAvatar';
import { getMonster } from './figures';
import { sceneNeighbours } from './sceneNeighbours';

const MALE = 1;
/** The `type` of stage monsters that walk the idle screen. */
const WALKING = 1;

/** The map that the player is on, who else is there, and how far the stages have come. */
export class SceneModel {
  static readonly install = new SceneModel();

  mapID = 0;
  /** Whether taps steer the player's figure. */
  control = false;
  allPlayer = new Map<number, StruckSceneUser>();
  allMonster = new Map<number, StruckSceneMon>();
  /** By kind. */
  allDrops = new Map<number, StruckSceneMon>();

  /** Players and drops that were met on idle maps: the top bar offers them. Both outlast a map. */
  readonly playerAvatarMap = new Map<number, PlayerAvatar>();
  readonly conquerDropMap = new Map<number, StruckSceneMon>();
  /** Where a god general was born, 0 for nowhere, and the other maps that have one. */
  godBorthMapId = 0;
  godBorthDatas: number[] = [];

  /** Waves of the current stage that are beaten. */
  waveNum = 0;
  /** A further wave stands before the player since their last attack on a map: the drops move on with it. */
  newWave = false;
  /** An idle map has loaded and runs. */
  inUnrealScene = false;
  /** Open screens that hide the broadcast line. */
  panelCount = 0;

  private _map: MapBaseVo | undefined;
  private readonly _manSkill = [1101, 1102, 1103];
  private readonly _womanSkill = [1201, 1202, 1203];
  private _curSkill = 0;

  get playerID(): number {
    return UserModel.instance.userData?.playerid ?? 0;
  }

  get map(): MapBaseVo | undefined {
    return this._map;
  }

  set map(value: MapBaseVo | undefined) {
    if (value === this._map) return;
    this._map = value;
    // Operators steer everywhere, but in the shooter a tap is a shot for them too.
    this.control = value !== undefined && (value.control === 1 || (GameConfig.isGM && !this.onBattlefield));
  }

  get onIdleMap(): boolean {
    return this._map?.type === MapTypeEnum.ASSIST;
  }

  get onBattlefield(): boolean {
    return this._map?.type === MapTypeEnum.RUNNING;
  }

  /** Whether the battlefield's rules hold: the battlefield says so itself, and without it the map does. */
  get battlefieldRuns(): boolean {
    return sceneNeighbours.battlefield?.running ?? this.onBattlefield;
  }

  /** Begins a map with nobody on it. */
  enter(mapId: number) {
    this.mapID = mapId;
    this.map = this.mapBaseVos.get(mapId);
    this.allPlayer = new Map();
    this.allMonster = new Map();
    this.allDrops = new Map();
  }

  // ── Tables

  get mapBaseVos(): ReadonlyMap<number, MapBaseVo> {
    return Tables.byId(MapBaseVo);
  }

  get encounterConfigVo(): EncounterConfigVo {
    return Tables.one(EncounterConfigVo);
  }

  get monsterBaseVos(): ReadonlyMap<number, MonsterBaseVo> {
    return Tables.byId(MonsterBaseVo);
  }

  get stageMonster(): readonly StageMonsterVo[] {
    return Tables.all(StageMonsterVo).filter(({ type }) => type === WALKING);
  }

  get passVos(): ReadonlyMap<number, PassVo> {
    return Tables.byId(PassVo);
  }

  get plotConfigVo(): PlotConfigVo {
    return Tables.one(PlotConfigVo);
  }

  get plotVos(): readonly PlotVo[] {
    return Tables.all(PlotVo);
  }

  // ── Stages

  get maxPassNum(): number {
    return Tables.all(PassVo).length;
  }

  /** Every stage is cleared. */
  get isMaxPass(): boolean {
    return (UserModel.instance.userData?.stage ?? 0) > this.maxPassNum;
  }

  /** A stage; always the last one for whoever has cleared them all. */
  getPassVo(id: number): PassVo | undefined {
    return this.passVos.get(this.isMaxPass ? this.maxPassNum : id);
  }

  // ── Fighting in the world

  /** By a scene record. The player's own passes like any other player's. */
  static isMyEnemy(target: unknown): boolean {
    if (target instanceof StruckSceneMon) return target.mon_type !== MonsterKind.DECOY && target.hp > 0;
    const { onIdleMap, battlefieldRuns } = SceneModel.install;
    return target instanceof StruckSceneUser && (onIdleMap || battlefieldRuns);
  }

  /** The monsters and collectables that are enemies, the lowest id first. */
  get enemies(): StruckSceneMon[] {
    return [...this.allMonster.values()].filter(SceneModel.isMyEnemy).sort((a, b) => a.id - b.id);
  }

  /** The monsters that a skill strikes: its target, then those in the circle around it. */
  findTarget(skillid: number, target: ActionProxy): MonsterAvatar[] {
    const skill = Tables.byId(SkillVo).get(skillid);
    const struck = target.isMonster() ? [target] : [];
    if (!skill || skill.limit <= 1) return struck;
    for (const record of this.enemies) {
      if (record === target.baseData) continue;
      if (!this.round(target.posX, target.posY, record.x, record.y, skill.distance)) continue;
      const figure = getMonster(record.id);
      if (figure?.isMonster() && !figure.isDie) struck.push(figure);
      if (struck.length >= skill.limit - 1) break;
    }
    return struck;
  }

  round(rx: number, ry: number, tx: number, ty: number, radius: number): boolean {
    return Math.hypot(rx - tx, ry - ty) <= radius;
  }

  /** The role's next skill on an idle map: the same one until `setSkill` puts it to the back. */
  getSkill(): number {
    this._curSkill ||= this._rotation.shift() ?? 0;
    return this._curSkill;
  }

  setSkill() {
    if (this._curSkill) this._rotation.push(this._curSkill);
    this._curSkill = 0;
  }

  private get _rotation(): number[] {
    return UserModel.instance.userData?.sex === MALE ? this._manSkill : this._womanSkill;
  }

  updateBorthDatas({ list, type }: Rspd10120) {
    for (const { id, count } of list) {
      if (count === 0) this.godBorthMapId = type ? id : 0;
      else if (!type) this.godBorthDatas = this.godBorthDatas.filter((map) => map !== id);
      else if (!this.godBorthDatas.includes(id)) this.godBorthDatas.push(id);
    }
  }
}
