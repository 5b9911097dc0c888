/** A hero grows by levels, culture, stars, soul and deifying. What these are worth is in `heroGrowth.ts`. */

import { numbersIn } from '../../../src/basics/numbers';
import {
  GeneralBaseVo,
  GeneralConfigVo,
  GeneralCultureVo,
  GeneralUpgradeVo,
  GeneralUpstarVo,
  SoulVo,
} from '../../../src/config/heroes';
import { sharedTips } from '../../../src/config/sharedTips';
import { SOUL_FORM_LEVEL } from '../../../src/protocol/heroes';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import {
  Culture,
  Deifying,
  Feeding,
  Rising,
  Rqst10905,
  Rqst10906,
  Rqst10907,
  Rqst10911,
  Rspd10905,
  Rspd10906,
  Rspd10907,
  Rspd10911,
  SoulStep,
  TrainingFunction,
} from '../../../src/protocol/training';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { levelChanges, wealth } from '../account/money';
import { listed } from '../heroes/heroDetails';
import { attributesOf, type Hero, heroesOf, heroOf, spareCopies, train } from '../heroes/heroes';
import { timesTaken } from '../heroes/heroGrowth';
import { needOpen } from '../heroes/lineup';
import { did } from '../hud/deeds';
import { bag, countOf, items, money, take, takePiece, tellPieces } from '../items/bag';

/**
 * Answers the requests that raise a hero and works out what a hero's training has cost. A request
 * passes its step, or none when the player only asks, to `after`, which runs it, tells the piece
 * and reads the hero again; the reply then shows that hero and, through `infoOf`, what the next
 * step would add. The steps first check whether they may happen, then take the price, and save
 * through `train` or, for stars, in the bag piece. `spentOnTraining` reads the same sheets
 * backwards, so a changed price or order of steps concerns both directions.
 */
const tips = {
  ABOVE_PLAYER: 4,
  PLAYER_TOO_LOW: 5,
  LAST_STAR: 6,
  SOUL_FULL: 63,
  CULTURE_FULL: 67,
  LAST_LEVEL: 545,
  NEEDS_FORM: 547,
};

const config = () => records(GeneralConfigVo)[0];

/**
 * Item and coins go to `take` in one call. Amounts of zero are left out, so a step with cost 5 and
 * coin 0 asks for the item alone.
 */
function pay(player: Player, item: number, { cost, coin }: { cost: number; coin: number }) {
  const coins = money(MoneyTypeEnum.COIN, coin);
  take(
    player,
    [items(item, cost), coins].filter(({ num }) => num),
  );
}

export function takeCopies(player: Player, hero: Hero, count: number) {
  const copies = spareCopies(player, hero);
  // The count is checked before the first copy goes, so a refusal here leaves all copies in the
  // bag.
  if (copies.length < count) throw new Refusal(sharedTips.TOO_FEW);
  for (const { id } of copies.slice(0, count)) takePiece(player, id);
}

/** Takes a step, where there is one, and returns the hero as it is then. */
function after(player: Player, id: string, step?: (player: Player, hero: Hero) => void): Hero {
  if (step) {
    step(player, heroOf(player, id));
    tellPieces(player, [id]);
  }
  // The hero is read anew because a step may have changed its record: `raiseStar` swaps the id in
  // the bag piece, and the reply must show the new one.
  return heroOf(player, id);
}

/** The hero's figures, and what the next step adds to them. */
function infoOf(player: Player, hero: Hero, next: Partial<Hero> | undefined) {
  const now = attributesOf(player, hero);
  // The present figures are listed twice, and the gains follow as a third group only when there is
  // a next step.
  const info = [...listed(now), ...listed(now)];
  if (!next) return info;
  // The next step is laid over a copy of the hero, so a preview saves nothing. An attack of 100
  // that would become 115 is listed as a gain of 15.
  const { att, def, hp } = attributesOf(player, { ...hero, ...next });
  return [...info, ...listed({ ...now, att: att - now.att, def: def - now.def, hp: hp - now.hp })];
}

// Levels

