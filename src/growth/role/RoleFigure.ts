/*
 * Builds the player's figure from a body, a title and up to three companions. Calling dress again
 * updates the same figure: the body and title are permanent children, while guard, mount and wing
 * are made, reused or destroyed according to the look. A screen that hides calls undress, and the
 * next dress makes the companions anew.
 */
import { looks, UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import type { StruckSceneUser } from '../../protocol/records';
import { Companion, type CompanionPlace } from '../../world/actors/Companion';
import { hasGuard, hasMount } from '../../world/actors/looks';
import { MountModel } from '../mount/MountModel';

/** From the body's feet; the last stands farthest back. */
const PLACES = {
  guard: { name: 'guard', x: -222, y: -30, scale: 0.65, sway: -10 },
  mount: { name: 'mount', x: 208, y: 24, scale: 0.8, sway: 0 },
  wing: { name: 'wing', x: -5, y: 0, scale: 1, sway: 10 },
} satisfies Record<string, CompanionPlace>;
/**
 * Negative is upwards: the title's lower edge lies 350 above the feet, and its anchor at the
 * bottom centre lets taller pictures grow away from the head.
 */
const TITLE_FOOT = -350;

type PartName = keyof typeof PLACES;

/**
 * Just the fields that dress reads, so a caller may put a look together from several sources.
 */
export type RoleLook = Pick<StruckSceneUser, 'sex' | 'skin' | 'wing_stage' | 'month_state' | 'title_id'>;

/** The role at full size with guard, mount, wing and title. Its feet stand on its origin. */
export class RoleFigure extends Sprite {
  private readonly _body = this.addChild(new SpineBase()).pos(0, 0);
  private readonly _title = this.addChild(new Image()).pos(0, TITLE_FOOT);
  /**
   * Holds an entry only while that part is worn.
   */
  private readonly _parts = new Map<PartName, Companion>();

  constructor() {
    super();
    assign(this._title, { name: 'title', anchorX: 0.5, anchorY: 1 });
  }

  dress({ sex, skin, wing_stage, month_state, title_id }: RoleLook) {
    // The same id can mean another picture for another kind or sex, so all three go into the
    // search.
    const picture = (id: number, kind: number) => UserModel.instance.getUserSkin(id, kind, sex);
    this._body.loadActionByPlay(`${GameConfig.roleSpinePath}${sex}.sk`, SpineEnum.ROLEWAIT);
    // The order of these three calls sets the depth. Each new part goes in at index 0, so on a
    // first dressing the wing ends up behind the mount, the mount behind the guard, and all of
    // them behind the body.
    this._wear('guard', GameConfig.playerPath, hasGuard(skin) && picture(skin, looks.BODY));
    this._wear('mount', GameConfig.mountPath, hasMount(month_state) && picture(month_state, looks.MOUNT));
    // A stage of 0 passes through as 0, which _wear takes for no wing.
    this._wear('wing', GameConfig.wingPath, wing_stage && picture(wing_stage, looks.WING));
    const title = picture(title_id, looks.TITLE);
    this._title.skin = title ? `${GameConfig.titlePath}${title}.png` : '';
  }

  /** Lets go of all that moves by itself; for a screen that hides. */
  undress() {
    for (const part of this._parts.values()) part.destory();
    // Without this, _wear would find the destroyed companions and try to dress them again.
    this._parts.clear();
  }

  private _wear(name: PartName, folder: string, res: number | false) {
    const known = this._parts.get(name);
    // Both false and 0 mean that nothing is worn, and a part from an earlier look goes away.
    if (!res) {
      known?.destory();
      this._parts.delete(name);
      return;
    }
    // A known part keeps its place among the children and only changes its picture.
    const part = known ?? this.addChildAt(new Companion(PLACES[name]), 0);
    this._parts.set(name, part);
    // Counted from the fixed place each time, so offsets don't add up over several mounts: an
    // offset of 10 gives 24 + 10 = 34.
    if (name === 'mount') part.y = PLACES.mount.y + MountModel.instance.getMountUIOffy(res);
    part.wear(`${folder}${res}_ui.atlas`);
  }
}
