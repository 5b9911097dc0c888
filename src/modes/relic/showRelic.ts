/** What the castle's screens share. */
import { sharedTips } from '../../config/sharedTips';
import { TipManager } from '../../core/prompts/TipManager';
import { showShortage } from '../../core/screens/show';
import { findGoods } from '../../core/values/goods';
import { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { GoodsTypeEnum } from '../../protocol/things';
import { RelicModel } from './RelicModel';

export const tips = { SHORT: 152, NEEDS_LEVEL: 154 };
export const texts = {
  PIECES: 88,
  MINUTES: 146,
  OPENS_AT: 196,
  AT_TOP: 235,
  LONG_MINUTES: 272,
  SPIRIT_OPENS_AT: 317,
};

const model = RelicModel.instance;

/** The picture of what a building produces. */
export const outputIcon = (type: number): string =>
  findGoods(GoodsTypeEnum.ITEM, model.getOutputVo(type, 1)?.icon_res ?? 0)?.skin ?? '';

/** Relic points in a cost line, beside their picture: they are what the first building produces. */
export function showPoints(label: Label, text: string | number, needed = 0) {
  const icon = label.parent?.children.find((child) => child instanceof Image);
  if (icon) icon.skin = text === '' ? '' : outputIcon(1);
  label.text = text;
  showShortage(label, model.points < needed);
}

/** Whether a level can be bought at this price; if not, the player is told why. */
export function checkPrice(points = 0): boolean {
  const refusal = points < 1 ? sharedTips.SKILL_AT_TOP : model.points < points ? tips.SHORT : undefined;
  if (refusal) TipManager.install.showTip(refusal);
  return !refusal;
}
