/*
 * Registers the hall with the rest of the game: its activity, frame, tabs, red dots, entries and
 * the way that opens it. The small rules at the top read the state of the player each time they
 * are asked, and tabs, dots and openPrivilege share them, so a button and the page behind it
 * agree. The tabs of the hall load their pages on demand, while the rows in the hall of rewards
 * reuse the same gates and dots but lead over here.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { type Gate, gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { isSold } from '#platform/game/isSold';
import { anyRed } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';
import { CARDS } from '../cards.ts';
import { peakPrivilege } from './activity.ts';
import { hallEntry, isPrivilegeRed } from './hallEntry.ts';
import { HallTab, PRIVILEGE_HALL } from './tabs.ts';
import { timeCards } from './timeCards.ts';
import './parts.ts';

/**
 * The hall itself, the dot for the trial and the gates made by open() all ask for this chapter.
 * Goods waiting on a card light their dot without it.
 */
const hasCome = () => standing.chapter() >= StaticData.TEN_PRIVILEGE_CHAPTER;
const hasCard = () => CARDS.some((card) => card.isHeld());
/** A card, or the free trial of one. */
const hasUse = () => hasCard() || App.supreme.canTry || App.supreme.checkExpSilver();
const hasTimeCard = () => timeCards.some((card) => card.isHeld());
/**
 * Where nothing is sold, a card, a trial or a time card still keeps the hall open.
 */
const isHallThere = () => hasCome() && (isSold() || hasUse() || hasTimeCard());
/**
 * The rules go by place in CARDS, so a new order there would mix them up.
 */
const isRed = {
  silver: () => CARDS[0].isWaiting() || (hasCome() && App.supreme.canTry),
  gold: () => CARDS[1].isWaiting(),
  point: () => CARDS[2].isWaiting(),
};
const checkPrivilegeRedPoint = () => Object.values(isRed).some((rule) => rule());
const checkFairyJadeRedPoint = () => timeCards.some((card) => card.isWaiting());

const peak = () => (App.funny.peakPrivilegeVo?.isExist ? App.funny.peakPrivilegeVo.actData : undefined);
/**
 * Without data the end falls back to 0, a time long past, and the privilege counts as off.
 */
const isPeakOn = () => !App.clock.hasCome(peak()?.p1 ?? 0);
/**
 * A running privilege stays open where nothing is sold; a new one needs both the sale and its
 * data.
 */
const checkPeakPrivilegeOpen = () => hasCome() && (isPeakOn() || (isSold() && !!peak()));
/**
 * The mark for today's goods can outlast the privilege, so the end is checked as well.
 */
const checkPeakPrivilegeRedPoint = () => isPeakOn() && !!peak()?.p2;

/** Something is offered, or held. */
const open = (test: () => boolean) => (): Gate[] => [{ test: () => hasCome() && test() }];
/**
 * Has no gates, unlike the two below, since the hall of rewards sets its own for this tab.
 */
const cards = {
  view: () => import('./PrivilegeView.ts'),
  dot: { rule: checkPrivilegeRedPoint, events: [GEvent.SUPREME_CARD_UPDATE, GEvent.CHAPTER_CHANGE] },
};
const time = {
  view: () => import('./FairyJadeView.ts'),
  gates: open(() => isSold() || hasTimeCard()),
  dot: { rule: checkFairyJadeRedPoint, events: [GEvent.RECHARGE_CARD_UPDATE] },
};
const peakTab = {
  view: () => import('./PeakPrivilegeView.ts'),
  gates: open(checkPeakPrivilegeOpen),
  dot: {
    rule: checkPeakPrivilegeRedPoint,
    events: [GEvent.FUNNY_USER_UPDATE, GEvent.PEAK_PRIVILEGE_INFO, GEvent.PEAK_PRIVILEGE_EXPIRE],
  },
};

/** In the hall of rewards they have no page of their own, but the way to it and back. */
const wayTo = (id: string, { view: _page, ...tab }: Pick<TabRow, 'view' | 'gates' | 'dot'>) => ({
  ...tab,
  // Stands in for the page, which was taken out of the row above.
  opens: () => App.ui.openObiterClose(id, UIConst.REWARDHALL),
});

