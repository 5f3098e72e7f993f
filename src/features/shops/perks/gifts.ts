/*
 * Describes the gifts as data: which perk is claimed, when it is open, what must happen at the
 * platform first and which button leads to it. Where a gift has a `through`, that step receives
 * the claim and runs it once the platform has answered well, so a cancelled or failed step can end
 * without a claim. Conditions are functions because the table is built when the module loads,
 * while the state of platform and player is known only later and can change. The listed events
 * name the moments at which such a condition may have a new answer. `certification` is a variant
 * of one of these gifts and takes over what it doesn't replace.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { TopButtonType } from '#core/tables/TopButtonType';
import { Language } from '#core/text/Language';
import { openSdk } from '#platform/game/openSdk';
import type { PlatformResult } from '#platform/game/TavrelSDKManager';
import { askServer, type Gift, type Gifts } from '#widgets/gifts/Gift';
import { PrivilegeManager } from '../privilege/PrivilegeManager.ts';
import { perk, perk2 } from '../privilege/perk.ts';
import { cameBy, Scene } from './launch.ts';

const P = PrivilegeManager;

/** Perks that only their buttons know. */
const [COLOUR_SIGN, VIDEO_APP] = [31, 4];
const [PRE_COLOUR_SIGN, PRE_VIDEO_APP] = ['997_34', '997_35'];

/** The perk for the first share. It is never claimed: the server hears of the share. */
export const FIRST_SHARE = 25;
/** What a share was for. */
export const FIRST_SHARE_KIND = 5;
/**
 * Reads App.share only when the player shares, not while the module loads.
 */
const shareFirst = () => App.share.share({ type: FIRST_SHARE_KIND });

const [DONE, CANCELLED] = [0, 2];
/**
 * This is a `status` of the name check, whereas CANCELLED is a `retCode`. Both are 2, but they
 * belong to different answers and can't stand in for each other.
 */
const NOT_PASSED = 2;

const UPDATE = GEvent.PRIVILEGE_REWARD_UPDATE;

/**
 * A function, so that App.tavrelSDK is looked up at each use and not when the table is built.
 */
const platform = () => App.tavrelSDK;
const say = (key: 'privilege60' | 'privilege63' | 'privilege64') => msgTip(Language.getString(key));

/** A button that leads to an outside page, where the deployment has one. */
const page = (label: 'qqpk1' | 'share9' | '469', name: keyof typeof OpenUrlConst) => ({
  label,
  go: () => platform().openURL(OpenUrlConst[name]),
  // An address that is empty or not set hides the button, so `go` isn't offered without a page to
  // open.
  show: () => !!OpenUrlConst[name],
});

const isVerified = () => openSdk().isAuthen();
const isSubscribed = () => platform().isSubscribe();

/**
 * The default claim does nothing. `certification` relies on that: its extra button only verifies,
 * and the gift is claimed separately.
 */
function verify(claim = () => {}): void {
  platform().verifyNameCallBack((result?: { status?: number }) => {
    // No result or a status of 2 ends here without a message. Any other result goes on, even one
    // without a status: `{ status: 1 }` and `{}` both announce the verification and then claim.
    if (!result || result.status === NOT_PASSED) return;
    DispatcherManager.dispatch(GEvent.AWY_AUTHEN_UPDATE);
    claim();
  });
}

function subscribe(claim: () => void): void {
  // Someone who has subscribed already is only told so. Nothing is claimed here, because `isOpen`
  // of the gift is then true and its main button can claim.
  if (isSubscribed()) {
    say('privilege63');
    return;
  }
  platform().subscribe((result?: PlatformResult) => {
    // The order matters. A retCode of 2 is a cancellation, and any other value but 0, or no result
    // at all, counts as a failure. Only 0 reaches the check for a gift already taken, and only
    // after that is the claim made.
    if (result?.retCode === CANCELLED) say('privilege64');
    else if (result?.retCode !== DONE) say('privilege60');
    else if (gifts.SubscribeFrame.isTaken()) say('privilege63');
    else claim();
  });
}

/**
 * The keys double as names of screens, and the frame classes read their own gift by them, so
 * renaming one means renaming it there too. `satisfies` checks the entries yet keeps each key
 * known to the compiler, so `gifts.SubscribeFrame` needs no check for undefined.
 */
