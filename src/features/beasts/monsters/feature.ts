import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { isDoorLit } from './door.ts';
import { MONSTER_EVENTS, MONSTER_FRAME, monsterLevels, monsterStars, monsterTypes } from './growth.ts';
import { MonsterManager } from './MonsterManager.ts';
import { MonsterMsgProxy } from './MonsterMsgProxy.ts';
import { isAnyMonsterLit, monsterRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    monster: MonsterManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkMonsterOne(subType: number): boolean;
    checkMonsterTypeGroup(type: number): boolean;
    checkMonsterTypeUp(type: number): boolean;
    checkMonsterUpGrade(subType: number): boolean;
  }
}

export default defineFeature({
  services: { monster: MonsterManager },
  proxies: [MonsterMsgProxy],
  growth: { monsterLevels, monsterStars, monsterTypes },
  rules: monsterRules,
  goodsHomes: { 3931: 'MonsterView' },
  frames: { [MONSTER_FRAME]: () => import('./MonsterFrame.ts') },
  popups: {
    MonsterParadeView: () => import('./MonsterParadeView.ts'),
    MonsterRewardPopui: () => import('./MonsterRewardPopui.ts'),
  },
  tabs: {
    [MONSTER_FRAME]: [
      {
        id: 'MonsterView',
        index: 0,
        label: 'beasties_home',
        view: () => import('./MonsterView.ts'),
        dot: { rule: isAnyMonsterLit, events: [...MONSTER_EVENTS, GEvent.GOODS_UPDATE] },
      },
      {
        id: 'MonsterSummonView',
        index: 1,
        label: 'beasties_door',
        view: () => import('./MonsterSummonView.ts'),
        dot: { rule: isDoorLit, events: [GEvent.GOODS_UPDATE] },
      },
    ],
  },
});