on(Rqst10905, (player, { type, id }) => {
  const hero = after(player, id, type === Feeding.ASK ? undefined : (_, fed) => feed(player, fed, type));
  const { lv, exp } = hero;
  // The preview depends on the last level of the sheet, not on the player's level, so a hero that
  // must wait for its player still shows its next gain.
  const info = infoOf(player, hero, lv < config().lv_max ? { lv: lv + 1 } : undefined);
  player.send(new Rspd10905({ id, old_id: id, lv, exp, info }));
});

/**
 * What it takes to leave level `lv`. The row is found by position, so the sheet must start at
 * level 1 and have no gaps.
 */
const expOfLevel = (lv: number) => records(GeneralUpgradeVo)[lv - 1].exp;

/**
 * Pairs each card with the number at its position in `card_exp`. `feed` and `spentOnTraining` go
 * through the list backwards to use big cards first, which relies on worth rising from first to
 * last. Each call builds a new array, so reversing it in place is harmless.
 */
function cards() {
  const { exp_card1, exp_card2, exp_card3, notes } = config();
  const worth = numbersIn(notes.card_exp);
  return [exp_card1, exp_card2, exp_card3].map((id, index) => ({ id, exp: worth[index] }));
}

const highestLevel = (player: Player) => Math.min(wealth(player).lv, config().lv_max);

/** A hero rises to the player's level at most. What a card brings beyond that is kept until the player rises too. */
function feed(player: Player, hero: Hero, type: number) {
  const cap = highestLevel(player);
  if (type > Feeding.ALL) throw new Refusal(sharedTips.NO_SUCH_STEP);
  // Both limits stop the hero here, but the tip differs: with a last level of 100, a hero at 100
  // gets LAST_LEVEL and one at 60 with a player at 60 gets ABOVE_PLAYER.
  if (hero.lv >= cap) throw new Refusal(hero.lv >= config().lv_max ? tips.LAST_LEVEL : tips.ABOVE_PLAYER);
  let { exp } = hero;
  // Cards leave the bag at once, while the experience only adds up in the local `exp` until `rise`
  // saves it. Counts of zero or less, which come up when nothing is missing any more, take
  // nothing.
  const eat = (card: { id: number; exp: number }, count: number) => {
    if (count <= 0) return;
    take(player, [items(card.id, count)]);
    exp += count * card.exp;
  };
  if (type === Feeding.ALL) {
    let needed = 0;
    // Sums the levels from the hero's own up to the one below the cap. The experience it already
    // holds counts towards this sum.
    for (let level = hero.lv; level < cap; level++) needed += expOfLevel(level);
    const owned = ({ id }: { id: number }) => countOf(player, GoodsTypeEnum.ITEM, id);
    // The biggest cards go first, and rounding down keeps them from overshooting. With 1000
    // needed, 150 held and plenty of cards worth 50, 200 and 500, it eats one of 500, one of 200
    // and three of 50.
    for (const card of cards().reverse())
      eat(card, Math.min(owned(card), Math.floor((needed - exp) / card.exp)));
    const smallest = cards().find(owned);
    // Rounding down can leave a gap. A card still in the bag was held back only because it is
    // worth more than the gap, so one of the smallest closes it: with 30 missing, a card of 50
    // leaves 20 over.
    if (exp < needed && smallest) eat(smallest, 1);
    if (exp === hero.exp) throw new Refusal(sharedTips.TOO_FEW);
  } else eat(cards()[type - Feeding.FIRST_CARD], 1);
  rise(player, { ...hero, exp });
  did(player, 'hero_feed');
}

/** Turns a hero's experience into levels. */
function rise(player: Player, { id, lv, exp }: Hero) {
  // Each level's cost is taken off before the level goes up. With 250 experience and costs of 100
  // and 120, the hero rises twice and keeps 30. At the cap the loop stops and leaves the rest in
  // `exp`.
  for (; lv < highestLevel(player) && exp >= expOfLevel(lv); lv++) exp -= expOfLevel(lv);
  train(player, id, { lv, exp });
}

