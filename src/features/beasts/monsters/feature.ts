/*
 * Registers the monsters with the rest of the program: their service, messages, growths, red dot
 * rules, frame, popups and tabs. Pages are given as functions that import them, so their code
 * loads only when one is called, while the manager and the rules load at once.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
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

/**
 * Declares the signatures for the type checker only; the rules themselves are handed over below as
 * monsterRules.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkMonsterOne(subType: number): boolean;
    checkMonsterTypeGroup(type: number): boolean;
    checkMonsterTypeUp(type: number): boolean;
    checkMonsterUpGrade(subType: number): boolean;
  }
}

/**
 * The word parade must match the key of the calendar entry. Its jump asks for the chapter of the
 * frame, or 0 if none is set, and then closes the open windows.
 */
export default defineFeature({
  jumps: {
    [calendarWay('parade')]: gatedWay(
      () => [chapter(StaticData.FRAME_CHAPTER_CHECK[MONSTER_FRAME] ?? 0, 'public065')],
      () => App.ui.closeAll(),
    ),
  },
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
        // Its dot depends on the cakes held, so a change of goods is the only event it listens to.
        view: () => import('./MonsterSummonView.ts'),
        dot: { rule: isDoorLit, events: [GEvent.GOODS_UPDATE] },
      },
    ],
  },
});
