/** The records that several messages share. Their fields stand in wire order, under the names that every reader uses. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { record } from '../formats/record';

// Numbers, texts and things of many kinds

/** One id of any kind. */
export class StruckIdList extends record({ id: u32 }) {}

export const idList = (ids: readonly number[]) => ids.map((id) => new StruckIdList({ id }));

/** One instance id. */
export class StruckStringList extends record({ Id: text }) {}

/**
 * A pair of small numbers: an item kind and item id in chat lines, else the id of a thing (shop row, activity, map,
 * map fragment) and its count.
 */
export class StruckMallList extends record({ id: u16, count: u16 }) {}

/** An equipment instance id and its new strengthen level. */
export class StruckMapList extends record({ key: text, value: u32 }) {}

/** A gained thing: item kind, item id, count. For money `type` is 0 and `id` the money kind. */
export class StruckReward extends record({ type: u8, id: u32, num: u32 }) {}

/** A cost, as the client builds it from a cost string. */
export class StruckCostList extends record({ type: u8, id: u32, num: u32 }) {}

/** A money kind and the player's new amount. */
export class StruckMoney extends record({ type: u8, value: u64 }) {}

/** An attribute type and its value. */
export class StruckNatureVo extends record({ type: u8, value: u64 }) {}

/** A red dot: function id, tab from 1, 1 on or 0 off. */
export class StruckReddot extends record({ id: u32, page: u8, state: u8 }) {}

// The bag and its equipment

/**
 * Three numbers with many uses:
 * - added attributes of an item or rune: line (0 when lines don't count), attribute type, value;
 * - a hero's figures before a step: 0, attribute type, value now or gain;
 * - a rune in an equipment item: hole, equipment position, rune instance id;
 * - a city building: building, level, server time at which its work ends.
 */
export class StruckGoodsAddInfo extends record({ pos: u8, add_module: u16, add_num: u64 }) {}

/** A bag entry or mail attachment; always all eight fields. */
export class StruckGoods extends record({
  id: text,
  goods_id: u32,
  num: u32,
  lv: u8,
  cell: text,
  GoodAddList: list(StruckGoodsAddInfo),
  type: u8,
  pow: u32,
}) {}

/** The forging state of one worn equipment item. */
export class StruckEquipInfo extends record({
  strength_lv: u16,
  refine_lv: u16,
  refine_exp: u32,
  gem1Id: u32,
  gem2Id: u32,
  gem3Id: u32,
  id: text,
  rune_list: list(StruckGoodsAddInfo),
  rune_holes: u8,
}) {}

/** An attribute line of a rune with its last change. */
export class StruckRuneBaseInfo extends record({ type: u8, value: u32, state: u8, addValue: u32, pos: u8 }) {}

/** A rune worn in a hole of an equipment item. */
export class StruckRuneDetail extends record({
  pos: u8,
  attr_info: list(StruckGoodsAddInfo),
  break: u16,
  break_add: list(StruckNatureVo),
}) {}

/** A rune in the rune bag. */
export class StruckRuneInfo extends record({
  num: u16,
  values: list(StruckNatureVo),
  id: u32,
  breakTimes: u8,
  break_add: list(StruckNatureVo),
}) {}

// Heroes

/** A hero that the player owns. */
export class StruckGeneral extends record({
  id: text,
  goods_id: u32,
  power: u64,
  equip: list(StruckStringList),
  lv: u8,
  pos: u8,
  godEquip: u32,
  state: u8,
  isGod: u8,
  streng: u8,
  soul_lv: u8,
  soul_star: u8,
  att: u64,
  def: u64,
  hp: u64,
}) {}

/** A hero of another player's lineup, by hero record id. */
export class StruckGeneralLook extends record({ id: u32 }) {}

/** A hero instance and its assist slot 7 to 12 (0: has left it). */
export class StruckGeneralPos extends record({ id: text, pos: u8 }) {}

/** An activated soul-equipment beast, its level, the instance id of the hero who wears it ("" for nobody). */
export class StruckArtifactInfo extends record({ type: u8, lv: u16, general: text }) {}

/** A star map: element, rank, star. */
export class StruckConstellation extends record({ id: u8, lv: u8, star: u8 }) {}

