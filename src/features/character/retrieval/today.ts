import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { CopyTab } from '../../campaign/hub/copyTab.ts';
import { Missed } from './kinds.ts';

/** Something that would wait here tomorrow if the player left it out today. */
export interface Today {
  type: number;
  isDone(): boolean;
  go(): void;
}

export const today: readonly Today[] = [
  {
    type: Missed.SWEEPS,
    isDone: () => !App.raid.hasFree,
    go: () => void App.ui.popupByName(null, 'RaidFrame'),
  },
  {
    type: Missed.TRIALS,
    isDone: () => !App.campaign.mtcampList.some((copy) => App.campaign.isOpenToday(copy)),
    go: () => void App.ui.openMain(UIConst.CAMPAIGN, CopyTab.MATERIAL),
  },
];
