/*
 * Describes the buttons of the left column as a table of rows, in their order from above. A row
 * holds a test for whether it shows, a way to open and the events that concern it, and some add a
 * dot, an effect or a button class of their own. Two helpers build the test and the opening
 * together for ways that lead to a popup or a main screen. The map at the end puts every row into
 * the left bar.
 */
import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import type { Entry } from '../base/entries.ts';
import { runs } from '../top/activities.ts';
import { gifts, harmony, newPlayer, offers, privileges } from './activities.ts';
import { activeBoxes, isFightPurchase, isPrivilegeRed, isRechargeGift, isSpiritRoot } from './leftTests.ts';
import { PrivilegeHallBtn, SpiritRootBtn, TenTimesBtn } from './offerButtons.ts';

export const TURNUP = 'turnup';

const HARMONY = 6059;
const SPIRIT_ROOT = 'LingGenFrame';
const SEASON = 'SeasonFrame';
/**
 * Serves twice: as the type of the row, and as the key by which its tap finds the button to hand
 * to the popup.
 */
const DIRECT_BUY = 'direct_buy';

/**
 * Some rows use this very array and others spread it into a longer one, so changing it in place
 * would change several rows at once.
 */
const SALES = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS];

/** A way that a popup tells of. */
function popup(name: string, isOffered: () => boolean, value?: () => unknown): Pick<Entry, 'open' | 'show'> {
  // An unregistered popup ends the test before isOffered runs. The value comes from a function, so
  // it is read at the tap and not when the table is built.
  return {
    show: () => App.ui.hasPopup(name) && isOffered(),
    open: () => App.ui.popupByName(null, name, value?.()),
  };
}

/**
 * The same pair for a main screen, which has to be registered under this id before its offer is
 * even asked for.
 */
function screen(id: string, isOffered: () => boolean): Pick<Entry, 'open' | 'show'> {
  return { show: () => App.uiset.isRegistered(id) && isOffered(), open: () => App.ui.openMain(id) };
}

/**
 * One row for each place: 2 gives value_pack_2 with the label left_pack_2. The bag is fetched for
 * the test and again at the tap, so the popup gets what is current then. Only null means that
 * there is none.
 */
const packs = [1, 2, 3].map((place) => ({
  type: `value_pack_${place}`,
  family: 'shop' as const,
  label: `left_pack_${place}`,
  ...popup(
    'DirectBuyPopUi',
    () => newPlayer.getCurBagData(place) !== null,
    () => newPlayer.getCurBagData(place),
  ),
  events: [...SALES, GEvent.NEW_PLAYER_AWAKE],
}));

