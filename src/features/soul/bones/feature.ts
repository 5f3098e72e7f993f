/*
 * Registers everything the bones bring to the game: the service with their record, the message
 * proxy, the growths, the red-point rules, and the frame with its three tabs. Each tab loads its
 * view on demand and names the events after which its red dot may change. Those events have to
 * match what the tab's rule reads, or the dot would go stale.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { soulTabs } from '../core/soulTabs.ts';
import { boneGrades, boneGroups, boneStages } from './growth.ts';
import { boneRules } from './rules.ts';
import { SoulBoneManager } from './SoulBoneManager.ts';
import { SoulBoneMsgProxy } from './SoulBoneMsgProxy.ts';

/**
 * Gives `App.soulBone` its type; the service itself is registered under the same key below.
 */
declare module '#core/App' {
  interface Services {
    soulBone: SoulBoneManager;
  }
}

const { GOODS_UPDATE, SOUL_BONE_STEP_INFO, SOUL_BONE_GRADE_INFO, SOUL_BONE_GROUP_INFO } = GEvent;

/**
 * Declares the rules that take a template or a list of them, so that calls through `RedPointUtils`
 * are typed.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSingleSoulBoneGradePoint(template: UpgradeTemp): boolean;
    checkSingleSoulBoneStagePoint(template: UpgradeTemp): boolean;
    checkSoulBoneGradePointByQua(bones: readonly UpgradeTemp[]): boolean;
    checkSoulBoneSingleGroup(template: UpgradeTemp): boolean;
    checkSoulBoneStagePointByQua(bones: readonly UpgradeTemp[]): boolean;
  }
}

export default defineFeature({
  services: { soulBone: SoulBoneManager },
  proxies: [SoulBoneMsgProxy],
  growth: { boneStages, boneGrades, boneGroups },
  rules: boneRules,
  frames: { [UIConst.SOUL_BONE]: () => import('./SoulBoneFrame.ts') },
  tabs: {
    [UIConst.SOUL]: [{ ...soulTabs.bones, id: 'SoulBonesTab' }],
    [UIConst.SOUL_BONE]: [
      {
        id: 'SoulBoneAdvanceView',
        button: 'advBtn',
        label: 'souls_bones',
        view: () => import('./SoulBoneAdvanceView.ts'),
        dot: {
          rule: anyRed('checkSoulBoneGradePoint', 'checkSoulBoneStagePoint'),
          events: [GOODS_UPDATE, SOUL_BONE_STEP_INFO, SOUL_BONE_GRADE_INFO],
        },
      },
      {
        id: 'SoulBoneGroupView',
        button: 'groupBtn',
        label: 'bones_groups',
        // The dot also follows stage events, because a group may rise as soon as its last bone
        // catches up. Feeding plays no part in that gate, so grade events are left out.
        view: () => import('./SoulBoneGroupView.ts'),
        dot: {
          rule: anyRed('checkSoulBoneGroupPoint'),
          events: [GOODS_UPDATE, SOUL_BONE_STEP_INFO, SOUL_BONE_GROUP_INFO],
        },
      },
      {
        id: 'SoulBoneStoreView',
        button: 'storeBtn',
        label: 'bones_forge',
        // Whether a forge can work depends on the essence held, so a change of goods is the one
        // event it needs.
        view: () => import('./SoulBoneStoreView.ts'),
        dot: { rule: anyRed('checkSoulBoneStorePoint'), events: [GOODS_UPDATE] },
      },
    ],
  },
});
