/*
 * Ties the handbook into the game: its manager, messages, growths, red dot rules and frame. The
 * frame is imported only when its loader is called.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { heldCount } from '#core/goods/held';
import { UIConst } from '#core/tables/UIConst';
import { bookCards, bookSkills } from './growth.ts';
import { HandbookManager } from './HandbookManager.ts';
import { HandbookMsgProxy } from './HandbookMsgProxy.ts';
import { handbookRules } from './rules.ts';

/**
 * Types App.handbook; the key has to match the one under services below.
 */
declare module '#core/App' {
  interface Services {
    handbook: HandbookManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkHandBookSkillRed(subType: number): boolean;
  }
}

export default defineFeature({
  services: { handbook: HandbookManager },
  proxies: [HandbookMsgProxy],
  growth: { bookCards, bookSkills },
  rules: handbookRules,
  waivers: { getHandbookAct: () => App.handbook.isAct },
  // The count is looked up once for each kind of goods, and the manager hands it to the cards
  // whose cost starts with that tid.
  goodsCounted(tids) {
    for (const tid of tids) HandbookManager.instance.goodsCounted(tid, heldCount(tid));
  },
  goodsHomes: { 3012: UIConst.HANDBOOK },
  frames: { [UIConst.HANDBOOK]: () => import('./HandbookFrame.ts') },
});