/** The column at the left, from above. */
export const leftEntries: Entry[] = [
  {
    type: TURNUP,
    family: 'realm',
    label: 'left_turnup',
    open: UIConst.TURNPALL,
    show: () => isFrameOpen(UIConst.TURNPALL),
    dot: anyRed(
      'checkRewardRedPoint',
      'checkTurnupRedPoint',
      'checkTurnUpTaskAchieveRedPoint',
      'checkRevolveLifeRedPoint',
      'checkPrestigeUpRedPoint',
      'checkDayTaskRedPoint',
      'checkAchievementPoint',
      'checkFindBack',
    ),
    events: [
      GEvent.FCUL_CHANGE,
      GEvent.TURNUP_GRADE_UPDATE,
      GEvent.REVOLVELIFE_UPDATE,
      GEvent.REWARD_GET_UPDATE,
      GEvent.FUN_OPEN_GET,
      GEvent.TASK_TURNUP_UPDATE,
      GEvent.TASK_ACHIEVEMENT_UPDATE,
      GEvent.FINDBACK_INFO_UPDATE,
    ],
  },
  {
    type: Type.PRIVILEGE_HALL,
    label: 'left_privileges',
    icon: 'privilegehall_left',
    // The arrow looks the method up at each tap. A direct reference would be fixed on import, and
    // a spy set later would not be reached.
    open: () => SwitchHelps.openPrivilege(),
    show: () => privileges.checkPrivilege(),
    dot: isPrivilegeRed,
    events: [
      ...SALES,
      GEvent.SUPREME_CARD_UPDATE,
      GEvent.RECHARGE_CARD_UPDATE,
      GEvent.PRIVILEGE_REWARD_UPDATE,
    ],
    button: PrivilegeHallBtn,
  },
  {
    type: Type.FIGHT_PURCHASE,
    label: 'left_fight_purchase',
    icon: 'fight_purchase_left',
    open: UIConst.FIGHT_PURCHASE,
    show: isFightPurchase,
    dot: anyRed('checkFightPurchase', 'checkFightPurchaseBag'),
    events: SALES,
  },
  {
    type: Type.TEN_TIMES,
    label: 'left_ten_times',
    icon: 'ten_times_left',
    open: () => SwitchHelps.openTenTimes(),
    show: () => runs(offers.tenTimesVo),
    events: SALES,
    button: TenTimesBtn,
  },
  {
    type: 'trigger_box',
    family: 'shop',
    label: 'left_trigger_box',
    open: () => SwitchHelps.openTriggerBox(0),
    // Boxes drop out with time: one triggered at second 1000 with a p3 of 600 counts until second
    // 1600 has come.
    show: () => activeBoxes().length > 0,
    events: SALES,
    effect: true,
  },
  {
    type: DIRECT_BUY,
    family: 'shop',
    label: 'left_direct_buy',
    icon: 'zhigou_all_1',
    ...popup(
      'DirectBtnPopUi',
      () => offers.directTriggerVo.some((offer) => offers.checkDirectBuy(offer)),
      () => App.leftToolBar.getBtnByType(DIRECT_BUY),
    ),
    events: [...SALES, GEvent.CLOSE_DIRECT],
    effect: true,
  },
  {
    type: 'harmony',
    family: 'clan',
    label: 'left_harmony',
    open: UIConst.DARK_SHADOW,
    // The switch comes first, so the harmony data is not asked while it is closed.
    show: () => isopen(HARMONY) && harmony.checkHarmonyBtn(),
    events: [GEvent.HARMONY_BOSS_UPDATE, GEvent.HARMONY_PANEL_INFO],
    effect: true,
  },
  {
    type: 'recharge_gift',
    family: 'shop',
    label: 'left_recharge_gift',
    // A function, since the state changes during play: 1 gives rechargegift_1.
    icon: () => `rechargegift_${gifts.rechargeGetState}`,
    open: UIConst.RECHARGEGIFT,
    show: isRechargeGift,
    dot: 'checkRechargeGiftEntrance',
    events: [
      GEvent.RECHARGE_GIFT_UPDATE,
      GEvent.RECHARGE_GIFT_GET_UPDATE,
      GEvent.VALUE_PACK_UPDATE,
      GEvent.POINT_CHANGE,
      GEvent.HIDE_IN_IOS,
      ...HELD_EVENTS,
    ],
    effect: true,
  },
  ...packs,
  {
    type: 'spirit_root',
    family: 'shop',
    label: 'left_spirit_root',
    ...screen(SPIRIT_ROOT, isSpiritRoot),
    events: [GEvent.HIDE_IN_IOS],
    button: SpiritRootBtn,
  },
  {
    type: 'season',
    family: 'battle',
    label: 'left_season',
    // Falls back when there is no event or it names no icon; an empty name would be kept, as ??
    // replaces only null and undefined.
    icon: () => offers.seasonMainVo?.backicon ?? 'season',
    ...screen(SEASON, () => runs(offers.seasonMainVo)),
    dot: 'checkSeasonTopBtnRed',
    events: SALES,
  },
].map((entry) => ({ bar: 'left' as const, ...entry }) as Entry);
