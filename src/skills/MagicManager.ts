import { assign } from '../basics/assign';
import { MagicDirEnum, MagicType } from '../config/magic';
import { Pool } from '../engine/Pool';
import type { ByteBuffer } from '../formats/ByteBuffer';
import { BulletMagic, type Shot } from './BulletMagic';
import { ChainMagic } from './ChainMagic';
import { FixedFlyMagic } from './FixedFlyMagic';
import { FixedMagic } from './FixedMagic';
import { FlyCompositeMagic } from './FlyCompositeMagic';
import { FlyMagic } from './FlyMagic';
import { LaunchCompositeMagic } from './LaunchCompositeMagic';
import { LaunchMagic } from './LaunchMagic';
import { atlasOf, type MagicBase } from './MagicBase';
import { MagicChildVo } from './MagicChildVo';
import { MagicDataVo } from './MagicDataVo';
import type { MagicHost, Point } from './MagicHost';
import { PassiveMagic } from './PassiveMagic';

/** Shorter lines are children. */
const EFFECT_FIELDS = 17;

const kinds: Record<number, new (manager: typeof MagicManager) => MagicBase> = {
  [MagicType.LAUNCH]: LaunchMagic,
  [MagicType.FLY]: FlyMagic,
  [MagicType.PASSIVE]: PassiveMagic,
  [MagicType.LAUNCH_COMPOSITE]: LaunchCompositeMagic,
  [MagicType.FIXED]: FixedMagic,
  [MagicType.FIXED_FLY]: FixedFlyMagic,
  [MagicType.CHAIN]: ChainMagic,
  [MagicType.FLY_COMPOSITE]: FlyCompositeMagic,
  [MagicType.BULLET]: BulletMagic,
};

/** Knows every skill effect by its key, starts them and moves those that play. */
export class MagicManager {
  /** A package's main effect by the package's name, the others by the name and their id: "22", "223". */
  static readonly magicDataVos = new Map<string, MagicDataVo>();
  /** Those that play, the oldest first. */
  static readonly allMagic: MagicBase[] = [];
  /** What dims the field while a rage skill plays; the battle screen puts it here. */
  static skillMask: { show(shown: boolean): void } | undefined;

  static readMagicDatas(bytes: ByteBuffer) {
    for (let left = bytes.readU16(); left > 0; left--) readPackage(bytes.readText(), bytes.readText());
  }

  /** The effect that a skill or a buff names. */
  static of(key: number | string): MagicDataVo | undefined {
    return MagicManager.magicDataVos.get(String(key));
  }

  /** Nothing without a record or a source. */
  static createMagic(
    magic: MagicDataVo | undefined,
    source: MagicHost | undefined,
    targets: readonly MagicHost[],
    sourcePos?: Point,
  ): MagicBase | undefined {
    if (!magic || !source) return undefined;
    const effect = take(magic);
    effect?.init(magic, source, [...targets], sourcePos);
    return effect;
  }

  /** Nothing unless the record is a bullet's. */
  static createBullet(magic: MagicDataVo | undefined, shot: Shot): MagicBase | undefined {
    if (magic?.type !== MagicType.BULLET) return undefined;
    const bullet = take(magic) as BulletMagic;
    bullet.fire(magic, shot);
    return bullet;
  }

  /** Effects end and begin during the pass: each gets one update, also the new ones. */
  static update(tick: number) {
    const live = MagicManager.allMagic;
    for (let at = 0; at < live.length; ) {
      const effect = live[at];
      effect.update(tick);
      if (live[at] === effect) at++;
    }
  }

  static needTarget(magic: MagicDataVo | undefined): boolean {
    switch (magic?.type) {
      case undefined:
      case MagicType.FLY:
      case MagicType.CHAIN:
        return true;
      case MagicType.LAUNCH:
      case MagicType.PASSIVE:
        return !magic.isOnSource;
      case MagicType.FIXED_FLY:
        return !magic.isOnSource && magic.dirs !== MagicDirEnum.SINGLE;
      default:
        return false;
    }
  }

  /** The atlases of an effect and of its children, for those who fetch them ahead. */
  static atlasesOf(key: number | string): string[] {
    const magic = MagicManager.of(key);
    const all = [magic, ...(magic?.childMagic.map((child) => MagicManager.of(child.key)) ?? [])];
    return all.flatMap((one) => (one && one.res !== '0' ? [atlasOf(one)] : []));
  }
}

function take({ type }: MagicDataVo): MagicBase | undefined {
  const Kind = kinds[type];
  return Kind && Pool.take(`Magic${type}`, () => new Kind(MagicManager));
}

function readPackage(paketName: string, body: string) {
  const keyOf = (id: number) => (id === 1 ? paketName : paketName + id);
  const children: MagicChildVo[] = [];
  for (const line of body.split('\r\n')) {
    const fields = line.split(' ');
    if (fields.length < EFFECT_FIELDS)
      children.push(assign(new MagicChildVo().format(fields), { paketName }));
    else {
      const magic = assign(new MagicDataVo().format(fields), { paketName });
      MagicManager.magicDataVos.set(keyOf(magic.id), magic);
    }
  }
  for (const child of children)
    if (child.parent) MagicManager.of(keyOf(child.parent))?.childMagic.push(child);
}
