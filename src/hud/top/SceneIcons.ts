import { UserModel } from '../../account/player/UserModel';
import { Effect } from '../../core/effects/Effect';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { timer } from '../../engine/time/time';
import { medallions } from '../../layouts/mainUI/parts';
import { toTavern } from '../../world/SceneDrops';
import { SceneModel } from '../../world/SceneModel';
import type { TopView } from './TopView';

const PERIOD = 2000;
const levels = { ENCOUNTER: 32, CONQUER: 5 };
/** The encounter stands left of the conquest, or in its place. */
const places = { LEFT: 0, RIGHT: 78 };

/** What was met on the road: other players to challenge, and heroes to win over. */
export class SceneIcons {
  constructor(private readonly _view: TopView) {
    _view.btn_encounter.listen('tap', this, this.enter_encounter);
    _view.btn_conquer.listen('tap', this, this.enter_conquer);
    timer.loop(PERIOD, this, this.updateIcon);
  }

  private updateIcon() {
    const { btn_encounter, btn_conquer } = this._view;
    const { level } = UserModel.instance;
    const { playerAvatarMap, playerID, conquerDropMap } = SceneModel.install;
    const strangers = playerAvatarMap.size - Number(playerAvatarMap.has(playerID));
    this._offer(btn_encounter, level >= levels.ENCOUNTER && strangers > 0);
    this._offer(btn_conquer, level >= levels.CONQUER && conquerDropMap.size > 0);
    btn_encounter.x = btn_conquer.visible ? places.LEFT : places.RIGHT;
  }

  private _offer(icon: Control, isThere: boolean) {
    if (icon.visible === isThere) return;
    icon.visible = isThere;
    Effect.toggleEffect('yqgx', icon, isThere, medallions.small.x, medallions.small.y);
  }

  private enter_encounter() {
    UIManager.jumpPage(UIEnum.ENCOUNTER, 0);
  }

  /** One hero at a time: the tavern has a single seat for whoever is to be sealed. */
  private enter_conquer() {
    const { conquerDropMap } = SceneModel.install;
    if (!conquerDropMap.size) return;
    toTavern(Math.min(...conquerDropMap.keys()));
  }
}