levelChanges.push((player) => {
  // `exp` is tested first, so heroes without experience need no look at the level sheet.
  const risen = heroesOf(player).filter(({ exp, lv }) => exp && exp >= expOfLevel(lv));
  for (const hero of risen) rise(player, hero);
  tellPieces(
    player,
    risen.map(({ id }) => id),
  );
});

// Culture

on(Rqst10906, (player, { type, id }) => {
  const hero = after(player, id, type === Culture.ASK ? undefined : (_, one) => cultivate(player, one, type));
  const step = cultureStep(hero);
  player.send(
    new Rspd10906({
      id,
      old_id: id,
      lv: hero.streng,
      type: step?.type ?? Culture.PLAIN,
      count: hero.progress,
      info: infoOf(player, hero, step && { streng: hero.streng + 1 }),
      num: spareCopies(player, hero).length,
    }),
  );
});

/**
 * The row whose `lv` equals the hero's culture holds the price of leaving it. At `cultrue_max`
 * there is no step, which ends both the preview and `cultivate`.
 */
const cultureStep = ({ streng }: Hero) =>
  streng < config().cultrue_max ? records(GeneralCultureVo).find(({ lv }) => lv === streng) : undefined;

function cultivate(player: Player, hero: Hero, type: number) {
  const step = cultureStep(hero);
  if (!step) throw new Refusal(tips.CULTURE_FULL);
  // A tap that was made before the last reply may still name the former kind, and with it another price.
  if (type !== step.type) throw new Refusal(sharedTips.NO_SUCH_STEP);
  if (wealth(player).lv < step.role_lv) throw new Refusal(tips.PLAYER_TOO_LOW);
  takeCopies(player, hero, step.generals);
  pay(player, type === Culture.ADVANCED ? config().cultrue2 : config().cultrue1, step);
  const progress = hero.progress + player.random.between(step.progress, step.progress_max);
  // Progress beyond the goal isn't carried over: at 90 of 100, a draw of 15 raises `streng` by one
  // and sets progress back to 0.
  train(player, hero.id, progress < step.count ? { progress } : { streng: hero.streng + 1, progress: 0 });
  did(player, 'culture');
}

// Stars, and after the last one the soul

const risings: Record<number, typeof raiseStar> = { [Rising.STAR]: raiseStar, [Rising.SOUL]: raiseSoul };

on(Rqst10907, (player, { id, type }) => {
  if (type > Rising.SOUL) throw new Refusal(sharedTips.NO_SUCH_STEP);
  // A type without an entry in `risings` gives `after` no step, so the request only asks.
  const hero = after(player, id, risings[type]);
  const soul = soulStep(hero);
  const record = nextStar(hero);
  player.send(
    new Rspd10907({
      id,
      old_id: id,
      general_id: hero.record.id,
      rank: hero.soul_lv,
      star: hero.soul_star,
      way: soul?.step.type ?? SoulStep.STAR,
      info: infoOf(player, hero, record ? { record } : soul?.grown),
    }),
  );
});

const nextStar = ({ record }: Hero) =>
  record.hasNextStar ? recordOf(GeneralBaseVo, record.next) : undefined;

function raiseStar(player: Player, hero: Hero) {
  const next = nextStar(hero);
  // The price is looked up by the star that the hero has now, not by the one it is going to.
  const price = recordOf(GeneralUpstarVo, hero.record.star);
  if (!next || !price) throw new Refusal(tips.LAST_STAR);
  pay(player, config().star_id, price);
  // A higher star is another record of the same hero, so only the piece's `id` changes. The
  // instance id stays, and with it the hero's training.
  bag(player).pieces[hero.id].id = next.id;
  did(player, 'hero_star');
}

/** The next step of a hero's soul and where it leads. There is none before the last star, and none at the top. */
function soulStep({ record, soul_lv, soul_star }: Hero) {
  const { soul_max, soul_star_max } = config();
  // Full stars lead to the next soul level and start again at 0. With a maximum of 10, level 2
  // with 4 stars goes to 5 stars, and level 2 with 10 stars goes to level 3 with none.
  const isFull = soul_star >= soul_star_max;
  if (record.hasNextStar || (isFull && soul_lv >= soul_max)) return undefined;
  const kind = isFull ? SoulStep.RANK : SoulStep.STAR;
  const step = records(SoulVo).find(
    ({ id, lv, type }) => id === record.soul && lv === soul_lv && type === kind,
  );
  const grown = isFull ? { soul_lv: soul_lv + 1, soul_star: 0 } : { soul_star: soul_star + 1 };
  return step && { step, grown };
}

