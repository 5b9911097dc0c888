/** Every kind of damage and healing, in a fight and in the world; health bars, names, titles and floating texts. */
import { BloodBar } from '../../../src/core/effects/BloodBar';
import { BloodEffect } from '../../../src/core/effects/BloodEffect';
import { BubbleNum } from '../../../src/core/effects/BubbleNum';
import { build } from '../../../src/engine/build';
import { timer } from '../../../src/engine/time/time';
import type { Panel } from '../main';

const DODGE = 7;
const kinds = {
  0: '世界',
  1: '普通',
  2: '暴击',
  3: '克制',
  4: '治疗',
  5: '反弹',
  7: '闪避',
  8: '反击',
  9: '吸血',
  10: '威压',
};
const values = [1234, 58320, 128, 96401];
const gains = ['经验+20', '铜币+1500', '攻击+36'];

const FULL = 4000;
const bars = [
  ['云中客', '#43ae57', true],
  ['铁锁怪', '#dc4a38', true],
  ['灯谜', '#43ae57', false],
  ['', '#f6a93a', false],
] as const;

export default {
  title: 'Numbers',
  hint: 'Damage, healing, health bars and floating texts',
  open(box) {
    const places = Object.entries(kinds).map(([kind, title], index) => {
      const x = 140 + (index % 3) * 220;
      const y = 220 + Math.floor(index / 3) * 225;
      const props = { text: `${kind} ${title}`, x, y, fontSize: 20, color: '#c9a9c4', anchorX: 0.5 };
      box.addChild(build({ type: 'Label', props }));
      return { kind: Number(kind), x, y };
    });
    const lives = bars.map(([name, color], index) => {
      const bar = box.addChild(new BloodBar());
      bar.pos(100 + index * 174, 1080);
      bar.init(color, name);
      return bar;
    });

    let round = 0;
    const show = () => {
      round++;
      places.forEach(({ kind, x, y }, index) => {
        const number = box.addChild(BloodEffect.creat());
        const value = kind === DODGE ? '' : values[(round + index) % values.length];
        if (kind) number.start(value, x, y, kind);
        else number.start(value, x + (round % 2 ? 50 : -50), y, kind, x, y, true);
      });
      lives.forEach((bar, index) => {
        bar.update(FULL - ((round * 700 + index * 900) % FULL), FULL, bars[index][2]);
      });
      BubbleNum.create(gains[round % gains.length], box, 460, 895);
    };
    const owner = {};
    timer.loop(1600, owner, show);
    show();
    return () => timer.clearAll(owner);
  },
} satisfies Panel;