export const gifts = {
  // For what the player is, or where

  PcGiftFrame: perk(P.TYPE_14, {
    preview: P.PRE_REWARD_12,
    needs: 'isPC',
    texts: { claim: 'xinyue1' },
    entry: { type: TopButtonType.PC_GIFT, place: 380, label: 'perk_pc', show: () => openSdk().isPC() },
  }),
  QQPKFrame: perk(P.TYPE_12, {
    preview: P.PRE_REWARD_10,
    needs: 'isQQPK',
    isOpen: () => openSdk().isQQPK(),
    through: askServer,
    texts: { claim: 'qqpk2' },
    more: page('qqpk1', 'QQPK_URL'),
    entry: {
      type: TopButtonType.QQPK,
      place: 320,
      label: 'perk_pk',
      // Wider than `isOpen`: a player for whom only isQQGame holds sees the button if QQPK_URL is
      // set. The gift isn't open to that player, but the extra button leads to the page.
      show: () => openSdk().isQQPK() || (platform().isQQGame() && !!OpenUrlConst.QQPK_URL),
    },
  }),
  QQVipFrame: perk(P.TYPE_15, {
    preview: P.PRE_REWARD_13,
    needs: 'isQQVip',
    texts: { claim: 'xinyue1' },
    entry: { type: TopButtonType.QQ_VIP, place: 390, label: 'perk_vip', show: () => openSdk().isQQVip() },
  }),
  QQYellowFrame: perk(P.TYPE_21, {
    preview: P.PRE_REWARD_17,
    needs: 'isQQYellow',
    texts: { claim: 'xinyue1' },
    entry: {
      type: TopButtonType.QQ_YELLOW,
      place: 430,
      label: 'perk_yellow',
      show: () => openSdk().isQQYellow(),
    },
  }),
  XinYueVipFrame: perk(P.TYPE_13, {
    preview: P.PRE_REWARD_11,
    needs: 'isXinYueVip',
    isOpen: () => openSdk().isXinYueVip(),
    through: askServer,
    texts: { claim: 'xinyue1' },
    more: page('469', 'XINYUE_URL'),
    entry: {
      type: TopButtonType.XINYUE_VIP,
      place: 330,
      label: 'perk_xinyue',
      show: () => platform().isXinYue(),
    },
  }),

  // For something done at the platform

  CollectionFrame: perk(P.TYPE_1, {
    preview: P.PRE_REWARD_1,
    // Gives 1 where isXinYue holds and undefined elsewhere, not 0. `again` rests on the same test,
    // so the two change together.
    variant: () => (platform().isXinYue() ? 1 : undefined),
    variantNeeds: 'isXinYue',
    again: () => platform().isXinYue(),
    through: (claim) =>
      platform().collection((result?: PlatformResult) => {
        // Only a retCode of 0 claims. Any other answer, including none, shows the alert and leaves
        // the gift unclaimed.
        if (result?.retCode === DONE) claim();
        else App.alert.show(Language.getString('share6'), null, App.alert.YES);
      }),
    texts: { claim: 'share3' },
    entry: {
      type: TopButtonType.COLLECTION,
      place: 170,
      label: 'perk_collect',
      show: () => platform().isWanba() || platform().isXinYue(),
    },
  }),
  /** For starting the game in a partner's app. The bar has its button. */
  MiniClientFrame188: perk2(P.TYPE2_3, {
    preview: P.PRE_REWARD_33,
    isOpen: () => App.privilege.isApp188,
    events: [UPDATE, GEvent.APP_188_LOGIN],
    texts: { claim: 'onlinepacks001', closed: 'share10' },
    more: {
      label: 'share9',
      go: () => platform().downloadApp(),
      // The exact opposite of `isOpen`: inside the app the gift is open, outside it the download
      // is offered. APP_188_LOGIN is listed because it can turn one into the other.
      show: () => !App.privilege.isApp188,
      instead: true,
    },
  }),
  /** For coming through the platform's other entrance; where that is, the gift waits. */
  QQMiniJumpFrame: perk(P.TYPE_22, {
    preview: P.PRE_REWARD_18,
    // The extra button's `show` is the opposite of this test. It stands after the spread of
    // `page(...)` and so replaces the condition that came with it.
    isOpen: () => platform().isQQGame(),
    more: { ...page('469', 'QQ_MINI_JUMP_URL'), show: () => !platform().isQQGame(), instead: true },
  }),
  QQMiniGuideFrame: perk(P.TYPE_23, {
    preview: P.PRE_REWARD_19,
    // One of the two is enough here, while the arrow in the gift's own frame stays until both are
    // true. With the game on top but not on the desktop, the gift is open and the arrow still
    // shows.
    isOpen: () => platform().wanbaSDK.qqgameHasTop() || platform().wanbaSDK.qqgameHasDesktop(),
    events: [UPDATE, GEvent.ENTER_SCENE_UPDATE],
    texts: { closed: 'qqminiguide1' },
    entry: {
      type: TopButtonType.QQ_MINI_GUIDE,
      place: 550,
      label: 'perk_guide',
      show: () => platform().isQQGame(),
    },
  }),
  VideoDownloadFrame: perk(P.TYPE_27, {
    preview: P.PRE_REWARD_27,
    more: page('share9', 'VIDEO_DOWN_URL'),
    entry: {
      type: TopButtonType.VIDEO_DOWN,
      place: 640,
      label: 'perk_video',
      show: () => openSdk().isTxVideo(),
    },
  }),
  VideoAppFrame: perk2(VIDEO_APP, {
    preview: PRE_VIDEO_APP,
    isOpen: () => platform().isVideoApp(),
    texts: { closed: 'share10' },
    more: page('share9', 'VIDEOAPP_URL'),
    entry: {
      type: TopButtonType.VIDEO_APP,
      label: 'perk_video_app',
      // Shown inside the app itself, where the gift is open, and also to isTxVideo players, but to
      // those only if there is a page that leads to the app.
      show: () => platform().isVideoApp() || (openSdk().isTxVideo() && !!OpenUrlConst.VIDEOAPP_URL),
    },
  }),
  ColorSignFrame: perk(COLOUR_SIGN, {
    preview: PRE_COLOUR_SIGN,
    through: (claim) =>
      openSdk().addColorSign((result?: PlatformResult) => {
        // Unlike the collection gift, any other answer passes without a message, and nothing is
        // claimed.
        if (result?.retCode === DONE) claim();
      }),
    texts: { claim: 'perk_sign_add' },
    entry: {
      type: TopButtonType.COLOR_SIGN,
      label: 'perk_sign',
      show: () => platform().isAddColorSign(),
    },
  }),

  // For the way into the game

  WanbaJumpFrame: perk(P.TYPE_26, {
    preview: P.PRE_REWARD_22,
    isOpen: () => platform().isWanba(),
    texts: { closed: 'wanbajump01' },
    entry: {
      type: TopButtonType.WANBA_JUMP,
      place: 600,
      label: 'perk_jump',
      // Players for whom only isQQGame holds see the button although `isOpen` is false for them.
      // The `closed` text is there for that case.
      show: () => platform().isWanba() || platform().isQQGame(),
    },
  }),
  WxCollectionFrame: perk(P.TYPE_11, {
    preview: '998_1',
    isOpen: () => cameBy(Scene.COLLECTION),
    events: [UPDATE, GEvent.ENTER_SCENE_UPDATE],
    closes: true,
    texts: { closed: 'funny2' },
    entry: {
      type: TopButtonType.WX_COLLECTION,
      place: 270,
      label: 'perk_list',
      show: () => platform().isWeiXin(),
    },
  }),
  FloatWinFrame: perk2(P.TYPE2_1, {
    preview: P.PRE_REWARD_31,
    isOpen: () => !!App.privilege.enterWithFloat,
    events: [UPDATE, GEvent.FLOAT_WINDOW],
    stays: true,
    texts: { closed: 'floatwin1', taken: 'public127', thanks: undefined },
    entry: {
      type: TopButtonType.FLOATWINDOW,
      place: 810,
      label: 'perk_float',
      show: () => platform().isWeiXin(),
    },
  }),

  // For a name or a telephone that the platform has checked

  Authen4399Popui: perk(P.TYPE_30, {
    preview: P.PRE_REWARD_30,
    needs: 'isAuthen',
    through: (claim) =>
      platform().verifyNameCallBack(() => {
        // The callback takes no argument, so each call of it claims, whatever the platform passes.
        // The claim goes out before the name status is asked for again.
        claim();
        platform().verifyNameStatusCallBack(App.indulge.initStatus, App.indulge);
      }),
    closes: true,
    stays: true,
    texts: { claim: 'platform19', taken: 'authen1' },
    entry: {
      type: TopButtonType.AUTHEN4399,
      place: 710,
      label: 'perk_name',
      show: () => platform().is4399Game(),
    },
  }),
  AwyAuthenPopui: perk(P.TYPE_9, {
    preview: P.PRE_REWARD_7,
    needs: 'isAuthen',
    isOpen: isVerified,
    events: [UPDATE, GEvent.AWY_AUTHEN_UPDATE],
    // A verified player claims at once. For others the claim travels through `verify`, which
    // announces AWY_AUTHEN_UPDATE first and claims after it.
    through: (claim) => (isVerified() ? claim() : verify(claim)),
    closes: true,
    stays: true,
    texts: { claim: 'platform19' },
    entry: { type: TopButtonType.AWY_AUTHEN, place: 420, label: 'perk_name', show: () => platform().isAWY() },
  }),
  TelAuthenPopui: perk2(P.TYPE2_2, {
    preview: P.PRE_REWARD_32,
    needs: 'isBindPhone',
    isOpen: () => App.privilege.isBindPhone188,
    events: [UPDATE, GEvent.BIND_PHONE_188],
    through: (claim) => {
      // Without a bound telephone the tap only starts the binding, and the claim isn't handed on.
      // BIND_PHONE_188 is among the events because `isOpen` can change by it. The callback is
      // passed as a bare method, so its object goes along as the second argument.
      if (App.privilege.isBindPhone188) claim();
      else platform().bindPhone188(platform().isBindPhoneCall, platform());
    },
    closes: true,
    stays: true,
    texts: { claim: 'platform19', taken: 'authen1' },
    entry: {
      type: TopButtonType.BIND_PHONE,
      place: 530,
      label: 'perk_phone',
      show: () => platform().is188Wan2() || platform().is188JZY(),
    },
  }),

  // For hearing from the game

  SubscribeFrame: perk(P.TYPE_28, {
    preview: P.PRE_REWARD_28,
    needs: 'isSubscribe',
    isOpen: isSubscribed,
    texts: { closed: 'privilege61', thanks: 'platform8' },
    more: { label: 'privilege59', go: subscribe, show: () => !isSubscribed() },
    entry: {
      type: TopButtonType.SUBSCRIBE,
      place: 690,
      label: 'perk_news',
      show: () => platform().isQQGame(),
    },
  }),
  SubscribePopui: perk2(P.TYPE2_5, {
    preview: P.PRE_REWARD_36,
    texts: { claim: 'sub2' },
    entry: {
      type: TopButtonType.SUBSCRIBE,
      place: 690,
      label: 'perk_news',
      // Shares button type and place with SubscribeFrame. The platform decides between them:
      // isQQGame there, isWeiXin here.
      show: () => platform().isWeiXin(),
    },
  }),

  // For telling others

  /** The bar at the right has its button. */
  WxFirstShareFrame: {
    preview: P.PRE_REWARD_21,
    // Written out without `perk`, because both `through` and `claim` only share. Whether the gift
    // is taken is read from perk 25.
    isTaken: () => App.privilege.isTaken(FIRST_SHARE),
    // The server has nothing to answer when a share fails: it can be tried again at once.
    through: shareFirst,
    claim: shareFirst,
    events: [UPDATE],
    texts: { claim: 'share1', taken: 'platform1', thanks: 'platform2' },
  },
  WxFirstSharePopUi: perk(P.TYPE_24, {
    preview: P.PRE_REWARD_20,
    // The claim itself is the callback, so it runs when shareMessage calls it and not at the tap.
    through: (claim) => platform().shareMessage(claim),
    closes: true,
    texts: { claim: 'xinyue1' },
  }),
} satisfies Gifts;

/** The same gift for a verified name, where the player may verify first and claim later. */
export const certification: Gift = {
  ...gifts.AwyAuthenPopui,
  through: askServer,
  texts: { ...gifts.AwyAuthenPopui.texts, claim: 'platform20' },
  more: { label: 'platform19', go: () => verify(), show: () => !isVerified() },
  entry: {
    type: TopButtonType.ACCREDIT,
    label: 'perk_name',
    // The two excluded platforms have name gifts with buttons of their own above, so this one
    // would be a second button for the same purpose.
    show: () => !!openSdk().supportAuthen() && !platform().isAWY() && !platform().is4399Game(),
  },
};
