/** Talismans: a row of one type is activated one by one, one of them fights, and all share a level and a god power. */
import { sharedTips } from '../../../src/config/sharedTips';
import {
  FIRST_STRIKE_TYPE,
  PromoteType,
  resetFigures,
  TALISMAN_TYPES,
  TalismanConfigVo,
  TalismanPromoteVo,
  TalismanVo,
} from '../../../src/config/talisman';
import {
  Rqst11900,
  Rqst11901,
  Rqst11902,
  Rqst11903,
  Rspd11900,
  Rspd11901,
  Rspd11902,
  Rspd11903,
  StruckGuardList,
  TalismanDeed,
  TalismanRise,
} from '../../../src/protocol/talisman';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { levelLeft, placeLeft, recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { talismansFrom } from '../../fight/sides';
import { openingOf } from '../account/functions';
import type { Person } from '../account/people';
import { standing } from '../account/player';
import { parseBonuses } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';
import { measure } from '../hud/deeds';
import { countOf, give, items, shown, take } from '../items/bag';
import { announce } from '../social/notices';

const tips = { NOTHING_TO_RESET: 15, STAGE_TOO_LOW: 68, NONE_CHOSEN: 750, WRONG_ONE: 751 };
const NEW_STAGE_NOTICE = 45;
/** The people of a server gain another talisman every so many levels. */
const LEVELS_A_TALISMAN = 20;

const [config] = records(TalismanConfigVo);
const opening = openingOf('LINGBAO');
/**
 * Holds both kinds of rows. In those of kind `LEVEL` the `star` column is the talisman's type; in
 * those of kind `GOD_POWER` it is the star itself.
 */
const steps = new Map(records(TalismanPromoteVo).map((one) => [`${one.kind}_${one.lv}_${one.star}`, one]));

/** Type 0 until the first choice. The first `owned` of the type's row are activated; `fighting` is a place in it. */
export const talismans = part(
  'talismans',
  () => ({ type: 0, owned: 0, fighting: 1, lv: 1, plv: 1, pstar: 1 }),
  (own) => {
    const promotions = records(TalismanPromoteVo);
    const powers = promotions.filter(({ kind }) => kind === PromoteType.GOD_POWER);
    [own.plv, own.pstar] = placeLeft(
      powers.map(({ lv, star }) => [lv, star]),
      [own.plv, own.pstar],
    );
    // Without a type there is no row and no level to fit; god power doesn't depend on the type and
    // is done above.
    if (!own.type) return;
    const types = records(TalismanVo).map(({ type }) => type);
    // The type comes first, since the length of the row and the list of levels depend on it. Then
    // `owned` is held to the row and `fighting` to `owned`.
    own.type = levelLeft(types, own.type);
    own.owned = Math.min(own.owned, rowOf(own.type).length);
    own.fighting = Math.min(own.fighting, own.owned);
    const levels = promotions.filter(({ kind, star }) => kind === PromoteType.LEVEL && star === own.type);
    own.lv = levelLeft(
      levels.map(({ lv }) => lv),
      own.lv,
    );
  },
);
type Own = ReturnType<typeof talismans>;

/**
 * The row has to stand in the order of `pos`, counted from 1: the deeds compare and store `pos`,
 * while `ownedOf` and `fighterOf` count places in this list.
 */
const rowOf = (type: number) => records(TalismanVo).filter((one) => one.type === type);
const ownedOf = ({ type, owned }: Own) => rowOf(type).slice(0, owned);
/**
 * Undefined as long as nothing is activated, because the list is empty then.
 */
const fighterOf = (own: Own): TalismanVo | undefined => ownedOf(own)[own.fighting - 1];
/**
 * Needs a chosen type, as there is no fallback for a missing row. Callers go through `chosen` or
 * test the type first.
 */
const levelOf = ({ lv, type }: Own) => steps.get(`${PromoteType.LEVEL}_${lv}_${type}`)!;
const powerOf = ({ plv, pstar }: Own) => steps.get(`${PromoteType.GOD_POWER}_${plv}_${pstar}`)!;

function chosen(player: Player): Own {
  const own = talismans(player);
  if (!own.type) throw new Refusal(tips.NONE_CHOSEN);
  return own;
}

/** The row as replies carry it. Also writes the fighting talisman into the player's record. */
function describeRow(player: Player) {
  const own = talismans(player);
  const id = fighterOf(own)?.id ?? 0;
  standing(player).lingbao = id;
  return { type: own.type, id, list: ownedOf(own).map(({ id }) => new StruckGuardList({ id })) };
}

/**
 * Refuses while no type is chosen, so the command and the veteran's setup write the type before
 * they call it.
 */
function tellTalismans(player: Player) {
  const { lv, plv, pstar } = chosen(player);
  player.send(new Rspd11900({ ...describeRow(player), lv, plv, pstar }));
}

on(Rqst11900, tellTalismans);

/**
 * The assertion also tells TypeScript that `named` is defined in the lines after it.
 */
function needs(condition: unknown): asserts condition {
  if (!condition) throw new Refusal(tips.WRONG_ONE);
}

/**
 * By the code of the request. Each deed checks first, then takes the price if there is one, and
 * changes the record last; the handler sends the reply.
 */
const deeds: Record<number, (player: Player, named: TalismanVo | undefined) => void> = {
  [TalismanDeed.ACTIVATE](player, named) {
    const own = talismans(player);
    // With 2 activated, just the third of the same type passes. Before the first choice the first
    // talisman of any type does; it costs nothing and fixes the type.
    needs(named && named.pos === own.owned + 1 && (!own.type || named.type === own.type));
    if (own.type) take(player, [items(config.item_id, named.cost)]);
    own.type = named.type;
    own.owned++;
  },
  [TalismanDeed.CHANGE_TYPE](player, named) {
    const own = chosen(player);
    needs(named && named.type !== own.type);
    take(player, [items(config.change_id, 1)]);
    // `owned`, `fighting` and the level carry over: with 3 activated and the second fighting, the
    // same places of the new row take over.
    own.type = named.type;
  },
  [TalismanDeed.RESET](player) {
    const own = chosen(player);
    const { cost, count } = resetFigures(ownedOf(own));
    if (!cost) throw new Refusal(tips.NOTHING_TO_RESET);
    take(player, [items(config.rest_id, cost)]);
    give(player, [items(config.item_id, count)], shown.AT_ONCE);
    // The first talisman stays activated and fights. Type, level and god power are kept.
    Object.assign(own, { owned: 1, fighting: 1 });
  },
  [TalismanDeed.FIGHT](player, named) {
    const own = chosen(player);
    // The type is not 0 after `chosen`, so an unknown id, which leaves `named` undefined, fails
    // here.
    needs(named?.type === own.type && named.pos <= own.owned);
    own.fighting = named.pos;
  },
};

on(Rqst11901, (player, { code, id }) => {
  opening.require(player);
  needs(deeds[code]);
  deeds[code](player, recordOf(TalismanVo, id));
  player.send(new Rspd11901(describeRow(player)));
});

on(Rqst11902, (player) => {
  const own = chosen(player);
  const next = config.stepAfter(own.plv, own.pstar);
  if (!next) throw new Refusal(sharedTips.HIGHEST_LEVEL);
  take(player, [items(config.god_id, powerOf(own).cost)]);
  // A new star within the same stage is not announced. The comparison needs the old stage, so it
  // comes before the assignment.
  if (next[0] > own.plv) announce(player, NEW_STAGE_NOTICE, player.name, next[0]);
  [own.plv, own.pstar] = next;
  player.send(new Rspd11902({ lv: own.plv, star: own.pstar }));
});

on(Rqst11903, (player, { type }) => {
  const own = chosen(player);
  if (own.lv >= config.max_lv) throw new Refusal(sharedTips.HIGHEST_LEVEL);
  // The level can't pass the stage of god power: at level 5 and stage 6 one more step is possible,
  // then the stage has to rise.
  if (own.lv >= own.plv) throw new Refusal(tips.STAGE_TOO_LOW);
  const canGoOn = () =>
    own.lv < Math.min(config.max_lv, own.plv) &&
    countOf(player, GoodsTypeEnum.ITEM, config.upgrade_id) >= levelOf(own).cost;
  // The first step skips `canGoOn` and leaves the price to `take`. Each further one is tried when
  // both limits and the material in the bag allow it, at the price of the level just reached.
  do {
    take(player, [items(config.upgrade_id, levelOf(own).cost)]);
    own.lv++;
  } while (type === TalismanRise.ALL_THE_WAY && canGoOn());
  player.send(new Rspd11903({ lv: own.lv }));
});

teamShare((player) => {
  const own = talismans(player);
  if (!own.type) return [];
  // All activated talismans add their bonuses, not just the one that fights.
  return [
    ...levelOf(own).withGodPower(powerOf(own)),
    ...ownedOf(own).flatMap(({ notes }) => parseBonuses(notes.bonus)),
  ];
});

function talismanOfPerson({ id, lv }: Person): TalismanVo | undefined {
  if (lv < opening.level) return undefined;
  // With an opening at level 40, a person of level 85 has 1 + floor(45 / 20) = 3 talismans, and
  // the third fights. Beyond the end of the row the last one does.
  const count = 1 + Math.floor((lv - opening.level) / LEVELS_A_TALISMAN);
  // The type follows from the id, so a person keeps it from fight to fight.
  return rowOf(1 + (id % TALISMAN_TYPES))
    .slice(0, count)
    .at(-1);
}

talismansFrom((who) => {
  const record = who instanceof Player ? fighterOf(talismans(who)) : talismanOfPerson(who);
  return record && { id: record.id, skill: record.skill, strikesFirst: record.type === FIRST_STRIKE_TYPE };
});

measure('talisman', (player) => talismans(player).owned);

command(
  'talisman 103 5',
  'The talisman that fights, with all before it, and a stage of god power',
  (player, [id, stage = '1']) => {
    const record = recordOf(TalismanVo, Number(id));
    const plv = Number(stage);
    if (!record || !steps.has(`${PromoteType.GOD_POWER}_${plv}_1`))
      throw new NotDone(`There is no talisman ${id} at stage ${stage}`);
    const own = talismans(player);
    // Everything before the named talisman counts as activated. The level is lowered to the new
    // stage if needed, to keep the rule that it doesn't pass it.
    Object.assign(own, {
      type: record.type,
      owned: record.pos,
      fighting: record.pos,
      plv,
      pstar: 1,
      lv: Math.min(own.lv, plv),
    });
    tellTalismans(player);
  },
);

onVeteran((player) => {
  Object.assign(talismans(player), { type: 1, owned: 3, fighting: 3, lv: 5, plv: 6, pstar: 5 });
  tellTalismans(player);
});
