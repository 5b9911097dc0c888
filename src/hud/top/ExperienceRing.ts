import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { peek } from '../../core/screens/peek';
import type { Control, Touch } from '../../engine/controls/Control';
import { Label } from '../../engine/controls/Label';
import { Sprite } from '../../engine/controls/Sprite';
import { Stage } from '../../engine/Stage';
import { ink } from '../../layouts/kit/look';

const MIDDLE = 60;
const RADIUS = 62;
/** The arc at the right of the head, in degrees; it fills from its lower end upwards. */
const ARC = { from: 328, to: 112, length: 144 };

/** How far the level has come. A pointer over it shows the figures. */
export class ExperienceRing {
  private readonly _sector = new Sprite();
  private readonly _expLabel = assign(new Label(), {
    name: 'lb_exp',
    fontSize: 20,
    color: ink.lightGain,
    stroke: 4,
    strokeColor: ink.stroke,
    mouseEnabled: false,
  });

  constructor(ring: Control) {
    ring.mask = this._sector;
    peek(
      [ring],
      (_, touch) => this.onExpLabelHandler(touch),
      () => this._expLabel.removeSelf(),
    );
    for (const event of [EventEnum.USER_DATA_COMPLETED, EventEnum.UPDATE_LV, EventEnum.UPDATE_MONEY])
      MessageManager.on(event, this, this.updateExp);
  }

  private updateExp() {
    const missing = Math.floor((1 - UserModel.instance.levelShare) * ARC.length);
    const drawing = this._sector.drawing.clear();
    if (missing < ARC.length) drawing.pie(MIDDLE, MIDDLE, RADIUS, ARC.from + missing, ARC.to, '#f2ceaa');
  }

  private onExpLabelHandler({ x, y }: Touch) {
    const { userData, currentAttraddBase } = UserModel.instance;
    if (!userData || !currentAttraddBase) return;
    this._expLabel.text = `${userData.exp}/${currentAttraddBase.exp}`;
    Stage.root.addChild(this._expLabel.pos(x, y));
  }
}
