/** The mount: its level, its skill, its looks, and what they add to the team. */
import type { Place } from '../../../src/config/ladder';
import { MountConfigVo, MountSkillVo, MountVo } from '../../../src/config/mount';
import {
  Rqst11500,
  Rqst11501,
  Rqst11502,
  Rqst11503,
  Rqst11504,
  Rspd11500,
  Rspd11501,
  Rspd11502,
  Rspd11503,
  Rspd11504,
} from '../../../src/protocol/mount';
import { LookKind } from '../../../src/protocol/scene';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { placeLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { NOT_ACTIVATED, worn } from '../account/looks';
import { teamShare } from '../heroes/heroes';
import { did, measure } from '../hud/deeds';
import { announce } from '../social/notices';
import { wear } from '../world/scene';
import { bonusesOf, byPlace, feed, practise } from './companions';

const NEW_MOUNT_NEWS = 42;

const [config] = records(MountConfigVo);
const { lookLevels } = config;
const levels = records(MountVo);
const feeding = { itemId: config.mountItemID, levels, atTheTop: 57 };
const skill = {
  ladder: config.skillLadder,
  itemId: config.skillItemID,
  at: byPlace(records(MountSkillVo), ({ rank, star }) => [rank, star]),
  atTheTop: 58,
};
const opening = openingOf('MOUNT');
const skillOpening = openingOf('MOUNT', 5);

export const mount = part(
  'mount',
  () => ({ level: 1, exp: 0, skill: [1, 0] as Place }),
  (own) => {
    own.level = Math.min(own.level, levels.length);
    own.skill = placeLeft(
      records(MountSkillVo).map(({ rank, star }): Place => [rank, star]),
      own.skill,
    );
  },
);

const bestLook = (level: number) => lookLevels.findLast((look) => look <= level) ?? 0;

function tellMount(player: Player) {
  const { level, exp } = mount(player);
  player.send(new Rspd11500({ level, exp, app_id: worn(player).month_state }));
}

function tellSkill(player: Player) {
  const [level, star] = mount(player).skill;
  player.send(new Rspd11502({ level, star }));
}

function ride(player: Player, look: number) {
  player.send(new Rspd11504({ app_id: look }));
  wear(player, LookKind.MOUNT, look);
}

on(Rqst11500, tellMount);
on(Rqst11502, tellSkill);

on(Rqst11501, (player, { auto_buy, auto_type }) => {
  opening.require(player);
  const own = mount(player);
  const before = bestLook(own.level);
  const how = { buys: auto_buy === 1, allAtOnce: auto_type === 1 };
  feed(player, feeding, { index: own.level - 1, exp: own.exp }, how, (index, exp) => {
    Object.assign(own, { level: index + 1, exp });
    player.send(new Rspd11501({ level: own.level, exp }));
  });
  did(player, 'mount');
  const look = bestLook(own.level);
  if (look === before) return;
  // Whoever chose another look keeps it.
  if ([0, before].includes(worn(player).month_state)) ride(player, look);
  announce(player, NEW_MOUNT_NEWS, player.state.name, look);
});

on(Rqst11503, (player, { type }) => {
  skillOpening.require(player);
  const own = mount(player);
  practise(player, skill, own.skill, type === 1, (reached) => {
    own.skill = reached;
    player.send(new Rspd11503({ stage: reached[0], star: reached[1] }));
  });
});

on(Rqst11504, (player, { app_id }) => {
  if (!lookLevels.includes(app_id) || app_id > mount(player).level) throw new Refusal(NOT_ACTIVATED);
  ride(player, app_id);
});

measure('mount', (player) => (opening.isOpen(player) ? mount(player).level : 0));

/** The skill's first step counts before its function opens: the screen shows it as the mount's own. */
teamShare((player) =>
  opening.isOpen(player)
    ? [...(levels[mount(player).level - 1]?.natures ?? []), ...bonusesOf(skill, mount(player).skill)]
    : [],
);

function setMount(player: Player, level: number, place: Place) {
  Object.assign(mount(player), { level, exp: 0, skill: place });
  tellMount(player);
  tellSkill(player);
}

command('mount 30 2 5', 'A mount by its level, and the rank and star of its skill', (player, words) => {
  const [level, rank = 1, star = 0] = words.map(Number);
  if (!levels[level - 1] || !skill.at([rank, star]))
    throw new NotDone(`There is no mount ${words.join(' ')}`);
  wear(player, LookKind.MOUNT, bestLook(level));
  setMount(player, level, [rank, star]);
});

onVeteran((player) => setMount(player, 56, [3, 4]));
