/** A fight that never ends: figures step up, strike and cast; numbers fly, bars shrink, the fallen stand up again. */
import { BloodBar } from '../../../src/core/effects/BloodBar';
import { BloodEffect } from '../../../src/core/effects/BloodEffect';
import { Effect } from '../../../src/core/effects/Effect';
import { SpineBase } from '../../../src/core/effects/SpineBase';
import { SpineEnum } from '../../../src/core/effects/SpineEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { build } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import { ease } from '../../../src/engine/time/ease';
import { Tween } from '../../../src/engine/time/Tween';
import { timer } from '../../../src/engine/time/time';
import type { Panel } from '../main';

/**
 * Figures on the right side get this with a minus for x, which mirrors them.
 */
const SCALE = 0.4;
const HEIGHT = 160;
const LIFE = 1000;
/**
 * Milliseconds between two blows. LIE is twice as long, so the fallen sit out about two turns.
 */
const TURN = 1300;
const STEP_UP = 220;
const LIE = 2600;

/** Where the six of a side stand; the other side mirrors it. */
const places = [
  [98, 345],
  [225, 420],
  [98, 590],
  [235, 665],
  [98, 840],
  [225, 915],
] as const;
/** Figure, skill and rage skill; those who strike from afar stay where they are. */
const heroes = [
  ['14411', 14410, 24410, true],
  ['14801', 18410, 28410, false],
  ['14201', 12410, 22410, true],
  ['15701', 17510, 27510, false],
  ['15511', 15510, 25510, true],
  ['15101', 11510, 21510, false],
] as const;
const monsters = [
  ['21300', 13110, 23110, true],
  ['5004', 17510, 27510, false],
  ['24800', 18110, 28110, false],
  ['5002', 11410, 21410, false],
  ['22800', 17210, 27210, false],
  ['21800', 16110, 26110, false],
] as const;
/**
 * A weighted draw: 1 fills three of the seven places and so comes up about three times in seven.
 * Kind 7 is the one that does no harm in suffer.
 */
const kinds = [1, 1, 1, 2, 3, 7, 10];

type Kind = (typeof heroes)[number] | (typeof monsters)[number];

/**
 * An empty list would give undefined in spite of the type, so the turn loop checks the length
 * before it asks.
 */
const anyOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/**
 * One figure with its life bar. A blow runs through events: attack sets the target and starts the
 * animation, its 'mark' lands the blow through _strike, and its 'end' brings the figure home
 * through _rest.
 */
class Fighter extends Box {
  life = LIFE;
  target: Fighter | undefined;
  private readonly _spine = this.addChild(SpineBase.create());
  private readonly _bar = this.addChild(new BloodBar());
  private _magic: number = 0;

  constructor(
    private readonly _kind: Kind,
    private readonly _home: readonly [x: number, y: number],
    readonly left: boolean,
  ) {
    super();
    const [spine] = _kind;
    this.name = `fighter_${spine}`;
    this.pos(..._home);
    this._spine.pos(0, 0).scale(left ? SCALE : -SCALE, SCALE);
    this._spine.loadActionByName(`${GameConfig.spinePath}${spine}.sk`);
    this._spine.listen('mark', this, this._strike);
    this._spine.listen('end', this, this._rest);
    this._bar.init(left ? '#43ae57' : '#dc4a38');
    this._bar.pos(0, -HEIGHT);
    this._bar.update(LIFE, LIFE, false);
  }

  attack(target: Fighter) {
    const [, skill, rage, isFar] = this._kind;
    const isRage = Math.random() < 0.3;
    this.target = target;
    this._magic = isRage ? rage : skill;
    this.parent?.addChild(this);
    // The attacker stops 110 short, on its own side. From the left, a target at home at x 495 is
    // met at x 385.
    const side = this.left ? -110 : 110;
    if (!isFar) Tween.to<Fighter>(this, { x: target.x + side, y: target.y + 4 }, STEP_UP, ease.quadOut);
    this._spine.changePlayByName(isRage ? SpineEnum.SKILL : SpineEnum.ATTACK, false);
  }

  suffer(magic: number) {
    const kind = anyOf(kinds);
    // Harm is 120 to 380 of 1000 life, so a full fighter takes at least three harmful blows to
    // fall. The flying number is only for show: a harm of 200 flies as 7400.
    const harm = kind === 7 ? 0 : Math.round(120 + Math.random() * 260);
    Effect.addMagic(magic, this, 0, -HEIGHT / 2, false);
    const number = this.parent?.addChild(BloodEffect.creat());
    number?.start(harm ? harm * 37 : '', this.x, this.y - HEIGHT / 2, kind);
    // Kept from going below 0, because 0 is what marks the fallen for the branch below, for _rest
    // and for the turn loop.
    this.life = Math.max(0, this.life - harm);
    this._bar.update(this.life, LIFE, false);
    if (this.life) this._spine.changePlayByName(SpineEnum.BYATTACK, false);
    else {
      this._spine.changePlayByName(SpineEnum.DIE, false);
      timer.once(LIE, this, this._standUp);
    }
  }

  override destroy() {
    // A pending _standUp must not run on a destroyed fighter, so the timers go first.
    timer.clearAll(this);
    this._spine.recovery();
    super.destroy();
  }

  private _strike() {
    this.target?.suffer(this._magic);
    // Cleared with the first mark, so an animation with several marks lands one blow, and _rest
    // may send the figure home.
    this.target = undefined;
  }

  private _rest() {
    // The fallen keep lying until _standUp, and a fighter whose blow is still to land isn't called
    // back by the end of an earlier animation.
    if (!this.life || this.target) return;
    this._spine.changePlayByName(SpineEnum.WAIT, true, false);
    const [x, y] = this._home;
    // Those who strike from afar never left their x, so they get no tween.
    if (this.x !== x) Tween.to<Fighter>(this, { x, y }, STEP_UP, ease.quadInOut);
  }

  private _standUp() {
    this.life = LIFE;
    this._bar.update(LIFE, LIFE, false);
    this._spine.changePlayByName(SpineEnum.WAIT);
    Effect.addEffect('generals_add', this, 0.1, 0, false);
  }
}

export default {
  title: 'Battle',
  hint: 'Two sides, blow by blow',
  open(box) {
    // Only the lower part of the picture, so that everybody stands on the lake and nobody in the sky.
    const ground = { skin: 'loadingUI/bg1.jpg', x: -315, y: -1180, width: 1350, height: 2400 };
    box.addChild(build({ type: 'Image', props: ground }));
    const field = box.addChild(new Box());
    // The sides alternate in the list, left then right, so turns go back and forth while everybody
    // stands. The mirror of x 98 is 622.
    const all = places.flatMap(([x, y], index) => [
      new Fighter(heroes[index], [x, y], true),
      new Fighter(monsters[index], [720 - x, y], false),
    ]);
    field.addChildren(...all);
    let next = 0;
    timer.loop(TURN, field, () => {
      const standing = all.filter((one) => one.life > 0);
      // The turn is counted over those still standing: with twelve up, a count of 14 picks the
      // third. If nobody stood, attacker would be undefined, but others would be empty too and
      // nothing would be called on it.
      const attacker = standing[next++ % standing.length];
      const others = standing.filter((one) => one.left !== attacker?.left);
      if (others.length) attacker.attack(anyOf(others));
    });
    // Stops the turns; the fighters clear their own timers in destroy.
    return () => timer.clearAll(field);
  },
} satisfies Panel;
