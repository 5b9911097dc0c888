import { GameConfig } from '../../core/GameConfig';
import { Pool } from '../../engine/Pool';
import { DropKind, type StruckSceneMon } from '../../protocol/scene';
import { ActionEnum } from './ActionEnum';
import { ActionProxy } from './ActionProxy';

const POOL = 'DropAvator';
const signs: Record<number, string> = { [DropKind.HERO]: 'map_recruit2', [DropKind.GOD]: 'map_recruit' };
const CHALLENGE = 'map_challenge';

/** A sign on the ground that leads to a hero to recruit, or to a god general to fight. */
export class DropAvator extends ActionProxy<StruckSceneMon> {
  static create(): DropAvator {
    return Pool.take(POOL, () => new DropAvator());
  }

  override init(data: StruckSceneMon) {
    super.init(data);
    this.setAction(ActionEnum.WAIT, true);
  }

  override get hp(): number {
    return 1;
  }

  /** In front of everybody: it waits to be tapped. */
  override get sort(): number {
    return Number.POSITIVE_INFINITY;
  }

  override get actionPath(): string {
    return `${GameConfig.effectPath}${signs[this._baseData?.mon_type ?? 0] ?? CHALLENGE}.atlas`;
  }

  override destory() {
    super.destory();
    this.pos(0, 0);
    Pool.give(POOL, this);
  }
}
