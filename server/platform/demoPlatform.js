// An outside platform to play with: it takes pretend payments, and says that they are. The sample world gives this
// file to the player's browser as it stands, so it is plain JavaScript and imports nothing. Tests hand in a player of
// their own.
//
// Where the page's address names a channel, `?zoneKey=tosk_wanba`, it plays that one's part. `is=isQQVip,isPC` makes the
// player a member there, or whatever else the game may ask, and `scene=2003` is the way into the game.

const DONE = { retCode: 0 };
const FAILED = { retCode: 1 };
const CANCELLED = { retCode: 2 };

/** What the game asks of the player, and what the platform's server tells the game's. */
const TESTS = [
  'getIsFocus',
  'isAuthen',
  'isBindPhone',
  'isPC',
  'isQQPK',
  'isQQVip',
  'isQQYellow',
  'isSubscribe',
  'isTxVideo',
  'isXinYueVip',
];

/** So much must be paid for each VIP level there. */
const VIP_LEVELS = [1, 30, 100, 300, 1000, 3000];
const DIAMONDS = 7;
const ADULT = 1;
const UNKNOWN = -1;

/** Ways back into the game that WeChat tells of. */
const WAYS_BACK = [
  [1104, 'Did you start the game from your list of favourites?'],
  [1131, 'Did you come back through the floating window?'],
];
const WECHAT = ['tosk_wxbt', 'kelb_cx'];
const SIGNS = ['kelb_sq', 'h0035'];
const FOLLOW_CODES = ['kelb_mjxm'];
const XINYUE = 'tosk_xinyue';

/** Its other pages, by their names in the game's settings, and what a visit makes of the player. */
const PAGES = {
  BLUE_DIAMOND_URL: { text: 'Become a member, or one of the next grade?', learn: 'diamond' },
  GMAE_CENTER_URL: { text: 'Here a platform would show its other games.' },
  QQPK_URL: { text: 'Get the contest app, and start the game from there?', learn: 'isQQPK' },
  QQ_MINI_JUMP_URL: {
    text: 'Enter the game by the other door?',
    address: { zoneKey: 'kelb_sq', scene: '2003' },
  },
  VIDEOAPP_URL: { text: 'Get the video app, and start the game from there?', learn: 'videoApp' },
  VIDEO_DOWN_URL: { text: 'Here a platform would give you its video player.' },
  XINYUE_URL: { text: 'Join the club?', learn: 'isXinYueVip' },
};
const PAGE = 'pretend:';

/** For the game's settings. */
export const links = Object.fromEntries(Object.keys(PAGES).map((name) => [name, PAGE + name]));

const MEMORY = 'pretendPlatform';

/** What the player has done here: tests that hold by now, and numbers. */
const known = () => JSON.parse(globalThis.localStorage?.getItem(MEMORY) ?? '{}');

const address = () => globalThis.tavrel?.urlParam ?? {};
const channel = () => address().zoneKey || address().snKey || '';

