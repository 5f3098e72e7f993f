import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { MapResult } from '#scene/MapResult';
import { SceneType } from '#scene/SceneType';
import { FightEnd } from './CampaignManager.ts';

/** Shows how the fight against a chapter's boss has ended. Other maps show their results themselves. */
export function hearMapResults(): void {
  DispatcherManager.addListener(GEvent.MAP_RESULT, ({ win, goods = [] }: MapResult) => {
    if (App.scene.sceneType !== SceneType.CHAPTER_BOSS) return;
    if (win) for (const { tid, count } of goods) App.campaign.addCampGoods(tid, count);
    App.campaign.resultCamp(win ? FightEnd.WON : FightEnd.LOST);
  });
}
