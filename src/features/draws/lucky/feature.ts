/*
 * Puts the lucky draw into the game: manager, message proxy, window and a button in the top bar.
 * The button shows while isPlaying holds and has a dot while at least one TID_CLOCK_29 is held.
 * The window's code is imported only when it is asked for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { LuckyDrawManager } from './LuckyDrawManager.ts';
import { LuckyDrawMsgProxy } from './LuckyDrawMsgProxy.ts';
import { isPlaying } from './rules.ts';

declare module '#core/App' {
  interface Services {
    luckyDraw: LuckyDrawManager;
  }
}

export default defineFeature({
  services: { luckyDraw: LuckyDrawManager },
  proxies: [LuckyDrawMsgProxy],
  frames: { [UIConst.LUCKYDRAW]: () => import('./FunnyLuckyDrawFrame.ts') },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.LUCKY_TURNTABLE,
      place: 280,
      label: 'lucky_entry',
      open: UIConst.LUCKYDRAW,
      show: isPlaying,
      // A function, so the end time isn't read while this module loads.
      until: () => App.luckyDraw.endTime,
      dot: () => heldCount(StaticData.TID_CLOCK_29) > 0,
      events: [GEvent.LUCKYDRAW_TIME_UPDATE, GEvent.SWITCH_CHANGE, GEvent.GOODS_UPDATE],
    },
  ],
});
