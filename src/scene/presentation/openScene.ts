import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { MapName } from './banners/MapName.ts';
import { NpcHpView } from './bars/NpcHpView.ts';
import { DamageCache } from './damage/DamageCache.ts';
import { EffectSheetCache } from './effects/EffectSheetCache.ts';
import { SkillNameAction } from './SkillNameAction.ts';

/** Whenever a map is entered: its name, and the pictures of the first blow, which would come too late otherwise. */
export function openScene(): void {
  if (!App.scene.watched) return;
  NpcHpView.instance.hide();
  SkillNameAction.instance.clear();
  MapName.show(App.scene.scene?.mapData);
  DamageCache.instance.preload();
  for (const { attack, bruise } of StaticData.SKILL_INFO_COMMON) {
    for (const key of [attack, bruise]) if (key) EffectSheetCache.instance.getDisplay(key);
  }
}
