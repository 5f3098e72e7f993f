/*
 * Registers the battle page of the companions: its frame, red point rules, tab, popup and entry in
 * the top bar. The views are given as import functions, so a view's module loads when its function
 * is called. The entry names its dot by a string, which has to match a key of battleRules.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { companionTabs } from '../hub/companionTabs.ts';
import { battleRules } from './rules.ts';

/**
 * The bodies are in battleRules. Merging the signatures here lets its Partial<RedPointRules>
 * accept these keys and type their parameters.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkImmbattleMasterPoint(template: UpgradeTemp): boolean;
    checkImmbattleTaskActive(subType: number): boolean;
    checkImmbattleTaskPoint(subType: number): boolean;
    checkSingleImmbattleEquipPoint(subType: number): boolean;
    checkSingleImmBattlePoint(template: UpgradeTemp): boolean;
    checkSingleImmBattleStudyPoint(template: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  frames: { [UIConst.IMM_BATTLE]: () => import('./ImmBattleStudyFrame.ts') },
  rules: battleRules,
  tabs: {
    [UIConst.IMM_FERE]: [
      { ...companionTabs.battle, id: 'ImmortalBattleView', view: () => import('./ImmortalBattleView.ts') },
    ],
  },
  popups: { ImmortalBattleBigSkillView: () => import('./ImmortalBattleBigSkillView.ts') },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.IMM_BATTLE,
      place: 670,
      label: 'battle_entry',
      open: () => SwitchHelps.openImmBattle(),
      // The page-wide rules in battleRules ask this same gate, so entry and dots agree.
      show: () => SwitchHelps.openImmBattle.isOpen(),
      dot: 'checkImmBattleStudyPoint',
      events: [
        GEvent.IMMORTAL_BATTLE_INFO,
        GEvent.TASK_IMM_BATTLE_UPDATE,
        GEvent.IMM_INFO_UPDATE,
        GEvent.CHAPTER_CHANGE,
      ],
    },
  ],
});
