/*
 * Registers the gold mouse with the game: its manager, messages, frame with two tabs, map kind,
 * red dot rules and the entry in the top bar. Views are loaded on demand through imports inside
 * functions. The plain import of parts.ts is needed for its effect alone, as it registers the card
 * that the first tab's skin names.
 */
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { goldMouse } from './activity.ts';
import { checkAllMousePveLuck, checkMousePveLuck, GoldMouseManager } from './GoldMouseManager.ts';
import { GoldMouseMsgProxy } from './GoldMouseMsgProxy.ts';
import { MOUSE_MAP } from './rules.ts';
import { isAnyCopyDue } from './stages.ts';
import './parts.ts';

/**
 * Gives App.goldMouse its type; the service below has to use the same name.
 */
declare module '#core/App' {
  interface Services {
    goldMouse: GoldMouseManager;
  }
}

/**
 * The VIP grade is among these because it can open a copy before its day.
 */
const fought = [GEvent.GOLD_MOUSE_UPDATA, GEvent.TOTAL_FIGHT_CHANGE, GEvent.VIP_INFO_UPDATE];
/**
 * Goods count here since a turn is paid with them.
 */
const drawn = [GEvent.GOLD_MOUSE_LUCK_INFO, GEvent.GOODS_UPDATE];

/**
 * The names and signatures have to match the entries under rules below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAllMousePveLuck(): boolean;
    checkMousePveLuck(copy: number): boolean;
  }
}

export default defineFeature({
  services: { goldMouse: GoldMouseManager },
  proxies: [GoldMouseMsgProxy],
  activities: [goldMouse],
  frames: { [UIConst.GOLDEN_MOUSE]: () => import('./GoldMouseFrame.ts') },
  tabs: {
    [UIConst.GOLDEN_MOUSE]: [
      {
        id: 'GoHeavenView',
        button: 'goldenMouseBtn1',
        label: 'mouse_copies',
        view: () => import('./GoHeavenView.ts'),
        dot: { rule: isAnyCopyDue, events: fought },
      },
      {
        id: 'GoldenMouseLuck',
        button: 'goldenMouseBtn2',
        label: 'mouse_wheels',
        view: () => import('./GoldenMouseLuck.ts'),
        dot: { rule: checkAllMousePveLuck, events: drawn },
      },
    ],
  },
  maps: { [MOUSE_MAP]: { server: true, observer: () => import('#scene/observers/DungeonObiter') } },
  rules: { checkAllMousePveLuck, checkMousePveLuck },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GOLDMOUSEPVE,
      place: 870,
      label: 'mouse_entry',
      open: UIConst.GOLDEN_MOUSE,
      activity: goldMouse,
      // The entry listens to the events of both tabs, since its dot covers both, and to a change
      // of chapter.
      show: () => isFrameOpen(UIConst.GOLDEN_MOUSE),
      dot: anyRed('checkAllMousePveLuck', isAnyCopyDue),
      events: [...fought, ...drawn, GEvent.CHAPTER_CHANGE],
    },
  ],
});
