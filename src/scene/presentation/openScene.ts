import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '../SceneType.ts';
import { CloudEffect } from './banners/CloudEffect.ts';
import { MapName } from './banners/MapName.ts';
import { NpcHpView } from './bars/NpcHpView.ts';
import { DamageCache } from './damage/DamageCache.ts';
import { EffectSheetCache } from './effects/EffectSheetCache.ts';
import { SkillNameAction } from './SkillNameAction.ts';

/** Where clouds begin to drift, as seen from the player. */
const CLOUDS = [
  [-260, -300],
  [-60, 250],
] as const;

/** Whenever a map is entered: its name, and the pictures of the first blow, which would come too late otherwise. */
export function openScene(): void {
  if (!App.scene.watched) return;
  NpcHpView.instance.hide();
  SkillNameAction.instance.clear();
  // The master of a chapter is announced by its number, in the land that the player comes from.
  if (App.scene.sceneType !== SceneType.CHAPTER_BOSS) MapName.show(App.scene.scene?.mapData);
  driftClouds();
  DamageCache.instance.preload();
  for (const { attack, bruise } of StaticData.SKILL_INFO_COMMON) {
    for (const key of [attack, bruise]) if (key) EffectSheetCache.instance.getDisplay(key);
  }
}

/** The sky opens over whoever arrives. */
function driftClouds(): void {
  const player = App.player.playerHandler;
  if (!player) return;
  for (const [x, y] of CLOUDS) new CloudEffect().start(player.x + x, player.y + y);
}
