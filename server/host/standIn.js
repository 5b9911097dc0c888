/**
 * Stands in for every host and app shell, as far as the client's adapters expect something of them: it makes their
 * objects, records the calls and answers as it is told. Tests import it too; `standIn.d.ts` describes it.
 */

export const channels = {
  Dravenholt: 2020,
  Quessa: 8101,
  Tolvane: 8102,
  TolvaneQV: 8103,
  Ombrel: 8104,
  JiuYou: 8105,
  Fendry: 8106,
  FendryH5: 8107,
  Tencent: 8108,
  Brastel: 8109,
  Google: 8110,
  BriskoZK: 8111,
  Corvale: 8112,
  WanBa: 8900,
  QQ: 8900,
  4399: 8901,
  Dorrit: 8902,
  Meizu: 8903,
  Brindle: 8904,
  Orskel: 8905,
  Sallow: 8906,
  MOSK: 8907,
  Wifi: 8908,
  Huawei: 8909,
  Brisko: 8910,
  PLOVNA: 8911,
  TAMSIN: 8912,
  Baidu: 8913,
  GURNET: 8914,
  Wembly: 8915,
};

const LAST_SHELL = 8110;
/** These log the player in themselves; the other web hosts do it by the page's address. */
const OWN_LOGIN = ['WanBa', 'QQ', 'Baidu', 'Dorrit', 'Meizu', 'Huawei', 'TAMSIN'];

/** The editions that have a start page of their own. */
const pages = { Dravenholt: 'index_2020.html' };

const pageArguments = {
  Dorrit: 'kelvo_gw=gw&userToken=user&nonce=once',
  Brindle: 'channelExt=ext&sdkloginmodel=model',
  Sallow: 'token=sallow',
  MOSK: 'token=mosk',
  Wifi: 'game_id=77&reserved=kept',
  Brisko: 'channelId=5&username=guest',
};

const nothing = () => {};

export async function standIn(channel, { address, secret, isIos, answers: chosen, ask, heard }) {
  const answers = { login: 'success', pay: 'success', share: 'success', ...chosen };
  const calls = [];
  const get = (path, query) =>
    fetch(`${new URL(path, address)}?${new URLSearchParams(query)}`).then((answer) => answer.json());
  const account = await get('host/login', { secret });

  const note = (name, ...args) => {
    calls.push([name, ...args]);
    heard?.(name);
  };
  const tools = {
    ...account,
    channel,
    isIos,
    get,
    note,
    ask,
    /** Answers a request of a kind as was chosen, and never within the call. */
    answer(kind, accept, refuse = nothing) {
      const way = answers[kind];
      if (way === 'throws') throw new Error(`The host's ${kind} is broken`);
      const steps = { success: [accept], twice: [accept, accept], refusal: [refuse] }[way] ?? [];
      for (const step of steps) setTimeout(step);
    },
    /** Takes the money and tells the server, which credits an order once, or the host's own number for it. */
    charge(extra, paid = nothing, refused = nothing) {
      const query = { ticket: account.ticket, extra, receipt: `CP${Date.now()}${Math.random()}` };
      tools.answer('pay', async () => (await get('host/charge', query)).paid && paid(), refused);
    },
  };

  const partid = channels[channel];
  const isShell = partid <= LAST_SHELL;
  const objects = isShell ? { appShell: shell(tools) } : recorded(webHosts[channel]?.(tools) ?? {}, note);
  const signed = !isShell && !OWN_LOGIN.includes(channel) && `data=${account.data}&sign=${account.sign}`;
  const service = new URL('.', address).href.slice(0, -1);
  const globals = {
    partid,
    loginPanel: '',
    isIos: isShell && isIos,
    isqqmini: channel === 'QQ',
    onMiniGame: channel === 'Baidu',
    channel: {
      loginService: service,
      launchReport: service,
      miniGameServers: service,
      login_verify_url: `${service}/verify/index.php`,
      login_vq_verify_url: `${service}/verify/index.php`,
      appId: '1234567',
      appKey: 'stand-in',
      productCode: ['', '6_1', '30_1'],
    },
    ...(answers.login !== 'missing' && objects),
  };
  return {
    answers,
    calls,
    globals,
    page: pages[channel] ?? 'index.html',
    search: `?${[signed, pageArguments[channel]].filter(Boolean).join('&')}`,
  };
}