/** The operations it offers. `answers` are added to them, or replace them: a channel of one's own. */
export function demoPlatform(host, answers = {}) {
  const { ask, call } = host;
  const pretend = async (title, text, yes) => ((await ask(title, text, yes)) ? DONE : CANCELLED);

  /** Its server tells the game's who this is. */
  function tell() {
    const { diamond = 0, paid = 0 } = known();
    const is = TESTS.filter((test) => platform[test](() => {}) === true);
    if (channel() === XINYUE) is.push('isXinYue');
    const vip = VIP_LEVELS.filter((sum) => sum <= paid).length;
    return call(
      `/platform/account?${new URLSearchParams({ player: host.player ?? '', is: is.join(), vip, diamond })}`,
    );
  }

  async function learn(name, value = true) {
    globalThis.localStorage?.setItem(MEMORY, JSON.stringify({ ...known(), [name]: value }));
    return (await tell()) ? DONE : FAILED;
  }

  /** Where the game's server doesn't believe it, it says so before anybody tries. */
  async function refuse(title, text) {
    await ask(title, text, 'OK');
    return CANCELLED;
  }
  const refuseToLearn = () => refuse('No platform here', 'On this server nothing would come of it.');

  /** The player does something here, or doesn't. Afterwards the game's server has heard of it, too. */
  async function act(title, text, yes, name, value) {
    if (host.isClosed) return refuseToLearn();
    const result = await pretend(title, text, yes);
    return result === DONE ? learn(name, value) : result;
  }

  async function pay(what, price, order) {
    if (host.isClosed) return refuse('Nothing for sale', 'On this server nothing can be bought.');
    const text = `${what} for ${price.toFixed(2)}. This is only a game: no money is taken, and you get the goods.`;
    const result = await pretend('Pretend payment', text, 'Pretend to pay');
    if (result !== DONE) return result;
    if (!(await call(`/platform/pay?${new URLSearchParams(order)}`))) return FAILED;
    await learn('paid', (known().paid ?? 0) + price);
    return DONE;
  }
  let wanbaCalls = [];

  const platform = {
    ...Object.fromEntries(
      TESTS.map((test) => [test, () => !!known()[test] || (address().is ?? '').split(',').includes(test)]),
    ),

    async gamePay({ cp_orderno, object_name, total_fee }, callback, receiver) {
      callback.call(receiver, await pay(object_name, total_fee / 100, { order: cp_orderno }));
    },

    /** Wanba asks for money by a screen of its own, and counts in tenths. */
    initWanbaPayCallBack(...calls) {
      wanbaCalls = calls;
    },
    async openWanbaPayUI(cost) {
      const [paid, failed, closed] = wanbaCalls;
      const result = await pay('What you chose', cost / 10, { player: host.player ?? '', cents: 10 * cost });
      if (result === DONE) paid();
      else if (result === FAILED) failed();
      else closed();
    },

    /** The player is in the game. */
    reportEnterGame: () => void tell(),

    // Sharing

    isOpenShare: () => true,
    getIsOpenShare: (_param, callback, receiver) => callback.call(receiver, { reward: true }),

    /** Cash envelopes are pretended, too; the sample world says who gets them. */
    getAllStatus: () => ({ redPack: true, videoApp: !!known().videoApp }),

    async shareMessage(callback, receiver, { shareTitle = 'Come and play with me!' } = {}) {
      const text = `“${shareTitle}” Nobody gets this message: it is only a game.`;
      callback.call(receiver, await pretend('Pretend sharing', text, 'Pretend to share'));
    },

    // Names and telephones

    supportAuthen: () => channel() !== '',

    async verifyNameCallBack(callback, receiver) {
      const text = 'Here a platform would ask for your papers. This one believes you.';
      const { retCode } = await act('Pretend check', text, 'I am who I am', 'isAuthen');
      callback.call(receiver, { retCode, status: retCode ? 2 : 1 });
    },

    verifyNameStatusCallBack: (callback, receiver) =>
      callback.call(receiver, platform.isAuthen() ? ADULT : UNKNOWN),

    isBindPhone(callback, receiver) {
      const isBound = !!known().isBindPhone;
      callback?.call(receiver, isBound ? DONE : FAILED);
      return isBound;
    },

    async bindPhone188(callback, receiver) {
      const text = 'Here a platform would ask for your number. This one needs none.';
      callback.call(receiver, await act('Pretend phone', text, 'Link it', 'isBindPhone'));
    },

    // Keeping the game, and hearing from it

    async collection(callback, receiver) {
      const text = 'Add the game to your favourites? They are only pretended.';
      callback.call(receiver, await act('Pretend favourites', text, 'Add it', 'isKept'));
    },

    isAddColorSign: () => SIGNS.includes(channel()),

    async addColorSign(callback, receiver) {
      const text = 'Wear the sign of the game? Nobody else sees it.';
      callback.call(receiver, await act('Pretend sign', text, 'Wear it', 'hasSign'));
    },

    async subscribe(callback, receiver) {
      const text = 'Hear from the game? No message will ever come.';
      const { retCode } = await act('Pretend news', text, 'Yes, please', 'isSubscribe');
      callback.call(receiver, { retCode, code: retCode ? 0 : 1, data: { cancel: 0 } });
    },

    isOpenShowFocus: () => FOLLOW_CODES.includes(channel()),

    async showFocus(callback, receiver) {
      const text = 'Follow the account of the game? There is none.';
      const result = await act('Pretend following', text, 'Follow', 'getIsFocus');
      callback?.call(receiver, result);
    },

    async openFaceBookUrl() {
      await act('Pretend page', 'Follow the page of the game? There is none.', 'Follow', 'getIsFocus');
    },

    /** A code that leads to the game's account. */
    async previewImage(picture) {
      if (host.isClosed) await refuseToLearn();
      else if (await ask('Pretend code', 'Follow the account behind it? There is none.', 'Follow', picture))
        await learn('getIsFocus');
    },

    // Apps of its own

    async downloadApp(callback, receiver) {
      const text = 'Install the app? From now on you start the game in it.';
      callback?.call(receiver, await act('Pretend app', text, 'Install', 'hasApp'));
    },

    isApp: (callback, receiver) => callback.call(receiver, known().hasApp ? DONE : FAILED),
    isAppInstalled: (_app, callback, receiver) => callback.call(receiver, known().hasApp ? DONE : FAILED),

    /** The player, as Wanba describes people. */
    getUserInfo() {
      const { isKept, paid = 0 } = known();
      const vipLevel = VIP_LEVELS.filter((sum) => sum <= paid).length;
      return { isTop: isKept, isDesktop: isKept, vipLevel };
    },

    // Ways out of the game, and back

    async openURL(url) {
      const page = url.startsWith(PAGE) && PAGES[url.slice(PAGE.length)];
      if (!page) return void globalThis.open?.(url, '_blank', 'noopener');
      if (host.isClosed && page.learn) return void (await refuseToLearn());
      if (!(await ask('Pretend page', page.text, 'Yes'))) return;
      if (page.learn === 'diamond') await learn('diamond', Math.min((known().diamond ?? 0) + 1, DIAMONDS));
      else if (page.learn) await learn(page.learn);
      if (page.address) host.go?.(page.address);
    },

    /** Each way back is asked for until the player came by it. */
    gameOnShow(callback) {
      const ways = WECHAT.includes(channel()) ? [...WAYS_BACK] : [];
      host.onReturn?.(async () => {
        const [way] = ways;
        const hasCome = way && (await ask('Pretend way back', way[1], 'Yes'));
        if (way) ways.push(ways.shift());
        if (hasCome) ways.pop();
        callback(hasCome ? { scene: way[0] } : {});
      });
    },

    async playVideoAd(callback, receiver) {
      const text = 'Here a platform would show an advertisement.';
      callback.call(receiver, await pretend('Pretend video', text, 'Watched it'));
    },

    setClipboardData(text, done, failed) {
      globalThis.navigator?.clipboard?.writeText(text).then(done, failed);
    },

    ...answers,
  };
  return platform;
}

