import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { magnified } from '#scene/battle/magnified';
import { HARMONY_MAP, hours, MIGHT } from './rules.ts';
import { isStageDue } from './stages.ts';
import './parts.ts';

/** The boss can be fought, or a stage of damage be claimed. */
function checkHarmonyBoss(): boolean {
  const { bossInfo: boss } = App.harmony;
  if (!boss || !App.harmony.checkHarmonyBtn()) return false;
  const [from, to] = hours();
  const now = DateUtil.getTodaySecond();
  const isOpen = from <= now && now <= to && boss.hp > 0;
  return isStageDue() || (isOpen && !!boss.count && !!App.flash.use);
}

const events = [GEvent.FLASH_UP, GEvent.HARMONY_BOSS_UPDATE, GEvent.HARMONY_BOX_STATE_UPDATE];

export default defineFeature({
  frames: {
    [UIConst.HARMONY_BOSS]: () => import('./HarmonyBossFrame.ts'),
    [UIConst.HARMONY_BOSS_RANK]: () => import('./HarmonyBossRankFrame.ts'),
  },
  popups: { HarmonyBossStageFrame: () => import('./HarmonyBossStageFrame.ts') },
  tabs: {
    [UIConst.HARMONY_BOSS]: [
      {
        id: 'HarmonyBossView',
        button: 'mainBtn',
        label: 'harmony_tab',
        view: () => import('./HarmonyBossView.ts'),
        dot: { rule: checkHarmonyBoss, events },
      },
    ],
    [UIConst.HARMONY_BOSS_RANK]: [
      {
        id: 'HarmonyFamilyRankView',
        button: 'familyBtn',
        label: 'harmony_families',
        view: async () => (await import('./HarmonyBossRankView.ts')).HarmonyFamilyRankView,
      },
      {
        id: 'HarmonyBossRankView',
        button: 'personBtn',
        label: 'harmony_persons',
        view: async () => (await import('./HarmonyBossRankView.ts')).HarmonyBossRankView,
      },
    ],
  },
  maps: {
    [HARMONY_MAP]: {
      server: true,
      harmony: true,
      observer: () => import('./MapHarmonyBossObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      damageRules: [magnified(MIGHT)],
      dungeon: { revival: () => ({ waiting: 'pboss27' }) },
    },
  },
  rules: { checkHarmonyBoss },
});