/** An owned talisman. */
export class StruckGuardList extends record({ id: u32 }) {}

// The world

/** A player on a map. */
export class StruckSceneUser extends record({
  playerid: u32,
  nickname: text,
  x: u16,
  y: u16,
  lv: u16,
  vip: u8,
  sex: u8,
  wing_stage: u32,
  month_state: u32,
  skin: u32,
  title_id: u32,
  power: u64,
  hp: u32,
  state: u8,
}) {}

/** A monster, collectable or drop on a map. */
export class StruckSceneMon extends record({
  id: u32,
  prototype_id: u32,
  mon_type: u8,
  lv: u16,
  hp: u32,
  hp_lim: u32,
  x: u16,
  y: u16,
  speed: u32,
  status: u8,
}) {}

// Battles

/** A fighter: position 0 to 13, record id, 1 hero, 2 monster, 3 talisman, life and anger in percent, soul form, deified. */
export class StruckBattleArrayInfo extends record({
  pos: u8,
  mod_id: u32,
  type: u8,
  hp: u8,
  anger: u8,
  form: u8,
  warrior: u8,
}) {}

/** One side of a fight (`pos` 0 left, 1 right). */
export class StruckBattleArray extends record({
  pos: u8,
  head: u32,
  name: text,
  info: list(StruckBattleArrayInfo),
}) {}

/** One effect on a target: hit kind 1 to 10 or a buff id (above 10, 301 revives); buff strength; amount. */
export class StruckHurt_Info extends record({ type: u16, raio: u16, number: u64 }) {}

/** One target of an attack, with life and anger in percent afterwards. */
export class StruckBattle_Def extends record({
  pos: u8,
  hurt_info: list(StruckHurt_Info),
  hp: u8,
  anger: u8,
}) {}

/** One attack: everybody it reaches. */
export class StruckBattleReport extends record({ report: list(StruckBattle_Def) }) {}

/** One action of one fighter. */
export class StruckBattle_Att extends record({
  round: u8,
  pos: u8,
  skill: u32,
  battle: list(StruckBattleReport),
}) {}

// Tasks and activities

/** A task and its progress (needed before reached). */
export class StruckTaskInfo extends record({
  TaskId: u32,
  TaskThread: u8,
  TaskState: u8,
  NeedNum: u32,
  FinishNum: u32,
}) {}

/** An achievement and its progress (reached before needed). */
export class StruckAchievementList extends record({
  TaskId: u32,
  TaskState: u8,
  FinishNum: u32,
  NeedNum: u32,
}) {}

/** A running activity, or a goal of the level rush. */
export class StruckActivityList extends record({ id: u32, type: u8, time: u32 }) {}

/** A claim row: its key; 0 nothing to claim, 1 claimable. */
export class StruckActivityReward extends record({ id: u32, param: u8 }) {}

/** A reward row of the carnival or the merge event: key, progress (also a power figure), 0 not yet, 1 claimable, 2 claimed. */
export class StruckCarnivalRewardList extends record({ id: u32, progress: u64, state: u8 }) {}

/** A row of a server-opening contest or the merge event's power ranking. */
export class StruckOpenRank extends record({ rank: u8, player_name: text, num_param: u64, player_lv: u32 }) {}

// Other players

/** A friend, applicant, recommended or found player. */
export class StruckFriendInfo extends record({
  playerid: u32,
  nickname: text,
  lv: u8,
  vip: u8,
  is_online: u8,
  iconId: u16,
  is_send: u8,
  fight: u64,
}) {}

/** A line of the friends log: 3 gift, 4 spar. */
export class StruckFellowSend extends record({
  type: u8,
  playerName: text,
  code: u8,
  playerid: u32,
  vip: u8,
  iconId: u16,
  time: u32,
  lv: u8,
  is_online: u8,
}) {}

/** A player's profile (11406 only, which nobody sends). */
export class StruckPersonalInformation extends record({
  playerid: u32,
  nickname: text,
  lv: u8,
  vip: u8,
  iconId: u16,
  fight: u64,
}) {}

/** A chat line with its item links. */
export class StruckChatInfoData extends record({
  playerid: u32,
  name: text,
  head: u16,
  vip: u8,
  content: text,
  goods: list(StruckMallList),
}) {}

