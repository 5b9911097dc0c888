/** The mind: built star by star, and raised in level as far as its stage reaches. */
import { MindConfigVo, MindPromoteVo } from '../../../src/config/mind';
import { sharedTips } from '../../../src/config/sharedTips';
import { MindOrder, Rqst14900, Rspd14900 } from '../../../src/protocol/mind';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { levelLeft, placeLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { teamShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { items, take } from '../items/bag';

const tips = { STAGE_TOO_LOW: 610 };

const [config] = records(MindConfigVo);
const opening = openingOf('MIND');

const mind = part(
  'mind',
  () => ({ level: 0, stage: 1, star: 0 }),
  (own) => {
    const rows = records(MindPromoteVo);
    if (own.level)
      own.level = levelLeft(
        rows.filter(({ isUpgrade }) => isUpgrade).map(({ lv }) => lv),
        own.level,
      );
    [own.stage, own.star] = placeLeft(
      rows.filter(({ isUpgrade }) => !isUpgrade).map(({ lv, star }) => [lv, star]),
      [own.stage, own.star],
    );
  },
);

const levelAt = (level: number) => records(MindPromoteVo).find((one) => one.isUpgrade && one.lv === level);
const buildingAt = (stage: number, star: number) =>
  records(MindPromoteVo).find((one) => !one.isUpgrade && one.lv === stage && one.star === star);

function tellMind(player: Player) {
  const { level, stage, star } = mind(player);
  player.send(new Rspd14900({ mind_level: level, mind_stage: stage, mind_star: star }));
}

on(Rqst14900, (player, { type }) => {
  if (type === MindOrder.UPGRADE) upgrade(player);
  if (type === MindOrder.BUILD) build(player);
  tellMind(player);
});

function upgrade(player: Player) {
  opening.require(player);
  const own = mind(player);
  const current = levelAt(own.level);
  if (!current || own.level >= config.mind_max_lv) throw new Refusal(sharedTips.AT_TOP);
  if (own.level >= own.stage) throw new Refusal(tips.STAGE_TOO_LOW);
  take(player, [items(config.level_item_id, current.cost)]);
  own.level++;
}

function build(player: Player) {
  opening.require(player);
  const own = mind(player);
  const current = buildingAt(own.stage, own.star);
  const next = config.stepAfter(own.stage, own.star);
  if (!current || !next) throw new Refusal(sharedTips.AT_TOP);
  take(player, [items(config.soul_item_id, current.cost)]);
  [own.stage, own.star] = next;
  did(player, 'mind');
}

teamShare((player) => {
  const { level, stage, star } = mind(player);
  return [...(levelAt(level)?.getUpdateVos() ?? []), ...(buildingAt(stage, star)?.getBuildingVos() ?? [])];
});

command('mind 3 10 2', 'The mind by stage, star and level', (player, words) => {
  const [stage, star = 0, level = 0] = words.map(Number);
  if (!buildingAt(stage, star) || !levelAt(level)) throw new NotDone(`There is no mind ${words.join(' ')}`);
  Object.assign(mind(player), { level, stage, star });
  tellMind(player);
});

onVeteran((player) => {
  Object.assign(mind(player), { level: 3, stage: 5, star: 6 });
  tellMind(player);
});
