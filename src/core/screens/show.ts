/** Fills the kit's small groups: bars, costs, attributes, claim buttons, stars, ranks, red dots. */
import type { Button } from '../../engine/controls/Button';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Label } from '../../engine/controls/Label';
import type { ProgressBar } from '../../engine/controls/ProgressBar';
import {
  type ButtonSize,
  buttonSkin,
  grounds,
  ink,
  qualityCard,
  rankSkins,
  starSkins,
  type Tone,
  tones,
} from '../../layouts/kit/look';
import type { StruckGoodsAddInfo, StruckNatureVo } from '../../protocol/records';
import { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { goods } from '../values/goods';
import { MoneyEnum } from '../values/MoneyEnum';
import { MoneyUtil } from '../values/MoneyUtil';
import { NatureEnum } from '../values/NatureEnum';
import { follow, unfollow } from './follow';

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

function showIcon(label: Label, icon: string) {
  const picture = label.parent?.children.find((child) => child instanceof Image);
  if (picture) picture.skin = icon;
}

function showThing(label: Label, icon: string, text: string) {
  showIcon(label, icon);
  unfollow(label);
  label.text = text;
  showShortage(label, false);
}

/** What a price says of the amount that the player has, when its usual words don't fit. */
type PriceWords = string | ((owned: string) => string);

/** Follows the possessions until the label is given something else to show. */
function showPrice(label: Label, icon: string, needed: number, count: () => number, words: PriceWords) {
  showIcon(label, icon);
  let written: string | undefined;
  follow(label, () => {
    if (written !== undefined && label.text !== written) return unfollow(label);
    const owned = count();
    label.text = written = typeof words === 'string' ? words : words(MoneyUtil.getExp(owned));
    showShortage(label, owned < needed);
  });
}

/** Shows an amount of money in a `cost` line, red while the player has less. What is paid stands there whole. */
export function showCost(
  label: Label,
  moneyType: number,
  amount: number,
  words: PriceWords = String(amount),
) {
  const owned = () => MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(moneyType));
  showPrice(label, MoneyEnum.getMoneyIconPath(moneyType), amount, owned, words);
}

/** Shows an amount of money in a `cost` line that is no price: a balance, a gain. */
export function showMoney(label: Label, moneyType: number, amount: number) {
  showThing(label, MoneyEnum.getMoneyIconPath(moneyType), MoneyUtil.getExp(amount));
}

/** Shows a reward in a `cost` line; without one the line is empty. */
export function showReward(
  label: Label,
  reward: StruckReward | undefined,
  words: (amount: number) => string = MoneyUtil.getExp,
) {
  showThing(label, reward ? goods.icon(reward) : '', reward ? words(reward.num) : '');
}

const itemIcon = (id: number) => goods.icon(new StruckReward({ type: GoodsTypeEnum.ITEM, id }));

/** Shows an item in a `cost` line as owned/needed, red while the bag holds fewer. */
export function showItemCost(
  label: Label,
  itemId: number,
  needed: number,
  words: PriceWords = (owned) => `${owned}/${MoneyUtil.getExp(needed)}`,
) {
  showPrice(label, itemIcon(itemId), needed, () => goods.count(itemId, false), words);
}

/** Shows how many of an item the bag holds in a `cost` line that is no price, or only the given words. */
export function showItem(label: Label, itemId: number, words?: string) {
  if (words === undefined) showPrice(label, itemIcon(itemId), 0, () => goods.count(itemId, false), String);
  else showThing(label, itemIcon(itemId), words);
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
      field.getChildByName<Label>('caption')!.text = caption;
      field.getChildByName<Label>('value')!.text = sign + value;
    });
}

/** Gives a button the tone of the verb that it bears now. */
export function showTone(button: Button, tone: Tone, size: ButtonSize) {
  button.skin = buttonSkin(tone, size);
  button.labelStrokeColor = tones[tone];
}

/** `ahead`: its day is still to come, which needs no seal. */
export type ClaimState = 'ahead' | 'notYet' | 'ready' | 'claimed';

/** Shows the button of a `claim` while its reward can be taken, and else one of its seals. */
export function showClaim(button: Button, state: ClaimState) {
  button.visible = state === 'ready';
  button.goesOn = true;
  const around = button.parent!;
  around.getChildByName('img_wdc')!.visible = state === 'notYet';
  around.getChildByName('img_ylq')!.visible = state === 'claimed';
}

/** The qualities by their colours, for cards that are tinted by a state or a rank. */
export const tints = { GREEN: 1, BLUE: 2, PURPLE: 3, GOLD: 4, ORANGE: 5 } as const;

/** Tints the ground of a `card`, its `img_bg`, by a quality; without one it is plain again. */
export function tintCard(ground: Image, quality?: number) {
  ground.skin = quality === undefined ? grounds.card.skin : qualityCard(quality);
}

/** Lights this many of the `stars`; those beyond `most` are not seen. */
export function showStars(box: Control, lit: number, most = box.numChildren) {
  box.children.forEach((star, index) => {
    star.visible = index < most;
    (star as Image).skin = index < lit ? starSkins.lit : starSkins.dark;
  });
}

/** Shows a place, counted from 1, in a `rank`; a dash for 0. */
export function showRank(box: Control, place: number) {
  box.getChildByName<Image>('img_medal')!.skin = rankSkins[place - 1] ?? '';
  const label = box.getChildByName<Label>('lb_place')!;
  label.text = place || '-';
  label.fontSize = place > 999 ? 22 : 28;
}

/** Shows one of the `badges`. */
export function showBadge(box: Control, kind: string) {
  for (const badge of box.children) badge.visible = badge.name === kind;
}

const DOT = { name: 'img_dot', skin: 'publicUI/img_ts.png', size: 28 };
/** On an item's cell a dot is smaller, so that it hides no icon. */
const DOT_SHARE = 0.26;

/** Puts a red dot on the upper right corner of a button, a tab (`tab.items[0]`) or a cell, or takes it off. */
export function showDot(control: Control, due: unknown) {
  const size = Math.min(DOT.size, Math.round(control.width * DOT_SHARE));
  let dot: Image | undefined = control.getChildByName<Image>(DOT.name);
  if (!dot && due) {
    dot = control.addChild(new Image().size(size, size));
    dot.name = DOT.name;
    dot.skin = DOT.skin;
  }
  if (!dot) return;
  dot.pos(control.width - size - control.inset, -2).visible = !!due;
}
