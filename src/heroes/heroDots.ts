/**
 * The red dots of the heroes, all in the word of the lineup screen: tab 1 says that a slot can take a hero, and
 * every slot of the lineup has a tab for each kind of training.
 */
import { UserModel } from '../account/player/UserModel';
import type { GeneralBaseVo } from '../config/heroes';
import { TipManager } from '../core/prompts/TipManager';
import { type ScreenName, UIEnum } from '../core/screens/UIEnum';
import { GoodsModel } from '../items/GoodsModel';
import { ListMode } from '../items/goodsLists';
import { LINEUP_SLOTS, nextSlotFunction } from '../protocol/heroes';
import type { StruckGeneral } from '../protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../protocol/things';
import { Culture, TrainingFunction } from '../protocol/training';
import { GeneralModel } from './GeneralModel';

const FREE_SLOT_TAB = 1;

const { APTITUDE, DEIFYING } = TrainingFunction;

const model = GeneralModel.instance;
const user = UserModel.instance;

type Hint = (hero: StruckGeneral, record: GeneralBaseVo) => boolean;

/** In the order of the training screen's tabs. */
const hints: Hint[] = [canLevelUp, canCultivate, canRise, canRefine, canDeify];

/** The tab that tells of a kind of training, counted from 0, for the hero in a slot. */
export const trainingTab = (pos: number, kind: number): number => pos + LINEUP_SLOTS.length * kind + 1;

export const hasTrainingDot = (pos: number): boolean =>
  hints.some((_, kind) => user.getReddotStatusBySub(UIEnum.GENERAL, trainingTab(pos, kind)));

/** Whether the lineup may grow by one; with `tell`, a tip says why not. */
export const isNextSlotOpen = (tell = false): boolean =>
  user.checkFunctionOpenByName(UIEnum.GENERAL, nextSlotFunction(model.intoCount), tell);

/** How many more heroes may join the lineup by now: the places open one after the other. */
function openPlaces(): number {
  const { intoCount } = model;
  const isClosed = (_: number, filled: number) =>
    filled >= intoCount && !isOpen(UIEnum.GENERAL, nextSlotFunction(filled));
  const closed = LINEUP_SLOTS.findIndex(isClosed);
  return (closed < 0 ? LINEUP_SLOTS.length : closed) - intoCount;
}

/** How many of the empty slots can take somebody: the others are closed still. */
export const fillablePlaces = (): number => (candidates(ListMode.LINEUP).length ? openPlaces() : 0);

export const canFillAssist = (): boolean => isOpen(UIEnum.GENERAL_POS) && updateTipKarma();

export function updateTip() {
  if (isOpen(UIEnum.GENERAL)) write(FREE_SLOT_TAB, fillablePlaces() > 0 || canFillAssist());
}

/** Whether a free assist slot could take a hero who completes a bond. */
export function updateTipKarma(): boolean {
  model.setNeedCurKarmaIdArr();
  if ([...model.karmaGeneral.values()].every(Boolean)) return false;
  return candidates(ListMode.ASSIST).some(
    ({ cell, goods_id }) => !cell && model.isNeedKarmaByGoodsid(goods_id),
  );
}

export function updateTrainTip() {
  for (const [pos, hero] of model.baseInfo)
    for (const [kind, hint] of hints.entries())
      write(trainingTab(pos, kind), !!hero && hint(hero, model.recordOf(hero)));
}

function canLevelUp({ lv }: StruckGeneral): boolean {
  return lv < user.level && model.upgradeItem.some(({ id }) => has(id, 1));
}

function canCultivate({ streng }: StruckGeneral, record: GeneralBaseVo): boolean {
  const { cultrue1, cultrue2, cultrue_max } = model.config;
  if (streng >= cultrue_max) return false;
  const stepOf = (type: number) => model.cultrueVos.get(`${streng}_${type}`);
  const step = [Culture.PLAIN, Culture.ADVANCED, Culture.BREAKTHROUGH].map(stepOf).find(Boolean);
  if (!step || user.level < step.role_lv) return false;
  if (!affords(step, step.type === Culture.ADVANCED ? cultrue2 : cultrue1)) return false;
  const needed = stepOf(Culture.BREAKTHROUGH)?.generals;
  if (!needed) return true;
  const counted = model.cultrueDic.get(record.id) ?? -1;
  // The bag's count may include the hero itself.
  return counted < 0 ? has(record.reborn, needed + 1) : counted >= needed;
}

/** By a star, or at the last star by a step of the soul. */
function canRise({ soul_lv, soul_star }: StruckGeneral, record: GeneralBaseVo): boolean {
  const { star_id, soul_id, soul_max, soul_star_max } = model.config;
  if (record.hasNextStar) return affords(model.starVos.get(record.star), star_id);
  if (!record.soul || (soul_lv >= soul_max && soul_star >= soul_star_max)) return false;
  return affords(
    model.soulVos.get(`${record.soul}_${soul_lv}_${soul_star === soul_star_max ? 1 : 0}`),
    soul_id,
  );
}

function canRefine({ id }: StruckGeneral, { attack_limit }: GeneralBaseVo): boolean {
  const { scrutiny_id1, scrutiny_id2, scrutiny_cost } = model.config;
  if (!isOpen(UIEnum.GENERAL, APTITUDE) || !attack_limit || model.attrDic.get(id)) return false;
  return has(scrutiny_id1, scrutiny_cost) || has(scrutiny_id2, scrutiny_cost);
}

function canDeify({ isGod }: StruckGeneral, { consume }: GeneralBaseVo): boolean {
  return isOpen(UIEnum.GENERAL, DEIFYING) && consume > 0 && !isGod && has(model.config.god_item, consume);
}

const candidates = (mode: number) => GoodsModel.install.getGoodsByIndex(GoodsTypeEnum.GENERAL, mode);
const isOpen = (name: ScreenName, sub = 1) => user.checkFunctionOpenByName(name, sub, false);
const write = (tab: number, on: boolean) => user.updateReddotStatus(UIEnum.GENERAL, tab, on ? 1 : 0);
const has = (id: number, count: number) => GoodsModel.install.getGoodsCount(id) >= count;
const affords = (step: { cost: number; coin: number } | undefined, item: number) =>
  !!step && has(item, step.cost) && TipManager.checkMoney(step.coin, MoneyTypeEnum.COIN, false);
