/*
 * Shows one randomly chosen player from the scene's avatar map, to be challenged or dismissed.
 * jump picks the avatar, and flushData fills the view from its record and remembers the id that
 * both buttons use later. Either button passes that id on, to the proxy or in a notification, and
 * then hides the screen.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { levelText } from '../../core/values/levelText';
import { StringUtils } from '../../core/values/StringUtils';
import { RoleFigure } from '../../growth/role/RoleFigure';
import { GoodsBagRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { encounterUIUI } from '../../layouts/encounterUIUI';
import { showVip } from '../../social/showPerson';
import { Assist } from '../../world/Assist';
import type { PlayerAvatar } from '../../world/actors/PlayerAvatar';
import { Scene } from '../../world/Scene';
import { SceneModel } from '../../world/SceneModel';
import { EncountProxy } from './EncountProxy';

const FIGURE_SCALE = 0.75;
const NOBODY = '路上还没有人，过一会儿再看看';

/** A player met on the road: challenge them, or let them go. */
export class EncountModule extends screen(encounterUIUI) {
  private readonly _figure = this.view.spr_role.addChild(new RoleFigure()).scale(FIGURE_SCALE);
  private _playerid = 0;

  constructor() {
    super();
    showGoods(this.view.list_item, SceneModel.install.encounterConfigVo.items, {
      form: GoodsBagRender,
      align: 'center',
    });
    this.onTap(this.view.btn_gb, this._letGo);
    this.onTap(this.view.btn_tz, this._challenge);
  }

  /** Shows any one of those who wait by the road. */
  override jump() {
    const { playerAvatarMap, playerID } = SceneModel.install;
    // Spreading the map gives pairs of id and avatar; the player's own id is dropped, so nobody is
    // offered themselves.
    const met = [...playerAvatarMap].filter(([id]) => id !== playerID).map(([, avatar]) => avatar);
    // Math.random stays below 1, so with three met the index is 0, 1 or 2 and never past the end.
    if (met.length) this.flushData(met[Math.floor(Math.random() * met.length)]);
    else TipManager.install.showPrompt(NOBODY);
  }

  override flushData(other: PlayerAvatar) {
    const { view } = this;
    const { playerid, nickname, lv, vip, power } = other.struck;
    other.forceClear();
    Scene.my?.forceClear();
    // Just the id is kept for the buttons; the proxy needs it later to take the player out of the
    // map.
    this._playerid = playerid;
    // The skin of 0 has to follow the spread, as the later key wins over the one in the record.
    this._figure.dress({ ...other.struck, skin: 0 });
    view.fc_zdlsz.text = StringUtils.getNumberLabel(power, undefined, 2);
    view.lb_lv.text = levelText(lv);
    view.lb_name.text = nickname;
    showVip(view.img_vip, vip);
    this.show();
  }

  override destory() {
    super.destory();
    this.view.destroy();
  }

  protected override unSubscribe() {
    this._figure.undress();
  }

  private _letGo() {
    Assist.target = undefined;
    MessageManager.event(EventEnum.ENCOUNT_CANCEL_PK, this._playerid);
    this.hide();
  }

  private _challenge() {
    EncountProxy.instance.challenge(this._playerid);
    this.hide();
  }
}
