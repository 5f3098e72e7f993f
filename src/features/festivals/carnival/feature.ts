/*
 * Registers the carnival with the client: its manager, messages, dot rules, frame, tabs and the
 * button in the top bar. A tab couples a view that loads on demand with a dot rule and the events
 * after which that rule is asked again. Its gates decide whether it is open, and whileItRuns puts
 * the end of the whole carnival before them. FRAME ties the frame, the tabs and the dot of the
 * button together.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { switchOn } from '#core/gates/gates';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { isAnyTabRed, type Tab } from '#widgets/base/tabs';
import { lastSecond, runs } from './calendar.ts';
import { revelryRules } from './dots.ts';
import { Days, FRAME } from './goals.ts';
import { RevelryManager } from './RevelryManager.ts';
import { RevelryMsgProxy } from './RevelryMsgProxy.ts';
import './parts.ts';

/**
 * Gives App.revelry its type; the object itself comes from the services entry in defineFeature
 * below.
 */
declare module '#core/App' {
  interface Services {
    revelry: RevelryManager;
  }
}

const { REVELRY_REDPOINT_UPDATE, REVELRY_UPGRADE_AWARD, EQUIPCOLLECT_UPDATE, EQUIPCOLLECT_STATE_UPDATE } =
  GEvent;
/**
 * Shared by the dots of all tabs and by the entry. Level and card changes belong here because
 * isLevelDue reads both, without any message of the carnival itself.
 */
const events = [
  REVELRY_REDPOINT_UPDATE,
  REVELRY_UPGRADE_AWARD,
  EQUIPCOLLECT_UPDATE,
  EQUIPCOLLECT_STATE_UPDATE,
  GEvent.LEVEL_CHANGE,
  GEvent.SUPREME_CARD_UPDATE,
];

/** The switches of what money and luck bring. */
const Switch = { POINTS: 1030, JADE: 1031, TREASURE: 1032, LEVELS: 1046 } as const;

/**
 * Whether a boss can be beaten also depends on state outside the carnival, which isDue reads from
 * App.shura. The first tab and the entry therefore listen to these as well.
 */
const bosses = [GEvent.CAMP_INFO_UPDATE, GEvent.TALE_INFO_UPDATE, KsEvent.UPDATE_SECOND10];

/**
 * Declares the rule names for the type checker, so that revelryRules and the names passed to
 * anyRed are checked against them. A new rule needs a line here as well as its function in
 * dots.ts.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkRevelryHarry(): boolean;
    checkAllSkinsCollect(): boolean;
    checkRevelry(): boolean;
    checkRevelryBossAwardCount(boss: number): boolean;
    checkRevelryBossRedPoint(): boolean;
    checkRevelryEquipCollect(): boolean;
    checkRevelryFristKill(): boolean;
    checkRevelryGodSuitCollect(): boolean;
    checkRevelryJadeRedPoint(): boolean;
    checkRevelryMartail(): boolean;
    checkRevelryPointRedPoint(): boolean;
    checkRevelryTresureRedPoint(): boolean;
    checkRevelryUpgrade(): boolean;
    checkSkinsCollect(subType: number): boolean;
  }
}

/**
 * The `!` after each rule is needed because revelryRules is typed as Partial; all the rules named
 * here are defined there. A rule that was removed would therefore pass the type check and fail
 * only when the dot is asked.
 */
