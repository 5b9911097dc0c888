/** Fills what the screens of heroes share: name plates, stars, skills. */
import type { GeneralBaseVo, KarmaVo } from '../config/heroes';
import { LanguageManager } from '../core/data/LanguageManager';
import { GameConfig } from '../core/GameConfig';
import { showStars } from '../core/screens/show';
import type { Control } from '../engine/controls/Control';
import type { Image } from '../engine/controls/Image';
import type { Label } from '../engine/controls/Label';
import type { StruckGeneral } from '../protocol/records';
import { GeneralModel } from './GeneralModel';

/** How large a hero stands on the stage of a page. */
export const STAGE_SCALE = 1.04;

const NONE = 41;

/** What stands in the place of a skill or a bond that a hero doesn't have. */
export const noneText = () => LanguageManager.getLang(NONE);

/** `marks`: 1 for a star that is lit, 0 for one still to gain. */
export function showStarList(row: Control, marks: readonly number[]) {
  showStars(row, marks.filter(Boolean).length, marks.length);
}

interface NamePlate {
  box_name: Control;
  img_pz: Image;
  img_name: Image;
  img_fs: Image;
  lb_pylv: Label;
  lb_lv: Label;
  list_xx: Control;
}

/** A record without a hero is shown untrained; without a record the plate is away. */
export function showNamePlate(view: NamePlate, record: GeneralBaseVo | undefined, hero?: StruckGeneral) {
  view.box_name.visible = !!record;
  view.img_fs.visible = hero?.isGod === 1;
  if (!record) return;
  view.img_pz.skin = `detailsUI/${record.rawQuality}.png`;
  view.img_name.skin = record.nameSkin;
  view.lb_pylv.text = hero?.streng ? `+${hero.streng}` : '';
  view.lb_lv.text = `Lv.${hero?.lv ?? 1}`;
  showStarList(view.list_xx, GeneralModel.instance.getStarList(record.id));
}

export interface ShownSkill {
  kind: string;
  name: string;
  des: string;
  icon: string;
}

/** A hero's normal and anger skill, each under the numbered text that says which it is. */
export function skillsOf(record: GeneralBaseVo | undefined, kinds: readonly number[]): ShownSkill[] {
  return [record?.skill, record?.skill_id].map((id, index) => {
    const skill = id ? GeneralModel.instance.skillVos.get(id) : undefined;
    return {
      kind: LanguageManager.getLang(kinds[index]),
      name: skill?.name ?? noneText(),
      des: skill?.des ?? '',
      icon: skill ? `${GameConfig.iconPath}skill/${skill.icon}.png` : '',
    };
  });
}

export interface ShownBond {
  /** Absent where the table has no such bond. */
  bond?: KarmaVo;
  isActive: boolean;
}

/** A record's fate bonds; none is active without a hero. */
export function bondsOf(record: GeneralBaseVo | undefined, hero?: StruckGeneral): ShownBond[] {
  const model = GeneralModel.instance;
  return (record?.karma ?? []).map(Number).map((id) => ({
    bond: model.karmaVos.get(id),
    isActive: !!hero && model.isActivationKarma(id, hero),
  }));
}
