/** The console's commands by their word. A new one gets a line here and its help in `sample/texts/gm.tsv`. */
import { neighbours } from '../../account/player/neighbours';
import { TaskModel } from '../../account/player/TaskModel';
import { UserModel } from '../../account/player/UserModel';
import { clamp } from '../../basics/numbers';
import { BattleModel } from '../../battle/BattleModel';
import { findScreen } from '../../config/screens';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { DateUtils } from '../../core/values/DateUtils';
import { statistics } from '../../engine/diagnostics/statistics';
import { GuideModule } from '../../hud/guide/GuideModule';
import { RunningModel } from '../../modes/battlefield/RunningModel';
import { SutraModel } from '../../modes/sutra/SutraModel';
import { Rqst13900 } from '../../protocol/fiveLines';
import * as gm from '../../protocol/operator';
import { StruckSceneMon } from '../../protocol/scene';
import { Rqst10500 } from '../../protocol/shooter';
import { GoodsTypeEnum } from '../../protocol/things';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { inspect } from '../inspect';
import type { OrderLine } from './OrderLine';

const QUESTION_CAMP = 4;
/**
 * `act` counts these from 1, so their order is part of the command.
 */
const MOTIONS = [
  ActionEnum.B_ATTACK,
  ActionEnum.B_BACKAGO,
  ActionEnum.B_AGOATTACK,
  ActionEnum.B_ENLARGE,
  ActionEnum.B_SUFFER,
  ActionEnum.B_BACK,
];

/** What `super` brings: all money but experience, five heroes, and what is needed to grow. */
const SUPER = {
  purses: [0, 1, 2, 4, 5, 6, 7, 8, 9],
  amount: 2_000_000_000,
  heroes: [11100, 11300, 11500, 15100, 15700],
  items: [
    4012, 4013, 4014, 4015, 4016, 4022, 4024, 4025, 4027, 4029, 4032, 4034, 4036, 4038, 4039, 4040, 4042,
    4043, 4047, 4048, 4049, 4057, 4058, 4059,
  ],
  count: 200_000,
};

/**
 * The same object that the battle model holds, not a copy: the fight commands below change its
 * fields in place.
 */
const { tried } = BattleModel.install;