const tabs: Tab[] = [
  {
    id: 'RevelryFristKillView',
    index: 0,
    button: 'bossBtn',
    label: 'revelry_tab_first',
    view: () => import('./RevelryFristKillView.ts'),
    dot: { rule: revelryRules.checkRevelryFristKill!, events: [...events, ...bosses] },
  },
  {
    id: 'RevelryEquipCollectView',
    index: 1,
    button: 'equipBtn',
    label: 'revelry_tab_gear',
    view: () => import('./RevelryEquipCollectView.ts'),
    dot: { rule: revelryRules.checkRevelryEquipCollect!, events },
  },
  {
    id: 'RevelryGodSuitCollectView',
    index: 2,
    button: 'godsuitBtn',
    label: 'revelry_tab_god',
    // The same module as for the gear tab. Both collections share one view, and their differences
    // lie in the table of collections.ts.
    view: () => import('./RevelryEquipCollectView.ts'),
    dot: { rule: revelryRules.checkRevelryGodSuitCollect!, events },
  },
  {
    id: 'RevelrySkinCollectView',
    index: 3,
    button: 'skinBtn',
    label: 'revelry_tab_suits',
    view: () => import('./RevelrySkinCollectView.ts'),
    dot: { rule: revelryRules.checkAllSkinsCollect!, events },
  },
  {
    id: 'RevelryMartailFristWinView',
    index: 4,
    button: 'martailBtn',
    label: 'revelry_tab_sect',
    view: () => import('./RevelryFristWinView.ts'),
    // Closes this tab after three days, while the carnival goes on for eight. The server stops
    // counting and accepting claims for this kind by the same Days value.
    gates: () => [gate(() => runs(Days.SECT))],
    dot: { rule: revelryRules.checkRevelryMartail!, events },
  },
  {
    id: 'RevelryHarryFristWinView',
    index: 5,
    button: 'harryBtn',
    label: 'revelry_tab_throne',
    view: () => import('./RevelryFristWinView.ts'),
    // One day longer than the sect tab, again by the value that the server uses.
    gates: () => [gate(() => runs(Days.HARRY))],
    dot: { rule: revelryRules.checkRevelryHarry!, events },
  },
  {
    id: 'RevelryBossView',
    index: 6,
    button: 'revelryBossBtn',
    label: 'revelry_tab_bosses',
    view: () => import('./RevelryBossView.ts'),
    dot: { rule: revelryRules.checkRevelryBossRedPoint!, events },
  },
  {
    id: 'RevelryPointView',
    index: 7,
    button: 'revelryPointBtn',
    label: 'revelry_tab_gold',
    // The gold, jade and luck tabs share this module; what differs between them stands in
    // stages.ts.
    view: () => import('./RevelryCostPointView.ts'),
    gates: () => [switchOn(Switch.POINTS)],
    dot: { rule: revelryRules.checkRevelryPointRedPoint!, events },
  },
  {
    id: 'RevelryJadeView',
    index: 8,
    button: 'revelryJadeBtn',
    label: 'revelry_tab_jade',
    view: () => import('./RevelryCostPointView.ts'),
    gates: () => [switchOn(Switch.JADE)],
    dot: { rule: revelryRules.checkRevelryJadeRedPoint!, events },
  },
  {
    id: 'RevelryTresureView',
    index: 9,
    button: 'revelryTresureBtn',
    label: 'revelry_tab_luck',
    view: () => import('./RevelryCostPointView.ts'),
    // Without the dish there is nothing to win here.
    gates: () => [gate(() => App.uiset.isRegistered(UIConst.WEALTH_DISH)), switchOn(Switch.TREASURE)],
    dot: { rule: revelryRules.checkRevelryTresureRedPoint!, events },
  },
  {
    id: 'RevelryUpgradeView',
    index: 10,
    button: 'revelryUpgradeBtn',
    label: 'revelry_tab_levels',
    view: () => import('./RevelryUpgradeView.ts'),
    // Both gates have to pass: the platform check and the switch for the levels.
    gates: () => [gate(() => !WxGameUtil.isHideInIOS()), switchOn(Switch.LEVELS)],
    dot: { rule: revelryRules.checkRevelryUpgrade!, events },
  },
];

/** With the last of its days the carnival leaves no page open: what was reached by then comes by mail. */
const whileItRuns = (tab: Tab): Tab => ({
  ...tab,
  // Tabs without gates of their own get just the one for the carnival. The gates are built when
  // asked for, so nothing here is decided while the module loads.
  gates: () => [gate(() => runs()), ...(tab.gates?.() ?? [])],
});

export default defineFeature({
  services: { revelry: RevelryManager },
  proxies: [RevelryMsgProxy],
  rules: revelryRules,
  frames: { [FRAME]: () => import('./NewRevelryFrame.ts') },
  tabs: { [FRAME]: tabs.map(whileItRuns) },
  entries: [
    {
      bar: 'top',
      type: 'revelry',
      label: 'revelry_entry',
      open: () => App.ui.openMain(FRAME),
      // The button needs a running carnival and a high enough chapter, which is why CHAPTER_CHANGE
      // is among its events below.
      show: () => runs() && standing.chapter() >= StaticData.GOAL_TOPBTN_CH,
      // Takes its dot from the tabs of the frame, so a new tab needs no change here. The boss
      // events are listed below because the first tab depends on them.
      dot: () => isAnyTabRed(FRAME),
      events: [...events, ...bosses, GEvent.CHAPTER_CHANGE],
      until: lastSecond,
    },
  ],
});