const STYLE = `
  dialog.platform { max-width: 320px; border: 0; border-radius: 12px; padding: 20px 24px; background: #f4f1e6;
    color: #22303c; font: 16px/1.4 sans-serif }
  dialog.platform::backdrop { background: #0008 }
  dialog.platform h3 { margin: 0 }
  dialog.platform img { display: block; width: 200px; margin: 0 auto 12px }
  dialog.platform button { font: inherit; padding: 10px 16px; margin: 0 8px 0 0; border: 0; border-radius: 8px }
  dialog.platform button[value=yes] { background: #1d6b5b; color: #fff }`;

/** Has the page's game run on it. Where it doesn't pretend that orders are paid, it says so before anybody tries. */
export function startOnPage(pretends) {
  pageHost.isClosed = !pretends;
  const { tavrel_config: config, tavrelOpenSdk: facade } = globalThis;
  config.links = { ...links, ...config.links };
  const { scene } = address();
  if (scene) globalThis.enterSceneId = Number(scene);
  facade.setPlatformSdk(demoPlatform(pageHost));
}

/** The player at the page. The question lies over the game, like any platform's own window. */
export const pageHost = {
  get player() {
    return address().openid;
  },

  ask(title, text, yes, picture) {
    const make = (kind, textContent, more = {}) =>
      Object.assign(document.createElement(kind), { textContent, ...more });
    const form = make('form', '', { method: 'dialog' });
    const buttons = [make('button', yes, { value: 'yes' }), make('button', 'Cancel', { value: '' })];
    const pictures = picture ? [make('img', '', { src: picture, alt: '' })] : [];
    form.append(make('h3', title), make('p', text), ...pictures, ...buttons);
    const dialog = make('dialog', '', { className: 'platform' });
    dialog.append(make('style', STYLE), form);
    document.body.append(dialog);
    dialog.showModal();
    return new Promise((answer) => {
      dialog.onclose = () => {
        dialog.remove();
        answer(dialog.returnValue === 'yes');
      };
    });
  },

  async call(path) {
    try {
      const reply = await fetch(path);
      return reply.ok && (await reply.json()).c === 1;
    } catch {
      return false;
    }
  },

  /** Opens the game anew, by another address. */
  go(more) {
    const query = new URLSearchParams(location.search);
    for (const [name, value] of Object.entries(more)) query.set(name, value);
    location.search = query;
  },

  onReturn(back) {
    document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && back());
  },
};
