/*
 * Registers the gift screen, its red dot rule and the top bar button that opens it. The button
 * stays while a gift is untaken, whereas the dot waits until one can be taken.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS } from '#core/goods/held';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { checkMarryGift, isMarriageOpen, ownGifts } from './checkMarryGift.ts';

const SCREEN = 'CpActivityFrame';

/**
 * Asks nothing about recharges: with three gifts and a state of 0b011, place 2 is still clear, so
 * this holds.
 */
const isLeft = () => ownGifts().some((_, place) => !hasBit(App.activity.marryGiftState, place));

export default defineFeature({
  frames: { [SCREEN]: () => import('./CpActivityFrame.ts') },
  rules: { checkMarryGift },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.MARRY,
      place: 150,
      label: 'marry_entry',
      open: () => App.ui.openMain(SCREEN),
      // Until the last of them is taken.
      show: () => isMarriageOpen() && isLeft() && !WxGameUtil.isHideInIOS(),
      dot: 'checkMarryGift',
      events: [GEvent.MARRY_GIFT_STATE, GEvent.RECHARGE_CHANGE, GEvent.HIDE_IN_IOS, ...HELD_EVENTS],
    },
  ],
});
