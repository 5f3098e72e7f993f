/*
 * Sets up mirror duels by handing strength, ending and winning text to whichever fight is current.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { AvatarType } from '#scene/battle/AvatarType';
import { mirrorFight } from './mirrorFights.ts';
import { MIRROR_SCENE } from './scene.ts';

/**
 * The first robot's ret picks the fight; with no robot it is 0, and the calls below allow for
 * finding none.
 */
const current = () => mirrorFight(App.campaign.robotList[0]?.ret ?? 0);

export default defineFeature({
  maps: {
    [MIRROR_SCENE]: {
      observer: () => import('./MirrorObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      damageRules: [
        {
          when: ({ avatarType }) => avatarType === AvatarType.ROBOT,
          change: { v: (value) => value * (1 + (current()?.strength?.() ?? 0) / 1000) },
          round: Math.round,
        },
      ],
      duel: {
        rivals: () => App.campaign.robotList,
        over: (won) => current()?.over(won),
        wonText: () => current()?.wonText?.() ?? '',
      },
    },
  },
});
