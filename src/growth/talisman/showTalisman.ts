/** What the talisman's screens share. */
import { GeneralAvatar } from '../../battle/figures/GeneralAvatar';
import type { TalismanVo } from '../../config/talisman';
import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { GeneralModel } from '../../heroes/GeneralModel';
import { noneText } from '../../heroes/showHero';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { LingBaoModel } from './LingBaoModel';

export const STAGE_TEXT = 125;

const BADGES = ['talismanUI/img_atk.png', 'talismanUI/img_def.png', 'talismanUI/img_hp.png'];

/** Shows a talisman with its name and badge. It strikes once, and then hovers. */
export function showTalisman(view: { spr_lb: Control; lb_name: Label; img_type: Image }, record: TalismanVo) {
  hideTalisman(view);
  view.spr_lb.addChild(GeneralAvatar.create()).init(record);
  strike(view);
  view.lb_name.text = record.name;
  view.img_type.skin = BADGES[record.type - 1];
}

export function hideTalisman(view: { spr_lb: Control }) {
  for (const figure of figuresIn(view)) figure.destory();
}

/** Lets the talisman that is shown strike once. */
export function strike(view: { spr_lb: Control }) {
  for (const figure of figuresIn(view)) figure.setAction(ActionEnum.ATTACK);
}

const figuresIn = ({ spr_lb }: { spr_lb: Control }) =>
  [...spr_lb.children].filter((one) => one instanceof GeneralAvatar);

export const skillDes = (record: TalismanVo | undefined): string =>
  GeneralModel.instance.skillVos.get(record?.skill ?? 0)?.des ?? noneText();

export const openRules = () => UIManager.flushdata(UIEnum.PANEL_TIP, LingBaoModel.instance.configVo.tips);

export const openPreview = (type: number) =>
  UIManager.dispatch(UIEnum.LINGBAO_EXPLAN, EventEnum.LINGBAO_EXPLAN_CHOICE, type);
