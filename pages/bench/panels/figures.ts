/** Heroes, the player's own figure and monsters: waiting, striking, casting, hit and falling. */
import { BloodBar } from '../../../src/core/effects/BloodBar';
import { BubbleNum } from '../../../src/core/effects/BubbleNum';
import { SpineBase } from '../../../src/core/effects/SpineBase';
import { SpineEnum } from '../../../src/core/effects/SpineEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { build } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import { timer } from '../../../src/engine/time/time';
import { choices } from '../choices';
import type { Panel } from '../main';

/** A hero of every class, the player as man and woman, and a monster of every build. */
const cast = [
  ['14801', '烈山'],
  ['14201', '榴火'],
  ['14411', '灯谜'],
  ['15701', '铁岳'],
  ['14601', '穿云'],
  ['15101', '流沙'],
  ['15301', '惊尘'],
  ['15511', '厚朴'],
  ['1', '男'],
  ['2', '女'],
  ['5002', '铜吼狮'],
  ['5004', '沙背驼'],
  ['21300', '破锣精'],
  ['24800', '赤面鬼'],
  ['22800', '柴刀猿'],
  ['5003', '藤角鹿'],
] as const;
const COLUMNS = 4;
/**
 * The bar's place in Actor, 188 above the feet, is in the box's own measure and doesn't follow
 * this scale.
 */
const SCALE = 0.48;
/** How long the fallen lie. */
const LIE = 1200;

/** What monsters and heroes do on the way to a fight. */
const WALK = 'move';

/** The player's figure calls its animations otherwise. */
const roleNames: Record<string, string> = {
  [SpineEnum.WAIT]: SpineEnum.ROLEWAIT,
  [SpineEnum.ATTACK]: SpineEnum.ROLEATTACK,
  [SpineEnum.BYATTACK]: SpineEnum.ROLEBYATTACK,
  [WALK]: SpineEnum.ROLEWALK,
};

/**
 * One figure of the cast. Once it is loaded, its animations are changed through act, which also
 * decides how it comes back to waiting: by the 'end' event after a blow, by a timer after a fall.
 */
class Actor extends Box {
  private readonly _spine = this.addChild(SpineBase.create());
  private readonly _isRole: boolean;
  /** Goes back to waiting when the movement ends. */
  private _returns = false;

  constructor(spine: string, title: string, struck: () => void) {
    super();
    // One-letter names, '1' and '2' in the cast, mean the player's figure, which has its own
    // folder and animation names. This must be set before _named is called below.
    this._isRole = spine.length === 1;
    this.name = `figure_${spine}`;
    this._spine.pos(0, 0).scale(SCALE);
    const folder = this._isRole ? GameConfig.roleSpinePath : GameConfig.spinePath;
    this._spine.loadActionByName(`${folder}${spine}.sk`, this._named(SpineEnum.WAIT));
    this._spine.listen('end', this, this._wait);
    // Comes from the animation itself at the moment of the blow, so the count follows what is seen
    // and not the press of a button.
    this._spine.listen('mark', this, () => {
      BubbleNum.create('击', this, -12, -120, '#ffe14d');
      struck();
    });
    const bar = this.addChild(new BloodBar());
    bar.y = -188;
    bar.init('#43ae57', title);
    // A fixed 80 of 100; the blows here don't change it.
    bar.update(80, 100, false);
  }

  act(name: string) {
    const looping = name === SpineEnum.WAIT || name === WALK;
    // Waiting and walking loop, and the fallen stay down until the timer, so none of these go back
    // on 'end'. An attack, a skill or a hit does.
    this._returns = !looping && name !== SpineEnum.DIE;
    this._spine.changePlayByName(this._named(name), looping);
    // A get-up left over from an earlier fall would otherwise break off the new movement.
    timer.clear(this, this._getUp);
    // Asked after the change, so that it is the time of the fall: if that takes 800 ms, the figure
    // gets up after 2000.
    if (name === SpineEnum.DIE) timer.once(this._spine.getPlayTime() + LIE, this, this._getUp);
  }

  override destroy() {
    // Otherwise _getUp could still call act on a figure that is gone.
    timer.clearAll(this);
    this._spine.recovery();
    super.destroy();
  }

  private _wait() {
    // Waiting itself sets _returns to false, so its own 'end' events don't start it over.
    if (this._returns) this.act(SpineEnum.WAIT);
  }

  private _getUp() {
    this.act(SpineEnum.WAIT);
  }

  private _named(name: string): string {
    // Names without an entry in roleNames pass unchanged, for the player too.
    return this._isRole ? (roleNames[name] ?? name) : name;
  }
}

export default {
  title: 'Figures',
  hint: 'Heroes and monsters wait, strike, cast, are hit and fall',
  open(box) {
    box.addChild(
      build({ type: 'Image', props: { skin: 'other/bg_ui.jpg', y: -100, width: 720, height: 1280 } }),
    );
    const blows = build({
      type: 'Label',
      props: { name: 'lb_blows', x: 170, y: 1108, fontSize: 22, color: '#fff6e0' },
    });
    box.addChild(blows);
    let count = 0;
    // Shared by the whole cast, so one press on an attack can raise the count by many.
    const struck = () => {
      blows.text = `${++count} blows have landed`;
    };
    const actors = cast.map(([spine, title], index) => {
      const actor = new Actor(spine, title, struck);
      // Index 5 stands in column 1 of the second row, at 270, 478.
      actor.pos(92 + (index % COLUMNS) * 178, 232 + Math.floor(index / COLUMNS) * 246);
      return box.addChild(actor);
    });
    // Gives back an action for the button; nobody moves until it is tapped.
    const all = (name: string) => () => {
      for (const actor of actors) actor.act(name);
    };
    choices(box, 1030, {
      等待: all(SpineEnum.WAIT),
      攻击: all(SpineEnum.ATTACK),
      技能: all(SpineEnum.SKILL),
      受击: all(SpineEnum.BYATTACK),
      倒下: all(SpineEnum.DIE),
      走路: all(WALK),
    });
    return undefined;
  },
} satisfies Panel;