/** A text that a command returns is shown. */
export const orders: Record<string, (line: OrderLine) => unknown> = {
  // What the server does
  lv: (line) => new gm.Rqst12600(line.number(1)).send(),
  // `item 1 4012` has three words and asks for one piece. Reading the absent third argument
  // instead would give 0 and leave a remark.
  item: (line) =>
    new gm.Rqst12601(line.number(1), line.number(2), line.words.length < 4 ? 1 : line.number(3)).send(),
  money: (line) => new gm.Rqst12602(line.number(1), line.number(2)).send(),
  // A date needs both a day and a time of day. With fewer words nothing is sent, and the returned
  // text shows the server's present time instead.
  time: ({ date }) => (date ? new gm.Rqst12603(date).send() : `当前系统时间:${dateOf(GameConfig.severTime)}`),
  pay: (line) => new gm.Rqst12604(line.number(1), line.number(2)).send(),
  ot: ({ date }) =>
    date ? new gm.Rqst12605(date).send() : `开服时间:${dateOf(UserModel.instance.openTime)}`,
  task: (line) => new gm.Rqst12606(line.number(1)).send(),
  vip: (line) => new gm.Rqst12607(line.number(1)).send(),
  count: (line) => new gm.Rqst12609(line.number(1), line.number(2)).send(),
  build: (line) => new gm.Rqst12610(line.number(1)).send(),
  camp: () => new gm.Rqst12610(QUESTION_CAMP).send(),
  squad: (line) => new gm.Rqst12611(line.number(1), line.number(2), line.number(3)).send(),
  ask: (line) => new gm.Rqst12612(line.number(1), line.number(2), line.number(3), line.number(4)).send(),
  soul: (line) => new gm.Rqst12613(line.number(1), line.number(2), line.number(3)).send(),
  god: (line) => new gm.Rqst12614(line.number(1)).send(),
  super: addSuperItems,

  // Screens and features
  open(line) {
    // The target may carry more after a comma; only the part before it names the screen that is
    // looked up. Without a page the whole target is passed on, with one just the screen's name and
    // the number.
    const [, target = '', page] = line.words;
    const screen = findScreen(target.split(',')[0]);
    if (!screen) line.refuse(`没有界面“${target}”`);
    else if (page === undefined) UIManager.open(target);
    else UIManager.jumpPage(screen.name, line.number(2));
  },
  guide(line) {
    const step = TaskModel.instance.guideVos.get(line.number(1));
    // `refuse` returns nothing but sets the remark, which the console then shows in its help area.
    if (!step) return line.refuse('没有这一步引导');
    GuideModule.install.initGuideView(step);
  },
  freevip() {
    if (neighbours.vip) neighbours.vip.hasFreeVipEffect = true;
    UIManager.show(UIEnum.FREE_VIP);
  },
  silkroadUI: () => UIManager.show(UIEnum.SILKROAD),
  drop: (line) => MessageManager.event(EventEnum.ADD_DROP, new StruckSceneMon({ mon_type: line.number(1) })),
  sut(line) {
    SutraModel.instance.normalChapter = line.number(1);
    MessageManager.event(EventEnum.UPDATE_SUTRA);
  },
  five: (line) => new Rqst13900(line.number(1)).send(),
  shooter: () => new Rqst10500().send(),
  first(line) {
    // Battles wait for the dice, and only the battlefield shows them.
    if (!UIManager.isShow(UIEnum.KF_CRAZY_FIGHT)) return line.refuse('只能在跨服战场中使用');
    // The flag and the dice are set before the event, so that its listeners find them in place.
    GameConfig.isNeedFirst = true;
    RunningModel.instance.firstHand = { name: 'test', num: dieFace(), num2: dieFace() };
    MessageManager.event(EventEnum.RUNNING_FIRST);
  },

  // Fights
  act(line) {
    // `act 2` takes index 1, `B_BACKAGO`. For 0, 7 or a word that is no number the lookup finds
    // nothing, and the former choice stays.
    tried.act = MOTIONS[line.number(1) - 1] ?? tried.act;
  },
  magic({ words }) {
    // `magic` without an argument sets this back to undefined.
    tried.magic = words[1];
  },
  plot() {
    tried.plot = !tried.plot;
  },
  attack() {
    tried.attack = !tried.attack;
  },
  action: (line) =>
    UIManager.isShow(UIEnum.BATTLE) ? line.refuse('战斗中不能使用') : UIManager.show(UIEnum.BATTLE_ACTION),

  // The client itself
  fps({ words }) {
    // `fps` alone shows the figures; any further word, as in `fps 0`, hides them.
    statistics.shown = words.length === 1;
  },
  log: (line) => TraceUtils.setMaxLog(line.number(1)),
  hasLog: () => TraceUtils.enableLog(),
  test: inspect,
  sound(line) {
    // Typed in percent: `sound 50` gives 0.5 and `sound 250` is cut to 1. Without a number it
    // becomes 0, which silences both music and sounds.
    const volume = clamp(line.number(1) / 100, 0, 1);
    SoundManager.setMusicVolume(volume);
    SoundManager.setSoundVolume(volume);
  },
  debug() {
    GameConfig.debug = true;
  },
  gm(line) {
    // Just `gm 1` keeps the mode on; `gm`, `gm 0` and `gm 2` all end it, and logging goes along.
    // Both flags are set before the event, whose listeners may read them.
    GameConfig.isGM = line.number(1) === 1;
    GameConfig.isLog = GameConfig.isGM;
    MessageManager.event(EventEnum.ACTIVE_KEYBOARD);
    // The window goes too, as `isGMOrder` runs no line outside operator mode.
    if (!GameConfig.isGM) UIManager.hide(UIEnum.GM_PANEL);
  },
  refresh() {
    UIManager.hide(UIEnum.GM_PANEL);
    // Asked before `close`, since afterwards the answer would no longer tell whether there had
    // been a connection. The error event is raised by hand only if there was none.
    const wasConnected = ClientSocket.isConnected();
    ClientSocket.close();
    if (!wasConnected) MessageManager.event(EventEnum.SOCKET_ERROR);
  },
};

/**
 * Sends a request for each purse, hero and item, 38 in all, and ignores any arguments. It returns
 * nothing, so the console just echoes the line.
 */
function addSuperItems() {
  for (const type of SUPER.purses) new gm.Rqst12602(type, SUPER.amount).send();
  for (const id of SUPER.heroes) new gm.Rqst12601(GoodsTypeEnum.GENERAL, id, 1).send();
  for (const id of SUPER.items) new gm.Rqst12601(GoodsTypeEnum.ITEM, id, SUPER.count).send();
}

/**
 * Takes seconds and hands on milliseconds, with fractions dropped first: 12.7 becomes 12000. A
 * time that isn't known yet counts as 0.
 */
const dateOf = (seconds = 0) => DateUtils.dateFormat('Y-M-D h:m:s:S', Math.floor(seconds) * 1000);

/**
 * `Math.random()` stays below 1, so the product stays below 6 and the result runs from 1 to 6.
 */
const dieFace = () => 1 + Math.floor(Math.random() * 6);
