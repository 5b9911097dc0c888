/** The server list, the start button and the ends of a connection. */
import '../../helpers/display';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { askAccountService } from '../../../src/account/login/accountPanel';
import { GameLoading } from '../../../src/account/login/GameLoading';
import { LoadingBar } from '../../../src/account/login/LoadingBar';
import { chooseServer } from '../../../src/account/login/recommendedServer';
import { SelectServer } from '../../../src/account/login/SelectServer';
import { isNew, serverPages } from '../../../src/account/login/serverPages';
import { requireGameData } from '../../../src/core/data/gameData';
import { LoginFont } from '../../../src/core/data/LoginFont';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { Global } from '../../../src/core/Global';
import { PlatformEnum } from '../../../src/core/host/PlatformEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { ClientSocket } from '../../../src/core/net/ClientSocket';
import { Http } from '../../../src/core/net/Http';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIManager } from '../../../src/core/screens/UIManager';
import { page } from '../../../src/engine/browser/page';
import { Loader } from '../../../src/engine/pictures/Loader';
import { timer } from '../../../src/engine/time/time';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';

// Automocked, so requireGameData does nothing until the connection tests below give it a
// behaviour.
vi.mock('../../../src/core/data/gameData');
vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
/**
 * Later tests read the text from the first argument and answer the alert by running the handler
 * passed as the third.
 */
const alert = vi.spyOn(TipManager, 'showAlert').mockImplementation(() => {});
const told = () => alert.mock.calls.map(([text]) => text);

beforeEach(() => alert.mockClear());

test('the latest servers of a group stand on its first page', () => {
  const row = { sid: 's1', sname: '', host: '', port: 1, state: 1, open_time: 0 };
  const { titles, pages } = serverPages({
    server_list: [
      { type_name: 'A', list: [[row], [], []] },
      { type_name: 'B', list: [[]] },
    ],
  });
  // Pages come newest first and are numbered by position, not by content: with three pages of
  // twenty, the first is 41-60 even though it holds one server. The extra page in front is for
  // recent logins and is empty here.
  expect(titles).toEqual([LoginFont.nearLogin, 'A41-60', 'A21-40', 'A1-20', 'B1-20']);
  expect(pages.map((page) => page.length)).toEqual([0, 1, 0, 0, 0]);
});

test.each([
  ['this morning', [2026, 4, 5, 1], true],
  ['yesterday', [2026, 4, 4, 23], false],
  ['tomorrow', [2026, 4, 6, 1], false],
  ['next year', [2027, 0, 1], true],
  ['on this day a year ago', [2025, 4, 5, 23], false],
] as const)('a server that opens %s', (_, [year, month, day, hour = 0], answer) => {
  // Months count from 0, so the reference day is 5 May 2026 at noon, local time. Opening times are
  // in seconds, hence the division.
  const opening = new Date(year, month, day, hour).getTime() / 1000;
  expect(isNew(opening, new Date(2026, 4, 5, 12))).toBe(answer);
});

test('an account service may write its numbers as texts, and its ids as numbers', () => {
  const asks = vi.spyOn(Http, 'send').mockImplementation((_, __, completed) => {
    completed?.run({ code: '1', username: 7, ftime: '60', sign: 'x' } as never);
  });
  const answered = vi.fn();
  askAccountService('', {}, answered);
  expect(answered).toHaveBeenCalledWith({ code: 1, username: '7', ftime: 60, sign: 'x' });
  asks.mockRestore();
});

test('what was recommended to another account is forgotten, however late it comes', () => {
  // Each request leaves a function here that answers it later with any server, so answers can
  // arrive late or out of order.
  const answers: ((sid: string) => void)[] = [];
  const asks = vi.spyOn(Http, 'send').mockImplementation((_, __, completed) => {
    const server = { sname: '', host: '', port: 1, state: 2, open_time: 0 };
    answers.push((sid) => completed?.run({ ...server, sid } as never));
  });
  Object.assign(GameConfig, { partid: 8901, uid: '', sid: '' });
  const bar = new LoadingBar();
  bar.show();
  answers.at(-1)?.('s60');
  // The account changes after the answer for the empty uid has come; s60 must not carry over to
  // u1.
  GameConfig.uid = 'u1';
  bar.hide();
  const screen = new SelectServer();
  screen.show();
  expect(GameConfig.sid).toBe('');

  // Keeps the request made for u1 open. It is answered last, after u2 already has s3, and must not
  // overwrite it.
  const toFirst = answers.at(-1);
  GameConfig.uid = 'u2';
  screen.getCommondServer();
  answers.at(-1)?.('s3');
  toFirst?.('s60');
  expect(GameConfig.sid).toBe('s3');
  // Taken down so that the screen does not react to events of later tests.
  screen.destory();
  asks.mockRestore();
});

