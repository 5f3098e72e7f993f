/*
 * Ties the blessings into the client: three activities, a frame with two tabs, two popups, a
 * button in the top bar and the rules for their red dots. Views are imported when they are first
 * wanted, while the parts they are built from are registered at once by the import of `parts.ts`.
 * The dot rules read the records in `App.funny` and the held cards, and are asked again on the
 * listed events.
 */
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { cardsOf, collection, fishes, fortune } from './activities.ts';
import './parts.ts';

/**
 * The held events belong here because a card gained or given away changes the first rule without
 * any change to a record.
 */
const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, ...HELD_EVENTS];

/** All five cards are there, and it isn't too late to join them. */
function checkCollectGoodFortune(): boolean {
  const { collectGoodFortune, fiveFortuneComeVo } = App.funny;
  // One record names the cards and the other sets the deadline, so both are needed.
  if (!collectGoodFortune || !fiveFortuneComeVo) return false;
  // The second of `startTime` itself still counts as early enough: with a start at 1000, the dot
  // goes out at 1001.
  return (
    !App.clock.hasCome(fiveFortuneComeVo.startTime + 1) &&
    cardsOf(collectGoodFortune).every((card) => heldCount(card) > 0) &&
    collectGoodFortune.bagList[0]?.status !== BagStatus.DONE
  );
}

/** The carp can leap, or a present lies on a ledge that it has come to. */
function checkFiveFishRedPoint(): boolean {
  const { fiveFishVo: record } = App.funny;
  if (!record?.isExist) return false;
  // The first bag is the leap and no ledge, so eight bags mean a top at 7.
  const isOnTop = Number(record.p1) >= record.bagList.length - 1;
  // A present lights the dot even when leaping is over. A leap needs a running activity, a ledge
  // above and a leap left.
  return record.hasReceiveBag || (record.isProcessing && !isOnTop && Number(record.p2) > 0);
}

/**
 * The test asks when it is called, not when the feature loads, so each tab follows its own
 * activity.
 */
const isThere = (row: typeof fishes) => () => [{ test: () => App.funny.running(row).length > 0 }];

/**
 * Makes the two rules known by name, for `RedPointUtils` and for the entry's `anyRed` below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFiveFishRedPoint(): boolean;
    checkCollectGoodFortune(): boolean;
  }
}

export default defineFeature({
  activities: [collection, fortune, fishes],
  frames: { [UIConst.FIVEBLESS]: () => import('./FiveBlessFrame.ts') },
  popups: {
    FiveBigRedBagPopui: () => import('./FiveBigRedBagPopui.ts'),
    FiveCollectHelpPopui: () => import('./FiveCollectHelpPopui.ts'),
  },
  tabs: {
    [UIConst.FIVEBLESS]: [
      {
        id: 'FiveCollectView',
        button: 'blessBtn',
        label: 'blessings_cards',
        gates: isThere(fortune),
        view: () => import('./FiveCollectView.ts'),
        dot: { rule: anyRed(checkCollectGoodFortune, () => App.funny.isLit(fortune)), events },
      },
      {
        id: 'FiveFishView',
        button: 'fishBtn',
        label: 'blessings_carps',
        gates: isThere(fishes),
        view: () => import('./FiveFishView.ts'),
        dot: { rule: checkFiveFishRedPoint, events },
      },
    ],
  },
  rules: { checkCollectGoodFortune, checkFiveFishRedPoint },
  entries: [
    {
      bar: 'top',
      type: 'five_bless',
      family: 'festival',
      label: 'blessings_entry',
      open: UIConst.FIVEBLESS,
      activity: fortune,
      dot: anyRed('checkCollectGoodFortune', 'checkFiveFishRedPoint'),
      events,
    },
  ],
});
