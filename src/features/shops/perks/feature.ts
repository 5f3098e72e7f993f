/*
 * Brings the perks together into one feature: the screens, the red-dot rules and the buttons of
 * the bar. The gift table supplies a screen and a button entry for its gifts, and what differs is
 * laid over that here, such as screens with a class of their own or buttons with extra behaviour.
 * Entries written out by hand follow for the buttons that lead to something other than a plain
 * gift. Their conditions are functions, and most entries name the events after which the answer
 * may have changed.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { Entry } from '#hud/base/entries';
import { giftEntries } from '#hud/base/giftEntries';
import { lacksClient } from '#hud/notices/hints';
import { AgeClass } from '#platform/game/indulge/ageLimits';
import { openSdk } from '#platform/game/openSdk';
import { canTakeGift, giftDot } from '#widgets/gifts/Gift';
import { giftScreen, giftScreens } from '#widgets/gifts/giftScreens';
import { MemberGiftBtn, TopAwySvipBtn, TopQQMiniJumpBtn, TopWanbaJumpBtn } from './buttons.ts';
import { certification, gifts } from './gifts.ts';
import { NoviceTxAWard } from './NoviceTxAWard.ts';
import { checkQQMiniJump } from './offered.ts';
import { watchPlatform } from './platformState.ts';
import { TopMiniClientBtn } from './TopMiniClientBtn.ts';

/** Of the servers, for players whose names the platform does not check. */
const [AGE_LIMITS, REAL_NAMES] = [1131, 44];
const IOS = 2;
const DOWNLOAD_REWARD = 4;

/** Buttons that do more than lead to their gift. */
const buttons: Record<string, Entry['button']> = {
  [TopButtonType.QQ_VIP]: MemberGiftBtn,
  [TopButtonType.QQ_YELLOW]: MemberGiftBtn,
  [TopButtonType.WANBA_JUMP]: TopWanbaJumpBtn,
};

/**
 * Looks up the button class by the entry's type. A type that `buttons` doesn't list gets `button:
 * undefined`, which would also replace a button set in the gift table, so special buttons belong
 * in the map above.
 */
const giftButtons = giftEntries({ ...gifts, CertificationFrame: certification }).map((entry) => ({
  ...entry,
  button: buttons[entry.type],
}));

const jumpDot = giftDot(gifts.QQMiniJumpFrame);

/**
 * All four conditions must hold. A player whose age status is anything but UNKNOWN doesn't see the
 * button, and INDULGE_UPDATE is the event its entry names for a change.
 */
const isNameMissing = () =>
  isopen(AGE_LIMITS) &&
  isopen(REAL_NAMES) &&
  App.indulge.isAuthenOther &&
  App.indulge.playerAgeStatus === AgeClass.UNKNOWN;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAccredit(): boolean;
    checkTelAuth(): boolean;
    bindphone188(): boolean;
    checkFloatWin(): boolean;
  }
}

export default defineFeature({
  setup: watchPlatform,
  frames: {
    ...giftScreens(gifts),
    CertificationFrame: giftScreen('CertificationFrame', certification),
    // These names must stay below the spread of `giftScreens(gifts)`: with equal keys the later
    // one wins, so the gift gets its own class instead of the general screen.
    QQMiniJumpFrame: () => import('./QQMiniJumpFrame.ts'),
    QQMiniGuideFrame: () => import('./QQMiniGuideFrame.ts'),
    SubscribePopui: () => import('./SubscribePopui.ts'),
    WxFirstSharePopUi: () => import('./WxFirstSharePopUi.ts'),
    [UIConst.TXAWARD]: () => import('./TxAwardFrame.ts'),
    [UIConst.MINI_CLIENT]: () => import('./DownloadPopUi.ts'),
  },
  guides: { ID_TX_AWARD: NoviceTxAWard },
  ways: { openQQMiniJump: () => void App.ui.openMain('QQMiniJumpFrame') },
  rules: {
    checkAccredit: () => canTakeGift(certification),
    // The same gift answers to two rule names, this one and `bindphone188`, so both give the same
    // result.
    checkTelAuth: () => canTakeGift(gifts.TelAuthenPopui),
    bindphone188: () => canTakeGift(gifts.TelAuthenPopui),
    checkMini188: () => canTakeGift(gifts.MiniClientFrame188),
    checkFloatWin: () => canTakeGift(gifts.FloatWinFrame),
  },
  entries: [
    ...giftButtons,
    {
      bar: 'top',
      type: TopButtonType.TX_AWARD,
      place: 220,
      label: 'perk_more',
      open: UIConst.TXAWARD,
      show: () => App.tavrelSDK.isWanba() && !!OpenUrlConst.GMAE_CENTER_URL,
      // On platform 2 the key is the button type followed by `_ios`, elsewhere the type alone. The
      // added string makes the result a string in either case.
      icon: () => TopButtonType.TX_AWARD + (App.tavrelSDK.platform === IOS ? '_ios' : ''),
    },
    {
      bar: 'top',
      type: TopButtonType.MINI_CLIENT,
      place: 340,
      label: 'top_client',
      open: UIConst.MINI_CLIENT188,
      // The button goes away once reward 4 has been received, which is why PRIVILEGE_REWARD_UPDATE
      // is among its events.
      show: () => App.tavrelSDK.is188Wan2() && !App.privilege.isGetReward2(DOWNLOAD_REWARD),
      dot: 'checkMini188',
      events: [GEvent.APP_188_LOGIN, GEvent.PRIVILEGE_REWARD_UPDATE],
      button: TopMiniClientBtn,
    },
    {
      bar: 'top',
      type: TopButtonType.MINI_CLIENT,
      place: 340,
      label: 'top_client',
      open: () => SwitchHelps.openMiniClient(),
      // Shares type, place and label with the entry before it, so `show` is what tells the two
      // apart.
      show: () => App.privilege.isOpenDownLoadMicro && lacksClient(),
      events: [GEvent.PRIVILEGE_REWARD_UPDATE, GEvent.MINI_CLIENT_DOWNLOAD_STATE_UPDATE],
    },
    {
      bar: 'top',
      type: TopButtonType.AUTHEN_OTHER,
      place: 940,
      label: 'perk_name',
      open: () => SwitchHelps.openAuthenOther(),
      show: isNameMissing,
      events: [GEvent.INDULGE_UPDATE],
    },
    {
      bar: 'top',
      type: TopButtonType.AWY_SVIP,
      label: 'perk_patrons',
      open: () => void openSdk().openSVIP(),
      // The status may be of a type other than boolean, so `!!` reduces it to whether there is
      // one.
      show: () => !!App.tavrelSDK.getAllStatus('openSVIP'),
      button: TopAwySvipBtn,
    },
    {
      bar: 'top',
      type: TopButtonType.QQ_MINI_JUMP,
      place: 180,
      label: 'perk_doorway',
      open: () => SwitchHelps.openQQMiniJump(),
      show: checkQQMiniJump,
      dot: jumpDot.rule,
      events: jumpDot.events,
      button: TopQQMiniJumpBtn,
    },
  ],
});