test('a server that the player has picked stays, whatever is recommended later', () => {
  const asks = vi.spyOn(Http, 'send').mockImplementation(() => {});
  const server = { sid: 's57', sname: '', host: '', port: 1, state: 2, open_time: 0 };
  Object.assign(GameConfig, { partid: 8901, uid: 'u1', serverDatas: undefined });
  asks.mockClear();
  const screen = new SelectServer();
  screen.show();
  screen.getCommondServer();
  // The sixth argument of Http.send handles failure and the third success. The first request came
  // from show, the second from getCommondServer.
  const [[, , , , , refused], [, , second]] = asks.mock.calls;
  refused?.run(undefined as never);
  chooseServer(server);
  MessageManager.event(EventEnum.SERVER_SELECTED);
  second?.run({ ...server, sid: 's59' } as never);
  // Leaves time for a retry of the failed request. The count must still be two, because a server
  // has been picked by then.
  timer.step(5000);
  expect([GameConfig.sid, asks.mock.calls.length]).toEqual(['s57', 2]);
  screen.destory();
  asks.mockRestore();
});

describe('the start button', () => {
  const screen = new SelectServer();
  const start = vi.fn();
  MessageManager.on(EventEnum.START_GAME, start, start);
  // A state in which the game may start; each case below spoils one part of it.
  const ready = { sid: 's1', server: 'ws://x', serverState: 2, serverOpenTime: 0, localUid: 'u1', uid: 'u1' };
  const later = Math.floor(Date.now() / 1000) + 3600;

  // The third column is the alert expected, and undefined means that the game starts. The opening
  // time depends on the clock, so its text is matched by pattern. An account "0" counts as none,
  // but a local "0" beside a real uid counts as another account.
  test.each([
    ['without a server', { server: '' }, LoginFont.logintip5],
    ['before the opening', { serverState: 0, serverOpenTime: later }, /^首服于\d+年\d+月\d+日 \d+:\d\d开启$/],
    ['in maintenance', { serverState: 0 }, LoginFont.tip1],
    ['for another account', { localUid: '0' }, LoginFont.tip5],
    ['without an account', { localUid: '', uid: '' }, '游戏登陆中'],
    ['with the account "0"', { localUid: '0', uid: '0' }, '游戏登陆中'],
    ['with all it needs', {}, undefined],
  ])('%s', (_, change, text) => {
    // The full state is written before the change, so nothing is left over from the case before.
    Object.assign(GameConfig, ready, change);
    start.mockClear();
    screen.startHandler();
    if (text) expect(told()).toEqual([typeof text === 'string' ? text : expect.stringMatching(text)]);
    expect(start).toHaveBeenCalledTimes(text ? 0 : 1);
  });

  test('opens a login again that the player has closed', () => {
    const logIn = vi.spyOn(PlatformEnum, 'initLogin').mockImplementation(() => {});
    // Both alerts are confirmed, yet only one of the two states may lead to a new login.
    for (const uid of ['', 'u1']) {
      Object.assign(GameConfig, ready, { uid, localUid: '0' });
      screen.startHandler();
      alert.mock.lastCall?.[2]?.run(true);
    }
    expect(logIn).toHaveBeenCalledOnce();
    logIn.mockRestore();
  });
});

