import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { mirrorFight } from './mirrorFights.ts';
import { MIRROR_SCENE } from './scene.ts';

const current = () => mirrorFight(App.campaign.robotList[0]?.ret ?? 0);

export default defineFeature({
  maps: {
    [MIRROR_SCENE]: {
      observer: () => import('#scene/observers/DuelObiter'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      duel: {
        rivals: () => App.campaign.robotList,
        over: (won) => current()?.over(won),
        wonText: () => current()?.wonText?.() ?? '',
      },
    },
  },
});