function raiseSoul(player: Player, hero: Hero) {
  const next = soulStep(hero);
  if (!next) throw new Refusal(hero.soul_lv ? tips.SOUL_FULL : sharedTips.NO_SUCH_STEP);
  // At this soul level every further step, stars included, waits until the player has chosen a
  // form.
  if (hero.soul_lv === SOUL_FORM_LEVEL && !hero.form) throw new Refusal(tips.NEEDS_FORM);
  pay(player, config().soul_id, next.step);
  train(player, hero.id, next.grown);
}

// Deifying

on(Rqst10911, (player, { general_id: id, code }) => {
  if (code > Deifying.DEIFY) throw new Refusal(sharedTips.NO_SUCH_STEP);
  const hero = after(player, id, code === Deifying.ASK ? undefined : deify);
  const info = infoOf(player, hero, hero.isGod ? undefined : { isGod: 1 });
  player.send(new Rspd10911({ id, old: id, isGod: hero.isGod, info }));
});

function deify(player: Player, { id, record, isGod }: Hero) {
  needOpen(player, TrainingFunction.DEIFYING);
  // A record whose `consume` is 0 can't be deified at all.
  if (isGod || !record.consume) throw new Refusal(sharedTips.NO_SUCH_STEP);
  take(player, [items(config().god_item, record.consume)]);
  train(player, id, { isGod: 1 });
  did(player, 'deify');
}

// Undoing it

/** What a hero's training has cost. Culture, whose steps are a matter of luck, counts at its cheapest. */
export function spentOnTraining(hero: Hero): StruckReward[] {
  const { record, lv, streng, isGod } = hero;
  const { cultrue1, cultrue2, star_id, soul_id, god_item } = config();
  // `isGod` is 0 or 1 and works as a factor; the entry of 0 is dropped at the end.
  const spent = [items(god_item, isGod * record.consume)];
  const paid = (times: number, item: number, { cost, coin }: { cost: number; coin: number }) =>
    spent.push(items(item, times * cost), money(MoneyTypeEnum.COIN, times * coin));

  let { exp } = hero;
  // Adds the cost of all levels passed to what is left over. Level 3 with 20 experience, after
  // costs of 100 and 150, makes 270.
  for (let level = 1; level < lv; level++) exp += expOfLevel(level);
  for (const card of cards().reverse()) {
    // Turned back into cards, biggest first. With cards of 50 and 200, 270 gives one of each, and
    // the last 20 are lost.
    spent.push(items(card.id, Math.floor(exp / card.exp)));
    exp %= card.exp;
  }
  for (const step of records(GeneralCultureVo).filter((one) => one.lv < streng)) {
    // The fewest taps that can fill the step: a count of 100 at no more than 15 a tap takes 7. A
    // step without a count takes one.
    const times = step.count ? Math.ceil(step.count / step.progress_max) : 1;
    paid(times, step.type === Culture.ADVANCED ? cultrue2 : cultrue1, step);
    spent.push(
      new StruckReward({ type: GoodsTypeEnum.GENERAL, id: record.reborn, num: times * step.generals }),
    );
  }
  // Stars count from the hero's first record on, so one that began at star 2 and now has 5 gets
  // back the prices of 2, 3 and 4. If the first record isn't found, no stars count.
  const firstStar = recordOf(GeneralBaseVo, record.reborn)?.star ?? record.star;
  for (const price of records(GeneralUpstarVo))
    if (price.id >= firstStar && price.id < record.star) paid(1, star_id, price);
  for (const step of records(SoulVo))
    if (step.id === record.soul) paid(timesTaken(step, hero), soul_id, step);
  return spent.filter(({ num }) => num);
}