/** The same objects, with every call of a function in them noted under its whole name. */
function recorded(object, note, path = '') {
  for (const [key, value] of Object.entries(object)) {
    if (typeof value === 'function') {
      const noted = function (...args) {
        note(path + key, ...args);
        return value.apply(this, args);
      };
      object[key] = Object.assign(noted, recorded({ ...value }, note, `${path}${key}.`));
    } else if (value && typeof value === 'object') recorded(value, note, `${path}${key}.`);
  }
  return object;
}

const silent = (...names) => Object.fromEntries(names.map((name) => [name, nothing]));

const analytics = () => ({
  ...silent('reportLogin', 'reportRegister'),
  TDGA: {
    Account: Object.assign(() => {}, silent('setLevel', 'setGameServer')),
    ...silent('onPageLeave', 'onChargeRequest', 'onChargeSuccess'),
    ...silent('onMissionBegin', 'onMissionCompleted', 'onMissionFailed'),
  },
});

const webHosts = {
  4399: () => ({ H5API: silent('shareGame', 'logout') }),
  Orskel: () => ({ tindgame: () => ({}) }),
  Sallow: () => silent('Marlgame'),
  MOSK: () => silent('MoskSv'),
  PLOVNA: () => ({ PLOVNASDK: silent('start') }),
  Brindle: () => ({ roveGame: silent('jointCreateRole') }),
  GURNET: () => ({ WebViewJavascriptBridge: silent('callHandler') }),
  Brisko: () => ({ BriskoSDK: { init: nothing, uploadGameRoleInfo: (_, done) => done({ status: true }) } }),

  Dorrit: ({ answer, uid, ticket, time }) => ({
    KELVO_SDK: {
      auth: ({ callback }) =>
        answer(
          'login',
          () =>
            callback({ result: '1', data: { userInfo: { gid: uid }, sign: ticket, timestamp: `${time}` } }),
          () => callback({ result: '0' }),
        ),
      roleInfo: nothing,
      checkFollow: (done) =>
        answer(
          'share',
          () => done({ follow: 1 }),
          () => done({ follow: 0 }),
        ),
    },
    shareBack: (done) => answer('share', done),
  }),

  Meizu: ({ answer, uid, ticket }) => ({
    mz: {
      setSurfaceSize: nothing,
      getToken: ({ success, fail }) =>
        answer(
          'login',
          () => success({ uid, token: ticket }),
          () => fail({ code: 1 }),
        ),
    },
    MzGame: () => silent('onGameExit'),
  }),

  Huawei: ({ answer, uid, ticket, time }) => ({
    showFloatWindow: nothing,
    HwFastappObject: {
      gameLogin() {
        const gameUserData = { playerId: uid, gameAuthSign: ticket, displayName: 'guest', ts: `${time}` };
        answer(
          'login',
          () => this.onGameLoginResult({ code: 0, gameUserData }),
          () => this.onGameLoginResult({ code: -1 }),
        );
      },
      savePlayerInfo() {
        setTimeout(() => this.onSavePlayerInfoResult({ code: 0 }));
      },
    },
  }),

  TAMSIN: ({ answer, uid, ticket }) => ({
    vq_wy_sdk: {
      ready: (_, done) => answer('login', done),
      getBaseData: () => ({ appAccountId: uid, session: ticket }),
      reload: nothing,
    },
  }),

  WanBa({ answer, get, uid, ticket, isIos }) {
    const share = (_, done) =>
      answer(
        'share',
        () => done({ retCode: 0 }),
        () => done({ retCode: 1 }),
      );
    const addresses = { shareurl: 'share', appicon: 'icon', jumpurl: 'jump' };
    const player = { openid: uid, openkey: ticket, platform: isIos ? 2 : 1 };
    return {
      ...analytics(),
      OPEN_DATA: { ...addresses, ...player, appid: '1234567', pf: 'wanba', qua: { meybeQua: 'qua' } },
      mqq: {
        ui: {
          setOnShareHandler: nothing,
          shareMessage: share,
          showShareMenu: share,
          addShortcut: ({ callback }) => answer('share', () => callback({ result: 0 })),
        },
      },
      openTopUp: ({ yuan, success, close }) =>
        answer('pay', () => get('host/topup', { ticket, yuan }).then(success), close),
    };
  },

  QQ(tools) {
    let content = nothing;
    const qq = {
      ...miniGame(tools),
      onShareAppMessage(handler) {
        content = handler;
      },
      shareAppMessage: () => tools.answer('share', () => content()),
      requestPayment: ({ extra, success, fail }) => tools.charge(extra, success, () => fail({ errCode: -2 })),
    };
    return { ...analytics(), qq };
  },

  Baidu: (tools) => ({
    swan: {
      ...miniGame(tools),
      showToast: nothing,
      requestPolymerPayment: ({ orderInfo, success, fail }) =>
        tools.charge(JSON.parse(orderInfo.bizInfo).tpData.returnData.bizKey1, success, fail),
    },
  }),
};

