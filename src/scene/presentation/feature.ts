/*
 * Joins the presentation of the scene to the game. It offers the effect sheet cache as a service,
 * and its setup gives the views that come and go in a fight their pools and lets `openScene`
 * answer the scene switch.
 */
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { KsEvent } from '#core/tables/KsEvent';
import { DamageCommon } from './damage/DamageCommon.ts';
import { DamageCrit } from './damage/DamageCrit.ts';
import { DropView } from './drops/DropView.ts';
import { EffectSheetCache } from './effects/EffectSheetCache.ts';
import { SkillImpaleOne } from './effects/SkillImpaleOne.ts';
import { SkillImpaleView } from './effects/SkillImpaleView.ts';
import { SkillParabolaView } from './effects/SkillParabolaView.ts';
import { SkillShootView } from './effects/SkillShootView.ts';
import { SkillView } from './effects/SkillView.ts';
import { HitFlash } from './HitFlash.ts';
import { SkillNameView } from './names/SkillNameView.ts';
import { openScene } from './openScene.ts';

/**
 * Makes the service known to the type checker; the name has to match the key under `services`
 * below.
 */
declare module '#core/App' {
  interface Services {
    effectCache: EffectSheetCache;
  }
}

/** What a fight needs by the hundred. */
const POOLED = [
  SkillView,
  SkillShootView,
  SkillParabolaView,
  SkillImpaleView,
  SkillImpaleOne,
  DamageCommon,
  DamageCrit,
  DropView,
  HitFlash,
  SkillNameView,
];

export default defineFeature({
  services: { effectCache: EffectSheetCache },
  setup() {
    // Pooled objects are used again, so a class added to the list must clear in `recycle` what one
    // use leaves behind, as SkillView does with its caster.
    for (const type of POOLED) GObj.addPools(type);
    DispatcherManager.addListener(KsEvent.SCENE_SWITCH, openScene);
  },
});