/** A private-chat partner with the last line (`state` 1 online). */
export class StruckPrivateChatList extends record({
  playerid: u32,
  name: text,
  head: u16,
  vip: u8,
  state: u8,
  lv: u16,
  content: text,
  goods: list(StruckMallList),
}) {}

/** A mail in the mail list (`opptionState` 0 no attachment, 1 unclaimed, 2 claimed). */
export class StruckMailList extends record({
  mail_id: u32,
  topical: u8,
  time: u32,
  opptionState: u8,
  mailState: u8,
  title: text,
  welfareTitle: text,
}) {}

/** A row of the rankings and of the fight-soul ranking. */
export class StruckRankInfo extends record({
  rank: u16,
  nickname: text,
  level: u32,
  vip: u8,
  power: u64,
  value: u64,
  general_power: u64,
  general_level: u32,
  head: u16,
}) {}

/** A red packet. */
export class StruckRedList extends record({
  name: text,
  id: u32,
  type: u8,
  count: u16,
  surplus: u32,
  isGet: u8,
}) {}

/** Who grabbed a red packet and how much gold came out. */
export class StruckRedGiftRecord extends record({ name: text, num: u32 }) {}

/** A player of the revenge or nemesis list. */
export class StruckRevengeInfo extends record({
  playerId: u32,
  playerName: text,
  power: u64,
  level: u16,
  server: u16,
  isEnemy: u8,
  state: u8,
  isPass: u8,
  times: u8,
  sex: u8,
  fashionId: u32,
  vip: u16,
}) {}

// The legion

/** A legion in the legion list. */
export class StruckLegionList extends record({
  rank: u16,
  id: u32,
  name: text,
  lv: u16,
  col_id: u32,
  col_name: text,
  menber: u16,
  manifest: text,
  state: u8,
  icon: u8,
  skin: u8,
  power: u64,
}) {}

/** A legion member or applicant (`state` 0 online, else the time of going offline). */
export class StruckMemberList extends record({
  rank: u16,
  player_id: u32,
  name: text,
  sex: u8,
  head: u32,
  vip: u8,
  state: u32,
  lv: u16,
  duty: u8,
  s_donate: u32,
  d_donate: u32,
  power: u64,
}) {}

/** A line of the legion log. */
export class StruckLegionLog extends record({
  rank: u16,
  name: text,
  time: u32,
  type: u8,
  item_id: u32,
  item_num: u32,
}) {}

/** A legion skill, its level, the donation gathered for the next one. */
export class StruckStInfo extends record({ id: u32, lv: u32, donate: u64 }) {}

/** An item of the legion depot or of a chest: item kind, item id, count. */
export class StruckWareHouseInfo extends record({ type: u8, id: u32, num: u32 }) {}

/** A welfare chest given to the legion. */
export class StruckTreasureBox extends record({
  id: u32,
  quality: u8,
  surplus: u16,
  time: u32,
  name: text,
  sex: u8,
  fashion: u32,
  duty: u8,
  state: u8,
  vip: u8,
}) {}

/** Who opened a legion chest, when, and what came out. */
export class StruckBoxGetRecord extends record({
  name: text,
  sex: u8,
  fashion: u32,
  time: u32,
  list: list(StruckWareHouseInfo),
  lv: u8,
}) {}

/** A row of the legion boss's damage ranking. */
export class StruckBossHurtRank extends record({ rank: u16, name: text, hurt: u64, count: u32 }) {}

// Copies, arenas and journeys

/** A material copy: attempts left, seconds until they recover, purchases left, cleared levels. */
export class StruckCopyMaterialInfo extends record({
  copy: u8,
  count: u8,
  refresh: u32,
  buy: u8,
  states: list(StruckIdList),
}) {}

/** A row of the timed boss's damage ranking. */
export class StruckBossRank extends record({ rank: u16, name: text, hurt: u64 }) {}

/** A row of the arena ladder (one player in the list). */
export class StruckWarfareInfo extends record({ rank: u32, user: list(StruckSceneUser) }) {}

