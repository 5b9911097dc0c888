/** What the forge's screens draw alike. */
import { Effect } from '../../core/effects/Effect';
import { SoundManager } from '../../core/effects/SoundManager';
import { NatureEnum } from '../../core/values/NatureEnum';
import type { Control } from '../../engine/controls/Control';
import { type CellForm, GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import { GoodsModel } from '../../items/GoodsModel';
import type { GoodsValue } from '../../items/GoodsTool';

export const NO_EQUIP_CHOSEN = 25;

export const attributeCaption = (type = 0) => `${NatureEnum.getNameByType(type)}：`;

/** Shows one thing without name and count in a holder, and returns its cell. */
export function showCell(
  holder: Control,
  thing: GoodsValue | undefined,
  form: CellForm = {},
): GoodsBaseRender {
  const cell =
    holder.children.find((child) => child instanceof GoodsBaseRender) ??
    holder.addChild(new GoodsBaseRender(form));
  cell.showNumLabel(false);
  cell.dataSource = thing;
  return cell;
}

/** The piece above the anvil; a tap tells about it. */
export const showPiece = (holder: Control, equipId = '') =>
  showCell(holder, GoodsModel.install.goodslist.get(equipId), { tip: true });

/** Sparks over what has become better; every blow has its own. */
export function sparks(control: Control) {
  Effect.removeEffect('starup', control);
  Effect.addEffect('starup', control, 0, 0, false);
}

export function celebrate(controls: Control | Control[], cue: 'upgrade' | 'success' = 'upgrade') {
  for (const control of [controls].flat()) sparks(control);
  SoundManager.playCue(cue);
}
