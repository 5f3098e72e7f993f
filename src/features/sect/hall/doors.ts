/*
 * Describes the buttons of the sect's screen as data: what each opens, when it is shown, which
 * check lights its dot and which events concern it. MartialArtSelfFrame hands the table to the
 * shared doors, which join it to the buttons by key. The table is checked against the door type
 * without being widened, so its exact keys remain usable as a type there.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Door, toScreen } from '#hud/base/doors';
import { anyRed } from '#redpoint/anyRed';
import { MERIT_STALL } from '../state/stall.ts';
import { isSalaryDue } from './rules.ts';

/** The hub of all contests, and in which of its tabs the sects fight their war. */
const HARRY_TAB = 2;

/**
 * Returns the handler instead of opening at once, so the popup is only opened on a tap.
 */
const popup = (name: string) => () => void App.ui.popupByName(UIConst.MARTIALARTSELF, name);

function openSeat(): boolean {
  // Holds the reason why the seat is closed, or nothing when it is open.
  const refusal = App.martialArt.martialArtLeaderIsOpenStr;
  if (refusal) msgTip(refusal);
  // Answers false after a refusal, otherwise whatever opening the screen answers.
  return !refusal && App.ui.openMain(UIConst.LEADER);
}

/** The page of the day, in the hub of the realms. */
const tasks = () => App.ui.openMain(UIConst.TURNPALL, 2);

/** What disciples do. */
export const sectDoors = {
  provokeBtn: {
    label: 'sect_provoke',
    ...toScreen(UIConst.PROVOKE),
    dot: 'sectProvoke',
    events: [GEvent.MARTIALT_INFO, KsEvent.UPDATE_SECOND10],
  },
  headBtn: {
    label: 'sect_seat',
    open: openSeat,
    dot: 'checkMartialHeadRedPoint',
    events: [GEvent.MARTIALT_INFO, GEvent.MARTIALT_LIST, KsEvent.UPDATE_SECOND10],
  },
  prestigeBtn: {
    label: 'renown2',
    art: 'icons/sign/laurel-crown.png',
    open: popup('PrestigePopui'),
    dot: anyRed('checkPrestigeUpRedPoint', isSalaryDue),
    events: [GEvent.MARTIALT_INFO, GEvent.MARTIALT_DAY_FEAT],
  },
  donationBtn: {
    label: 'martialart138',
    art: 'icons/sign/present.png',
    open: popup('MartialArtDonationFrame'),
    dot: 'checkDonation',
    events: [GEvent.MARTIALT_DAY_FEAT, ...HELD_EVENTS],
  },
  harryBtn: {
    label: 'sect_war',
    art: 'icons/sign/crossed-swords.png',
    // Either of the two names is enough for the button to appear.
    show: () => App.uiset.isRegistered(UIConst.HARRY) || App.uiset.isRegistered('HarryView'),
    // Opens the hub of contests directly at the tab of the sect war.
    open: () => App.ui.openMain(UIConst.SPORTS, HARRY_TAB),
    dot: anyRed('checkHarryDayReward', 'checkWorship'),
    events: [GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES],
  },
  shopBtn: {
    label: 'sect_shop',
    art: 'icons/sign/shop.png',
    // The same stall that the donation popup leads to, but without that popup's checks beforehand.
    open: () => App.ui.openMain(MERIT_STALL),
    dot: 'checkShopRedPoint',
    events: [GEvent.MARTIALT_INFO, GEvent.GOODS_UPDATE],
  },
  taskBtn: {
    label: 'sect_tasks',
    art: 'icons/sign/checklist.png',
    open: tasks,
  },
  /** Says how much the player has done today, once that counts. */
  otherBtn: {
    // Hidden until there is some activity. It opens the same page as the tasks button, and its
    // label is written by the frame's updateActivity.
    show: () => App.playerVo.acvalue > 0,
    open: tasks,
    events: [GEvent.ACVALUE_CHANGE, GEvent.ACVALUE_REWARD_CHANGE],
  },
} satisfies Record<string, Door>;