/** A line of the arena record. */
export class StruckWarfareLog extends record({
  time: u32,
  nickname: text,
  changge_rank: u32,
  new_rank: u32,
  result: u8,
}) {}

/** An opponent of the fight-soul hall, or a row of its revenge list. */
export class StruckFigthSoulEnemy extends record({
  pos: u32,
  name: text,
  head: u8,
  vip: u8,
  lv: u16,
  cup: u8,
  power: u64,
  state: u8,
}) {}

/** A line of the fight-soul log. */
export class StruckFightSoulReport extends record({ nickname: text, state: u8, win: u8, time: u32 }) {}

/** A row of the battlefield's kill ranking or of the player's own record. */
export class StruckEscapeBattleRank extends record({ rank: u8, nickname: text, num: u16, type: u8 }) {}

/** A battlefield boss with a number: seconds until it is back (14613) or cheers given (14614). */
export class StruckEscapeBoosInfo extends record({ boosid: u32, time: u32 }) {}

/** A row of a battlefield boss's damage ranking. */
export class StruckEscapeHurtRank extends record({ rank: u8, name: text, count: u8, hurt: u64 }) {}

/** An unlocked camp of the question mode. */
export class StruckAskTaoInfo extends record({ type: u8 }) {}

/** An activated relic strengthening: kind, grade, level, worn or not. */
export class StruckAdventureMember extends record({ type: u8, star: u8, lv: u8, if_fight: u8 }) {}

/** A relic output building: kind, level, seconds left, output waiting, full period in seconds. */
export class StruckAdventureReward extends record({
  type: u8,
  skill_level: u8,
  next_time: u32,
  all_output_num: u32,
  all_output_tiem: u32,
}) {}

/** A relic building's output (14001 only, which nobody sends). */
export class StruckRelicReward extends record({
  Type: u8,
  NextClearTim: u32,
  OutPutNumTime: u32,
  lv: u32,
  open: u32,
}) {}

/** A map-fragment gift: 0 given, 1 received; map, fragment, time, other player. */
export class StruckDebrisLog extends record({
  type: u8,
  spliceType: u8,
  spliceId: u8,
  time: u32,
  playerName: text,
}) {}

/** A hero in the tavern's storage, by hero record id, and the seconds until it can be claimed. */
export class StruckSearchFairyReward extends record({ general: u32, time: u32 }) {}

// Trade

/** A shelf entry of the boss shop and the fight-soul shop (`state` 1 bought). */
export class StruckCommodityList extends record({
  pos: u8,
  type: u8,
  id: u32,
  num: u32,
  price: u32,
  state: u8,
}) {}

/** A shelf slot of the hero market and the arena shop (`state` 1 bought). */
export class StruckShelfList extends record({
  local: u8,
  type: u8,
  id: u32,
  num: u32,
  price: u32,
  state: u8,
}) {}

// Known to the protocol, but carried by no message

/** A numbered bag. */
export class StruckBagInfo extends record({ bag_id: u8, goods: list(StruckGoods) }) {}

/** A hero's figures. */
export class StruckGeneralInfo extends record({ power: u64, att: u32, def: u32, life: u64 }) {}

/** An item lying on a map. */
export class StruckGoodsDrop extends record({
  drop_id: u32,
  playerid: u32,
  x: u16,
  y: u16,
  quality: u8,
  lv: u16,
  goods_type: u8,
  goods_id: u32,
  num: u32,
  protect_time: u32,
  expire_time: u32,
}) {}

/** An object on a shooter map. */
export class StruckChickenNpc extends record({
  id: u32,
  prototype_id: u32,
  mon_type: u8,
  mon_x: u16,
  mon_y: u16,
  mapid: u32,
}) {}

/** A player met in the world. */
export class StruckEncountInfo extends record({
  head: u32,
  lv: u32,
  playerId: u32,
  nickname: text,
  power: u64,
  is_tag: u8,
  vip: u8,
}) {}

/** An attack with a flag. */
export class StruckBattle_Report extends record({ report: list(StruckBattle_Def), continue: u8 }) {}

/** A market purchase. */
export class StruckMartLog extends record({
  player_id: u32,
  player_name: text,
  item_type: u8,
  item_id: u32,
  item_num: u32,
}) {}
