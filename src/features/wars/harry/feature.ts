import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter } from '#core/gates/gates';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { SceneType } from '#scene/SceneType';
import { sportsTabs } from '../hub/sportsTabs.ts';
import { HarryManager } from './HarryManager.ts';
import { HarryMsgProxy } from './HarryMsgProxy.ts';
import { DayReward } from './rules.ts';

declare module '#core/App' {
  interface Services {
    harry: HarryManager;
  }
}

const isGrown = () => standing.chapter() >= StaticData.HARRY_CH;

export default defineFeature({
  services: { harry: HarryManager },
  proxies: [HarryMsgProxy],
  frames: {
    [UIConst.HARRYBOX]: () => import('./popups/HarryBoxFrame.ts'),
    [UIConst.HARRYTOTAL]: () => import('./popups/HarryTotalFrame.ts'),
    [UIConst.HARRY_RESULTS]: () => import('./popups/ResultsHarryFrame.ts'),
  },
  tabs: {
    [UIConst.SPORTS]: [
      {
        ...sportsTabs.harry,
        id: UIConst.HARRY,
        view: () => import('./HarryView.ts'),
        gates: () => [chapter(StaticData.HARRY_CH)],
        dot: {
          rule: anyRed('checkHarryDayReward', 'checkWorship'),
          events: [GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES],
        },
      },
    ],
  },
  maps: {
    [SceneType.SECT_BATTLE]: {
      server: true,
      observer: () => import('./map/MapHarryObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: { revival: () => ({ waiting: 'pboss27' }) },
    },
  },
  rules: {
    checkHarryDayReward: () => isGrown() && App.harry.harryVo.dbval === DayReward.WAITS,
    checkWorship: () => isGrown() && !!App.harry.harryVo.winner.name && !!App.harry.harryVo.an,
  },
});
