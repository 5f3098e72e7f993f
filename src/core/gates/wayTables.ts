/*
 * Turns the numbers of goals, rebirth conditions and activities into functions that lead the
 * player to a screen or show him a notice. Callers index the two exported tables themselves and
 * must expect `undefined` for a number without an entry; activities go through `openFunnyById`,
 * which copes with that. Entries that depend on the bar, the events or a switch ask them when
 * called, so the answer fits that moment and not the time the tables were built.
 */
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { msgTip } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { GEvent } from '../tables/GEvent.ts';
import { StaticData } from '../tables/StaticData.ts';
import { TopButtonType } from '../tables/TopButtonType.ts';
import { type ScreenId, UIConst } from '../tables/UIConst.ts';
import { Language } from '../text/Language.ts';
import { events } from './events.ts';
import { openers } from './openers.ts';
import { isopen } from './switches.ts';
import { topBar } from './topBar.ts';
import { ways } from './ways.ts';

type Way = () => void;

/** Their page of the skill book. */
const PASSIVE_SKILLS = 1;

const martialArt = neighbour('martialArt', { info: { fid: 0 } });
const output = neighbour('outputAlert', {
  show: (_tid: number, _count: number, _jade: boolean, _noTip: boolean, _textOnly: boolean): void => {},
});

const inSect = () => martialArt.info.fid > 0;
const to =
  (id: ScreenId, ...params: unknown[]): Way =>
  () =>
    UIManager.instance.open(id, ...params);
const over = () => msgTip(Language.getString('public035'));

/** By goal type. A type without a way leads nowhere. */
export const goalWays: Record<number, Way> = {
  1: to(UIConst.SEALEDBOOK),
  2: () => UIManager.instance.open(topBar.checkFunny() ? UIConst.FUNNY : UIConst.SHOP),
  4: () => ways.openSect(),
  7: to(UIConst.STORE),
  // A player who is in a sect gets no reaction here; only one without a sect reads a text.
  13: () => {
    if (!inSect()) msgTip(Language.getString('martialart52'));
  },
  14: to(UIConst.TALISMAN),
  15: () => openers.openPetFrame(),
  16: to(UIConst.ROLE, 1),
  17: to(UIConst.ROLE, 2),
  18: () => openers.openCampaign(0),
  19: to(UIConst.TURNPALL),
  20: () => openers.openFereFrame(),
  24: to(UIConst.TASK),
};
// Types that share a way share one function, so a change to type 2 holds for type 5 too. The table
// has to be filled before these lines copy from it.
goalWays[5] = goalWays[2];
for (const type of [8, 9, 23]) goalWays[type] = goalWays[1];
for (const type of [11, 12]) goalWays[type] = goalWays[7];

/** By the kind of condition that a rebirth still needs. */
export const rebirthWays: Record<number, Way> = {
  1: () => output.show(StaticData.TID_EXP_ID, 1, false, false, true),
  2: to(UIConst.STORE, 0),
  3: to(UIConst.STORE, 1),
  4: to(UIConst.STORE, 6),
  5: to(UIConst.TASK),
  7: to(UIConst.SEALEDBOOK),
  8: to(UIConst.SEALEDBOOK, PASSIVE_SKILLS),
  // When `getUIById` finds the screen, it is handed the 4 directly instead of being opened again.
  9: () => {
    const open = UIManager.instance.getUIById(UIConst.TURNPALL);
    if (open) open.preData(4);
    else UIManager.instance.open(UIConst.TURNPALL, 4);
  },
  12: () => {
    if (inSect()) UIManager.instance.openObiterClose(UIConst.PROVOKE, UIConst.MARTIALARTSELF);
    else UIManager.instance.open(UIConst.MARTIALART);
  },
  15: () => ways.openSect(),
  16: to(UIConst.TURNPALL, 1),
  17: to(UIConst.CAMPAIGN, 0),
  18: () => ways.openDarkWorld(),
  // `isopen` is asked without `notify`, so a closed switch quietly leads to page 1 instead of 2.
  19: () => ways.openHijacking(isopen(1132) ? 2 : 1),
};
for (const kind of [10, 11]) rebirthWays[kind] = rebirthWays[7];

const HOLIDAY = 10003;

/** Holiday events share one type; their page number tells them apart. */
function holiday(isOffered: () => boolean, page: number): Way {
  // Both tests must hold. For id 100032, `checkHoliday7` must agree and an existing event must
  // have type 10003 and `p3` 7; the screen then opens with 10003, true and 7.
  return () => {
    const runs = events.funnyList.some(
      (event) => event.isExist && event.type === HOLIDAY && event.p3 === page,
    );
    if (isOffered() && runs) UIManager.instance.open(UIConst.FUNNY, HOLIDAY, true, page);
    else over();
  };
}

/** By activity id. */
const activityWays: Record<number, Way> = {
  100031: holiday(topBar.checkHoliday6, 6),
  100032: holiday(topBar.checkHoliday7, 7),
  100033: holiday(topBar.checkHoliday8, 8),
  // Without the shop only the notice comes. With the shop but without the bar's consent, the bar's
  // button is updated before the notice.
  20073: () => {
    if (events.hasIntegralShop && topBar.checkExchangeShopTop()) {
      UIManager.instance.open(UIConst.EXCHANGESHOP, 1, 20073);
      return;
    }
    if (events.hasIntegralShop) topBar.updateBtnByType(TopButtonType.EXCHANGE_SHOP);
    over();
  },
  20108: () => {
    if (events.snowmanVo?.isExist) {
      UIManager.instance.open(UIConst.SNOW_MAN, 1, 20108);
      return;
    }
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE);
    over();
  },
  20123: () => ways.openCallGod(),
  20215: () => {
    if (events.activityEntry) ways.openActivityEntryFrame();
  },
};

/**
 * An id that the table lacks does nothing, and the player reads nothing.
 */
export function openFunnyById(id: number): void {
  activityWays[id]?.();
}
