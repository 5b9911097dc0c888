/** The nine kinds of skill effects, each cast by one figure at three targets. */
import { MagicDirEnum, MagicHostEnum, MagicPointEnum, MagicType } from '../../../src/config/magic';
import { SpineBase } from '../../../src/core/effects/SpineBase';
import { GameConfig } from '../../../src/core/GameConfig';
import { Layers } from '../../../src/core/screens/Layers';
import { Box } from '../../../src/engine/controls/Box';
import { timer } from '../../../src/engine/time/time';
import { MagicChildVo } from '../../../src/skills/MagicChildVo';
import { MagicDataVo } from '../../../src/skills/MagicDataVo';
import { CELL, distanceTo, type MagicHost } from '../../../src/skills/MagicHost';
import { MagicManager } from '../../../src/skills/MagicManager';
import { choices } from '../choices';
import type { Panel } from '../main';

const AGAIN = 1500;
const CHEST = 90;
const { CENTER_FRONT } = MagicPointEnum;
const { ROTATION } = MagicDirEnum;

class Dummy extends Box implements MagicHost {
  readonly dir = 2;

  constructor(spine: number, x: number, y: number, scale: number) {
    super();
    const figure = this.pos(x, y).addChild(SpineBase.create());
    figure.pos(0, 0).scale(scale, Math.abs(scale)).loadActionByName(`${GameConfig.spinePath}${spine}.sk`);
  }

  get posX() {
    return Math.floor(this.x / CELL);
  }

  get posY() {
    return Math.floor(this.y / CELL);
  }

  getMagicPoint() {
    return { x: this.x, y: this.y - CHEST };
  }
}

const record = (values: Partial<MagicDataVo>) =>
  Object.assign(
    new MagicDataVo(),
    { life: 600, firstPoint: CENTER_FRONT, secondPoint: CENTER_FRONT },
    values,
  );

const hit = record({ type: MagicType.LAUNCH, res: 'hit_fire', host: MagicHostEnum.TARGET });
const childMagic = [Object.assign(new MagicChildVo().format(['1', '2', '-30', '0']), { paketName: 'bench' })];
const arrow = { res: '12410', dirs: ROTATION, moveSpeed: 700, ending: 120 };

const samples: Record<string, MagicDataVo> = {
  爆发: hit,
  飞行: record({ ...arrow, type: MagicType.FLY, childMagic }),
  瞄准: record({ ...arrow, type: MagicType.PASSIVE, scale: 160 }),
  扇形: record({ type: MagicType.LAUNCH_COMPOSITE, res: '11410', num: 3, angle: 120 }),
  定点: record({ type: MagicType.FIXED, res: 'hit_water', num: 4, angle: -2 }),
  定线: record({ ...arrow, type: MagicType.FIXED_FLY, dirs: 0, firstPoint: '1,-2', secondPoint: '9,-2' }),
  连锁: record({ ...arrow, type: MagicType.CHAIN, childMagic }),
  散射: record({ ...arrow, type: MagicType.FLY_COMPOSITE, num: 5, angle: 18, moveSpeed: 420 }),
  子弹: record({ ...arrow, type: MagicType.BULLET, res: '51' }),
};

function cast(magic: MagicDataVo, source: Dummy, targets: Dummy[]) {
  if (magic.type === MagicType.BULLET)
    MagicManager.createBullet(magic, {
      shooter: source,
      cell: { x: source.posX, y: source.posY },
      distance: 11,
      bearing: 90,
      strike: (here) => targets.some((one) => distanceTo(here, one.getMagicPoint()) < CELL),
    });
  else if (MagicManager.needTarget(magic) && magic.type !== MagicType.CHAIN)
    for (const target of targets) MagicManager.createMagic(magic, source, [target]);
  else MagicManager.createMagic(magic, source, targets);
}

export default {
  title: 'Skills',
  hint: 'Nine kinds of effects: bursts, missiles, chains, fans',
  open(box) {
    MagicManager.magicDataVos.set('bench2', hit);
    const source = box.addChild(new Dummy(14201, 120, 580, 0.5));
    const targets = [280, 580, 880].map((y) =>
      box.addChild(new Dummy(21300, y === 580 ? 600 : 520, y, -0.5)),
    );
    box.addChild(Layers.sceneContainer);
    const play = (magic: MagicDataVo) => {
      cast(magic, source, targets);
      timer.loop(AGAIN, source, cast, [magic, source, targets]);
    };
    choices(
      box,
      1020,
      Object.fromEntries(Object.entries(samples).map(([name, one]) => [name, () => play(one)])),
    );
    play(samples.连锁);
    timer.frameLoop(1, source, () => MagicManager.update(timer.delta));
    return () => {
      timer.clearAll(source);
      for (const effect of [...MagicManager.allMagic]) effect.recovery();
      Layers.sceneContainer.removeSelf();
    };
  },
} satisfies Panel;