/** The stand-in's player has already granted access to their profile. */
function miniGame({ answer, get, ask, note, ticket }) {
  return {
    ...silent('showShareMenu', 'onShareAppMessage', 'exit'),
    getLaunchOptionsSync: () => ({ query: { scene: '1044' } }),
    login: ({ success }) =>
      answer(
        'login',
        () => success({ code: ticket }),
        () => success({ errMsg: 'refused' }),
      ),
    request: ({ url, data, success, fail }) => get(url, data).then((reply) => success({ data: reply }), fail),
    getSetting: ({ success }) => success({ authSetting: { 'scope.userInfo': true } }),
    getUserInfo: ({ success }) => success({ encryptedData: 'profile', iv: 'iv' }),
    createUserInfoButton: () => recorded(silent('onTap', 'hide', 'destroy'), note, 'button.'),
    showModal: ({ title, content, success }) =>
      setTimeout(() => success({ confirm: !!ask?.(`${title}\n${content}`) })),
  };
}

function shell({ answer, charge, note, channel, uid, ticket, time }) {
  const backs = {};
  const token = channel.startsWith('Fendry') || channel === 'JiuYou';
  const account = JSON.stringify({
    uid,
    username: 'guest',
    sign: ticket,
    indulge: 0,
    ftime: time,
    other: 'more',
  });
  const logIn = () =>
    answer(
      'login',
      () => backs.initSDK(token ? ticket : account),
      () => channel === 'JiuYou' && backs.initSDK('stale'),
    );
  const enter = (send) =>
    answer(
      'login',
      () => send(ticket),
      () => send('stale'),
    );
  const methods = {
    'showLoginView:': () =>
      answer('login', () => backs['showLoginView:'](token ? { token: ticket } : `${uid},guest,${ticket}`)),
    loginInit: () => (channel === 'Tencent' ? setTimeout(backs.login) : logIn()),
    loginpChoose: logIn,
    accountout: () => backs.loginout('1'),
    login: () =>
      ['Brastel', 'Dravenholt'].includes(channel) &&
      enter((proof) => globalThis.PlatformMBEnum.loginCallBackBrisko(uid, proof, 'a&b')),
    'doNowZhiFu:': ({ ext }) => charge(ext),
    'doNowPay:': (record) => charge(JSON.parse(record).ext),
    doNowPay: (record) => charge(JSON.parse(record).ext),
    getPayInfo(record) {
      const { money, rechargeId } = JSON.parse(record);
      const info = {
        openid: uid,
        openkey: ticket,
        zoneid: '1',
        money: `${money}`,
        tid: `${rechargeId}`,
        gameState: '1',
      };
      answer('pay', () => backs.setPayInfo(JSON.stringify(info)));
    },
  };

  // The Google shell isn't asked: it speaks as soon as the client can hear.
  const greet = () =>
    globalThis.PlatformMBEnum
      ? enter((proof) => globalThis.PlatformMBEnum.loginCallBackGoogle(proof))
      : setTimeout(greet, 100);
  if (channel === 'Google') setTimeout(greet);

  return {
    ...recorded(silent('showAssistant', 'keepAwake', 'setOrientation'), note),
    createClass(name) {
      const call = (method, ...args) => {
        note(`${name} ${method}`, ...args);
        methods[method]?.(...args);
      };
      const callWithBack = (back, method, ...args) => {
        backs[method] = back;
        call(method, ...args);
      };
      return { call, callWithBack };
    },
  };
}
