/*
 * Registers sharing with the game: its service, messages, frames, popups, tabs, red point rules
 * and two entries in the top bar. The rules read the state in App.share, and the events beside
 * each dot say when to ask them again. The first entry opens the sharing frame and sums up the
 * dots of its tabs, while the second shares at once. Both entries hang on the same condition.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { anyRed } from '#redpoint/anyRed';
import { invitations } from './activity.ts';
import { isPotDue, isPotFull, isPotTaskDone, POT_EVENTS } from './extract/pot.ts';
import { isAnyShareTaskDone } from './progress.ts';
import { daySteps, helpSteps, isBeastWaiting, isDayRewardWaiting } from './records.ts';
import { ShareManager } from './ShareManager.ts';
import { ShareMsgProxy } from './ShareMsgProxy.ts';
import { TopToolsShareBtn } from './TopToolsShareBtn.ts';

/**
 * Merges the service into the type of App, so that App.share is typed wherever it is used; the
 * value itself comes from services below.
 */
declare module '#core/App' {
  interface Services {
    share: ShareManager;
  }
}

/** From here on players are asked to share by the bars. */
const CHAPTER = 5;

/**
 * A function, since both the channel and the chapter can change the answer: chapter 4 hides both
 * entries, chapter 5 shows them if sharing is possible.
 */
const isOffered = () => App.share.canShare && standing.chapter() >= CHAPTER;
/**
 * Before the server has answered there is no list, which counts as no bags.
 */
const hasBags = () => !!App.share.redbagList.list?.length;

/**
 * Makes the names known to the typed rules, so anyRed can take them as strings. A name here needs
 * its function under rules below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGodHelpRedPoint(): boolean;
    checkShareDayRedPoint(): boolean;
    checkShareDogzRedPoint(): boolean;
    checkShareTaskRedPoint(): boolean;
  }
}

/**
 * The dot of the first entry joins the rules of the five tabs of the sharing frame. A rule added
 * to a tab must be added there too, together with its event, or the bar misses it.
 * SHARED_INFO_UPDATE reaches the entry through POT_EVENTS.
 */
export default defineFeature({
  services: { share: ShareManager },
  proxies: [ShareMsgProxy],
  activities: [invitations],
  frames: {
    // The views are imported when they are asked for, so their code does not load with this
    // registration.
    [UIConst.SHARE]: () => import('./ShareFrame.ts'),
    RedExcractFrame: () => import('./extract/RedExcractFrame.ts'),
  },
  popups: {
    GobackPlayerInfoPop: () => import('./GobackPlayerInfoPop.ts'),
    InviteRankPopUi: () => import('./InviteRankPopUi.ts'),
  },
  tabs: {
    [UIConst.SHARE]: [
      {
        id: 'DogzShareView',
        button: 'dogzShareBtn',
        label: 'share_beast',
        view: () => import('./DogzShareView.ts'),
        // The tab of the beast goes once ina is above 0. The negated form matters: while ina is
        // undefined the comparison is false and the tab stays.
        gates: () => [{ test: () => !(App.share.dogzShareVo.ina > 0) }],
        dot: { rule: anyRed('checkShareDogzRedPoint'), events: [GEvent.SHARE_DOGZ_UPDATE] },
      },
      {
        id: 'ShareGiftView',
        button: 'shareTaskBtn',
        label: 'share_tasks',
        view: () => import('./ShareGiftView.ts'),
        dot: { rule: anyRed('checkShareTaskRedPoint'), events: [GEvent.SHARE_TASK_UPDATE] },
      },
      {
        id: 'ShareDayView',
        button: 'dayShareBtn',
        label: 'share_today',
        view: () => import('./ShareDayView.ts'),
        dot: { rule: anyRed('checkShareDayRedPoint'), events: [GEvent.SHARED_INFO_UPDATE] },
      },
      {
        id: 'GodFriendView',
        button: 'godFriendHelpBtn',
        label: 'share_help',
        view: () => import('./GodFriendView.ts'),
        dot: { rule: anyRed('checkGodHelpRedPoint'), events: [GEvent.SHARE_GODFRIEND_UPDATE] },
      },
      {
        id: 'ShareRedbagView',
        button: 'shareRedbagBtn',
        label: 'share_bags',
        view: () => import('./ShareRedbagView.ts'),
        dot: {
          rule: anyRed(hasBags, isPotDue),
          events: [GEvent.SHARE_REDBAG_UPDATE, ...POT_EVENTS],
        },
      },
    ],
    RedExcractFrame: [
      {
        id: 'RedExcractView',
        label: 'share_pot_tab',
        view: () => import('./extract/RedExcractView.ts'),
        dot: { rule: isPotFull, events: [GEvent.SHARED_INFO_UPDATE] },
      },
      {
        id: 'RedExcractInviteView',
        label: 'seat_invite',
        view: () => import('./extract/RedExcractInviteView.ts'),
      },
      {
        id: 'RedExcractTaskView',
        label: 'share_tasks',
        view: () => import('./extract/RedExcractTaskView.ts'),
        dot: { rule: isPotTaskDone, events: [GEvent.TASK_GOLDBEAN_UPDATE] },
      },
    ],
  },
  rules: {
    checkShareDogzRedPoint: () => isBeastWaiting(App.share.dogzShareVo),
    // Two things light this dot: a goal that can be claimed, or the reward of the day that still
    // waits after the goals.
    checkShareDayRedPoint: () =>
      daySteps(App.share.vo).claimable.length > 0 || isDayRewardWaiting(App.share.vo),
    checkGodHelpRedPoint: () => helpSteps(App.share.godFriendVo).claimable.length > 0,
    checkShareTaskRedPoint: isAnyShareTaskDone,
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.INVITE_FRIEND,
      place: 200,
      label: 'share_entry',
      open: UIConst.SHARE,
      show: isOffered,
      dot: anyRed(
        'checkShareDogzRedPoint',
        'checkShareDayRedPoint',
        'checkGodHelpRedPoint',
        'checkShareTaskRedPoint',
        hasBags,
        isPotDue,
      ),
      events: [
        ...POT_EVENTS,
        GEvent.SHARE_DOGZ_UPDATE,
        GEvent.SHARE_GODFRIEND_UPDATE,
        GEvent.SHARE_TASK_UPDATE,
        GEvent.SHARE_REDBAG_UPDATE,
      ],
      button: TopToolsShareBtn,
    },
    {
      bar: 'top',
      type: TopButtonType.SHARE_GAME,
      place: 160,
      label: 'share1',
      // The arrow reads App.share at the tap; a direct reference would read it while this module
      // loads.
      open: () => App.share.share(),
      show: isOffered,
      // On the AWY channel a 2 is added to the type to name another picture; elsewhere the type
      // alone is the name.
      icon: () => `${TopButtonType.SHARE_GAME}${App.tavrelSDK.isAWY() ? 2 : ''}`,
    },
  ],
  jumps: { [way.sharing]: () => App.ui.open(UIConst.SHARE) },
});