/** Whoever comes for nothing else is led to what he has paid for and can take, and only then to the free trial. */
function openPrivilege(tab?: number, card = 0): void {
  // Tasks and other features can call this way while no entry is showing, so the gate is asked
  // again.
  if (!passes(gate(isHallThere, '4'))) return;
  // The place found doubles as the card to open: 1 for gold, -1 when no card has anything waiting.
  const waiting = CARDS.findIndex((one) => one.isWaiting());
  // Compared with undefined because 0 is a tab too.
  if (tab !== undefined) App.ui.openMain(PRIVILEGE_HALL, tab, card);
  else if (waiting >= 0) App.ui.openMain(PRIVILEGE_HALL, HallTab.CARDS, waiting);
  else if (checkFairyJadeRedPoint()) App.ui.openMain(PRIVILEGE_HALL, HallTab.TIME);
  else if (checkPeakPrivilegeRedPoint()) App.ui.openMain(PRIVILEGE_HALL, HallTab.PEAK);
  else if (isRed.silver()) App.ui.openMain(PRIVILEGE_HALL, HallTab.CARDS, 0);
  else App.ui.openMain(PRIVILEGE_HALL);
}

/**
 * The colours in these names differ from the cards: below, purple is given the rule of the silver
 * card and red that of the point card.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGoldPrivilegeRedPoint(): boolean;
    checkPurplePrivilegeRedPoint(): boolean;
    checkRedPrivilegeRedPoint(): boolean;
  }
}

export default defineFeature({
  activities: [peakPrivilege],
  funny: () => ({
    checkPeakPrivilegeOpen,
    checkTenPrivilegeOpen: () => isSold() && hasCome() && !!App.funny.tenPrivilegeVo?.isExist,
  }),
  ways: { openPrivilege },
  jumps: { [way.cards]: () => SwitchHelps.openPrivilege(HallTab.CARDS) },
  frames: { [PRIVILEGE_HALL]: () => import('./PrivilegeHallFrame.ts') },
  tabs: {
    [PRIVILEGE_HALL]: [
      {
        id: 'PrivilegeView',
        index: HallTab.CARDS,
        button: 'privilegeBtn',
        label: 'supreme_tab',
        // Whoever holds them all comes only for their goods.
        unlisted: () => App.supreme.checkPrivilegeAllOpen() && !checkPrivilegeRedPoint(),
        ...cards,
      },
      {
        id: 'FairyJadeView',
        index: HallTab.TIME,
        button: 'xianyuBtn',
        label: 'time_tab',
        // With all time cards held, the tab stays listed while the jade of one still waits, and
        // goes once it is taken.
        unlisted: () => App.player.checkFairyJadeAllOpen() && !checkFairyJadeRedPoint(),
        ...time,
      },
      {
        id: 'PeakPrivilegeView',
        index: HallTab.PEAK,
        button: 'peakPrivilegeBtn',
        label: 'peak_tab',
        // Gets no button here, but openPrivilege and the row in the hall of rewards still lead to
        // it.
        unlisted: () => true,
        ...peakTab,
      },
    ],
    [UIConst.REWARDHALL]: [
      // Who has none yet finds the cards a tab earlier.
      {
        id: 'RewardPrivilegeView',
        index: 7,
        label: 'privilege_tab',
        gates: open(hasUse),
        ...wayTo('PrivilegeView', cards),
      },
      {
        id: 'RewardPeakView',
        index: 9,
        button: 'peakPrivilegeBtn',
        label: 'peak_tab',
        ...wayTo('PeakPrivilegeView', peakTab),
      },
      { id: 'RewardFairyJadeView', index: 10, label: 'time_tab', ...wayTo('FairyJadeView', time) },
    ],
  },
  rules: {
    checkPurplePrivilegeRedPoint: isRed.silver,
    checkGoldPrivilegeRedPoint: isRed.gold,
    checkRedPrivilegeRedPoint: isRed.point,
    checkPrivilegeRedPoint,
    checkFairyJadeRedPoint,
    checkPeakPrivilegeRedPoint,
  },
  entries: [
    hallEntry,
    {
      bar: 'top',
      type: TopButtonType.PRIVILEGE_HALL,
      place: 350,
      label: 'privilege_entry',
      // Passes no tab, which leaves the choice to the order in openPrivilege.
      open: () => SwitchHelps.openPrivilege(),
      show: isHallThere,
      dot: anyRed(isPrivilegeRed),
      events: [
        GEvent.SUPREME_CARD_UPDATE,
        GEvent.RECHARGE_CARD_UPDATE,
        GEvent.FUNNY_USER_UPDATE,
        GEvent.PEAK_PRIVILEGE_INFO,
        GEvent.PEAK_PRIVILEGE_EXPIRE,
        GEvent.CHAPTER_CHANGE,
        GEvent.HIDE_IN_IOS,
      ],
    },
  ],
});
