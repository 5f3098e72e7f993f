/*
 * Joins the mountain to the game: its manager as App.ffm, its frame, the observer of its map and
 * its entry in the top bar. Frame and observer are imported on demand, whereas parts.ts is
 * imported at once for its side effect.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { FFMountainManager } from './FFMountainManager.ts';
import { isDue } from './fights.ts';
import { MOUNTAIN_MAP } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    ffm: FFMountainManager;
  }
}

export default defineFeature({
  services: { ffm: FFMountainManager },
  frames: { [UIConst.FFMOUNTAIN]: () => import('./FFMountainFrame.ts') },
  maps: { [MOUNTAIN_MAP]: { server: true, observer: () => import('./MapFFMObiter.ts') } },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.FLOWER_FRUIT_MOUNTAIN,
      place: 310,
      label: 'mountain_title',
      open: UIConst.FFMOUNTAIN,
      // Outside all periods currType is undefined, as on day 22 with the sample lords, and the
      // entry hides.
      show: () => isFrameOpen(UIConst.FFMOUNTAIN) && !!App.ffm.currType,
      dot: () => !!App.ffm.getSubBossListByType()?.some(isDue),
      events: [GEvent.FFM_INFO, GEvent.CHAPTER_CHANGE, KsEvent.UPDATE_HOUR24],
    },
  ],
});
