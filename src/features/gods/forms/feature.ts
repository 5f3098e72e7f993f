/*
 * Registers the forms with the game: their red-dot rules, two tabs, two popups and what follows a
 * defeat. Views are given as import functions, so their code is loaded when one is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { formTabs } from '../core/godTabs.ts';
import { praiseForm } from './praiseForm.ts';
import { formRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFlashOneRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  rules: formRules,
  tabs: {
    [UIConst.FLASH]: [
      { ...formTabs.main, id: 'FlashMainView', view: () => import('./FlashMainView.ts') },
      { ...formTabs.levels, id: 'FlashUpView', view: () => import('./FlashUpView.ts') },
    ],
  },
  popups: {
    FlashBackView: () => import('./FlashBackView.ts'),
    // praiseForm opens it by this very name.
    RozErAdPopui: () => import('./RozErAdPopui.ts'),
  },
  afterDefeat: praiseForm,
});
