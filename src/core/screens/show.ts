/** Fills the kit's small groups: bars, costs, attributes, claim buttons, cards. */
import type { Button } from '../../engine/controls/Button';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Label } from '../../engine/controls/Label';
import type { ProgressBar } from '../../engine/controls/ProgressBar';
import { grounds, ink, qualityCard } from '../../layouts/kit/look';
import type { StruckGoodsAddInfo, StruckNatureVo } from '../../protocol/records';
import { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { goods } from '../values/goods';
import { MoneyEnum } from '../values/MoneyEnum';
import { MoneyUtil } from '../values/MoneyUtil';
import { NatureEnum } from '../values/NatureEnum';

/** Fills a `progress` bar and writes its figures; a bar that needs nothing is full. */
export function showProgress(
  bar: ProgressBar,
  reached: number,
  needed: number,
  figures = `${reached}/${needed}`,
) {
  bar.value = needed > 0 ? reached / needed : 1;
  const label = bar.children.find((child) => child instanceof Label);
  if (label) label.text = figures;
}

const usualColors = new WeakMap<Label, string>();

/** Turns a text red while the player has too little, and back. */
export function showShortage(label: Label, short: boolean) {
  if (!usualColors.has(label)) usualColors.set(label, label.color);
  label.color = short ? ink.short : usualColors.get(label)!;
}

function showPrice(label: Label, icon: string, text: string, enough: boolean): boolean {
  const picture = label.parent?.children.find((child) => child instanceof Image);
  if (picture) picture.skin = icon;
  label.text = text;
  showShortage(label, !enough);
  return enough;
}

/** Shows an amount of money in a `cost` line, red when the player has less. Answers whether it is enough. */
export function showCost(label: Label, moneyType: number, amount: number): boolean {
  const owned = MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(moneyType));
  return showPrice(label, MoneyEnum.getMoneyIconPath(moneyType), MoneyUtil.getExp(amount), owned >= amount);
}

/** Shows an amount of money in a `cost` line that is no price: a balance, a gain. */
export function showMoney(label: Label, moneyType: number, amount: number) {
  showPrice(label, MoneyEnum.getMoneyIconPath(moneyType), MoneyUtil.getExp(amount), true);
}

/** Shows an item in a `cost` line as owned/needed, red when the bag holds fewer. Answers whether they are enough. */
export function showItemCost(label: Label, itemId: number, needed: number): boolean {
  const owned = goods.count(itemId, false);
  const icon = goods.icon(new StruckReward({ type: GoodsTypeEnum.ITEM, id: itemId }));
  return showPrice(label, icon, `${MoneyUtil.getExp(owned)}/${MoneyUtil.getExp(needed)}`, owned >= needed);
}

/** An attribute as messages have it, or as a pair: its type and value, or its finished words. */
export type Attribute =
  | StruckNatureVo
  | StruckGoodsAddInfo
  | readonly [type: number, value: number]
  | readonly [caption: string, value: string | number];

function wordsOf(attribute: Attribute, decimals: number): [caption: string, value: string] {
  const [type, value] =
    'add_module' in attribute
      ? [attribute.add_module, attribute.add_num]
      : 'type' in attribute
        ? [attribute.type, attribute.value]
        : attribute;
  if (typeof type === 'string') return [type, String(value)];
  return [NatureEnum.getNameByType(type), NatureEnum.getNatureValue(type, Number(value), decimals)];
}

/** Fills the fields of `attributes` in order and hides those that are left over. `sign` stands before each value. */
export function showAttributes(
  box: Control,
  attributes: readonly Attribute[],
  { sign = '', decimals = 0 } = {},
) {
  box.children
    .flatMap((line) => line.children)
    .forEach((field, index) => {
      field.visible = index < attributes.length;
      if (!field.visible) return;
      const [caption, value] = wordsOf(attributes[index], decimals);
      field.getChildByName<Label>('caption').text = caption;
      field.getChildByName<Label>('value').text = sign + value;
    });
}

export type ClaimState = 'notYet' | 'ready' | 'claimed';

/** Shows the button of a `claim` while its reward can be taken, and else one of its seals. */
export function showClaim(button: Button, state: ClaimState) {
  button.visible = state === 'ready';
  const around = button.parent!;
  around.getChildByName('img_wdc').visible = state === 'notYet';
  around.getChildByName('img_ylq').visible = state === 'claimed';
}

/** Tints the ground of a `card`, its `img_bg`, by a quality; without one it is plain again. */
export function tintCard(ground: Image, quality?: number) {
  ground.skin = quality === undefined ? grounds.card.skin : qualityCard(quality);
}