// A describe body runs while the tests are collected, so the stubs set here are already in force
// for the tests further up.
describe('the end of a connection', () => {
  vi.stubGlobal('screen', { width: 720, height: 1280 });
  vi.spyOn(page, 'insets', 'get').mockReturnValue({ top: 0, bottom: 0 });
  vi.spyOn(page, 'endSplash').mockImplementation(() => {});
  vi.spyOn(page, 'alert').mockImplementation(() => {});
  // Layouts and the new role never finish loading, which leaves the game's code as the only load
  // that matters.
  const never = new Promise<never>(() => {});
  const GameMain = vi.fn(class {});
  // Replaced on each call of game by the resolver of its promise, so a test can finish the
  // download when it likes.
  let fetched = (_: { GameMain: new () => object }) => {};
  const game = vi.fn(() => new Promise<{ GameMain: new () => object }>((resolve) => (fetched = resolve)));
  // One instance serves the whole suite and keeps a game once it is loaded. The test that loads it
  // therefore stands last; before the failure case it would leave nothing to fetch.
  const loading = new GameLoading({ layouts: () => never, newRole: () => never, game, gameFile: '' });
  const reload = vi.spyOn(Global, 'reload').mockImplementation(() => {});
  vi.spyOn(UIManager, 'show').mockImplementation(() => {});
  vi.spyOn(ClientSocket, 'connect').mockImplementation(() => {});
  vi.mocked(requireGameData).mockImplementation((ready) => ready.run());

  const receive = (id: number, code: number) => {
    const bytes = new ByteBuffer();
    // The length counts itself: 2 bytes for it, 2 for the id and 1 for the code.
    bytes.writeU16(5);
    bytes.writeU16(id);
    bytes.writeU8(code);
    // The slice copies the written bytes into a buffer of their own, so no spare capacity is
    // passed along.
    ClientSocket.receive(bytes.data.slice().buffer);
  };
  const kick = (code: number) => receive(10005, code);
  const [LET_IN, REFUSED] = [0, 2];

  beforeEach(() => {
    // The fake clock must be running before connect, or the wait for the login answer would use
    // real time.
    vi.useFakeTimers();
    reload.mockClear();
    game.mockClear();
    GameConfig.uid = 'u1';
    loading.connect();
    loading.connectedHandler();
  });
  afterEach(() => vi.useRealTimers());

  test('is told once when the server says why, also for a reason that nobody knows', () => {
    // Code 9 is unknown and gets the same text as 5. The close that follows must not add an eighth
    // alert.
    for (const code of [0, 1, 2, 3, 4, 5, 9]) kick(code);
    loading.closeHandler();
    const { tip1, RELOGIN, SERVER_KICK, LOGIN_FORBIDDEN, LOGIN_SUPPER, LOGIN_ERROR } = LoginFont;
    expect(told()).toEqual([
      tip1,
      RELOGIN,
      SERVER_KICK,
      LOGIN_FORBIDDEN,
      LOGIN_SUPPER,
      LOGIN_ERROR,
      LOGIN_ERROR,
    ]);
  });

  test.each([
    ['a refusal', () => receive(10000, REFUSED), LoginFont.loginfail],
    ['no answer to the login', () => vi.advanceTimersByTime(25_000), LoginFont.tip3],
    [
      'a line that is dead, though nobody has closed it',
      () => {
        // Without being let in first, the wait for the login would run out and give tip3 instead
        // of tip4.
        receive(10000, LET_IN);
        vi.advanceTimersByTime(60_000);
      },
      LoginFont.tip4,
    ],
  ])('%s is told, and leads back to a new login', (_, end, text) => {
    end();
    loading.closeHandler();
    expect(told()).toEqual([text]);
    // Only confirming the alert reloads the page.
    alert.mock.lastCall?.[2]?.run(true);
    expect(reload).toHaveBeenCalledOnce();
  });

  test('stays the only message when the game could not be had either', async () => {
    receive(10000, LET_IN);
    game.mockRejectedValueOnce(new Error('lost'));
    loading.firstComplete();
    loading.closeHandler();
    // Advancing by 0 ms lets pending promises settle, so the failed download is reported after the
    // close has been handled. It must add neither a second alert nor a reload.
    await vi.advanceTimersByTimeAsync(0);
    expect(told()).toEqual([LoginFont.tip4]);
    expect(reload).not.toHaveBeenCalled();
  });

  test('a game whose connection is lost while it loads starts after the next login, and its code runs once', async () => {
    receive(10000, LET_IN);
    loading.firstComplete();
    loading.closeHandler();
    fetched({ GameMain });
    await vi.advanceTimersByTimeAsync(0);
    // The code has arrived, but there is no login to start it with.
    expect(GameMain).not.toHaveBeenCalled();
    loading.connect();
    receive(10000, LET_IN);
    loading.firstComplete();
    await vi.advanceTimersByTimeAsync(0);
    expect(GameMain).toHaveBeenCalledOnce();
    // The second login uses the code fetched during the first, so there is no second download.
    expect(game).toHaveBeenCalledOnce();
  });
});
