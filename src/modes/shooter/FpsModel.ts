import { CollectVo, FpsBaseVo, FpsConfigVo } from '../../config/shooter';
import { Tables } from '../../core/data/Tables';
import { FULL_HEALTH } from '../../protocol/battlefield';
import { StruckNatureVo } from '../../protocol/records';
import { FISTS } from '../../protocol/shooter';
import { Scene } from '../../world/Scene';
import { SceneModel } from '../../world/SceneModel';

export const NOT_HELD = -1;

/** What the player holds in the shooter. */
export class FpsModel {
  static readonly install = new FpsModel();

  curHp = FULL_HEALTH;
  /** By weapon: the rounds that are loaded, or `NOT_HELD`. */
  armsList: StruckNatureVo[] = [];
  /** The three kinds of ammunition, then medicine. */
  bulletList: StruckNatureVo[] = [];

  constructor() {
    this.initInfo();
  }

  initInfo() {
    this.curHp = FULL_HEALTH;
    this.armsList = [1, NOT_HELD, NOT_HELD, NOT_HELD].map(
      (value, type) => new StruckNatureVo({ type, value }),
    );
    this.bulletList = [1, 2, 3, 4].map((type) => new StruckNatureVo({ type, value: 0 }));
  }

  get isOnMap(): boolean {
    return SceneModel.install.mapID === this.configVos.map_id;
  }

  /** On the shooter's map a figure's look is its weapon. */
  get curArms(): number {
    return Scene.my?.struck.skin ?? FISTS;
  }

  get bulletCount(): number {
    return this.curArms === FISTS ? 0 : Math.max(0, this.armsList[this.curArms]?.value ?? 0);
  }

  get baseVos(): ReadonlyMap<number, FpsBaseVo> {
    return Tables.byId(FpsBaseVo);
  }

  get configVos(): FpsConfigVo {
    return Tables.one(FpsConfigVo);
  }

  get collectVos(): ReadonlyMap<number, CollectVo> {
    return Tables.byId(CollectVo);
  }
}
