/*
 * Registers gods and forms with the program as one feature: their two managers as services, their
 * message proxies, their kinds of growth and their frames. The proxies write into App.godwill and
 * App.flash, the same names under which the managers are listed here.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { FlashManager } from './FlashManager.ts';
import { FlashMsgProxy } from './FlashMsgProxy.ts';
import { GodWillManager } from './GodWillManager.ts';
import { GodWillMsgProxy } from './GodWillMsgProxy.ts';
import { artifactStars, artifactSteps } from './growth/artifacts.ts';
import { awakened, awakenings, talents, training, trainingSkills } from './growth/awakening.ts';
import { forms, mainSkill, mastery, passives } from './growth/forms.ts';
import { godCulture, godGear, godMasters, godSkill, godSteps } from './growth/gods.ts';
import { memories, memorySkills } from './growth/memories.ts';

/**
 * Types only. The names must match the keys of `services` below, or App.godwill would compile
 * without a manager registered under that name.
 */
declare module '#core/App' {
  interface Services {
    godwill: GodWillManager;
    flash: FlashManager;
  }
}

export default defineFeature({
  services: { godwill: GodWillManager, flash: FlashManager },
  proxies: [GodWillMsgProxy, FlashMsgProxy],
  growth: {
    godSteps,
    godCulture,
    godGear,
    godMasters,
    godSkill,
    artifactSteps,
    artifactStars,
    forms,
    formMastery: mastery,
    formPassives: passives,
    formStrike: mainSkill,
    formParts: awakenings,
    formAwakening: awakened,
    formTalents: talents,
    formTraining: training,
    formLessons: trainingSkills,
    memories,
    memorySkills,
  },
  frames: {
    // The import stands inside a function, so the module of a frame is loaded only when that
    // function is called.
    [UIConst.GOD_WILL]: () => import('./GodWillFrame.ts'),
    [UIConst.FLASH]: () => import('./FlashFrame.ts'),
  },
});
