/*
 * Joins the mounts to the game: the rules for red dots, a tab in the NINE_IMMORTAL window and the
 * action of the master's chest. The tab's dot unites the rules of its pages with a further one.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { ImmortalMsgProxy } from '../../companions/core/ImmortalMsgProxy.ts';
import { nineTabs } from '../core/nineTabs.ts';
import { CAMP_BOX } from './protocol.ts';
import { anyHarness, canRise, mountRules } from './rules.ts';

/**
 * Types alone; the functions that run are handed over as mountRules below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneRankRedPoint(template: UpgradeTemp): boolean;
    checkTenMountActive(template: UpgradeTemp): boolean;
    checkTenMountDan(mount: UpgradeTemp, pill: 1 | 2): boolean;
    checkTenmountEquip(template: UpgradeTemp): boolean;
    checkTenmountSkillRp(): boolean;
    hadBatterTenMountEquip(slot: number, worn?: object): boolean;
  }
}

/**
 * The tab's events are those of the three pages in TenMountView, and TENMOUNT_DAN_INFO besides. An
 * event added to a page belongs here too, or the tab's dot lags behind.
 */
export default defineFeature({
  rules: mountRules,
  tabs: {
    [UIConst.NINE_IMMORTAL]: [
      {
        ...nineTabs.mounts,
        dot: {
          rule: anyRed(canRise, anyHarness, ['checkNineRankRedPoint', 31], ['checkAdvanceStatusByType', 10]),
          events: [
            GEvent.GOODS_UPDATE,
            GEvent.MOUNT_UPDATE,
            GEvent.TENMOUNT_DAN_INFO,
            GEvent.TENMOUNT_SKILL_INFO,
            GEvent.TENMOUNT_RANK_INFO,
            GEvent.TENMOUNT_WORSHIP_INFO,
          ],
        },
        id: 'TenMountView',
        // Imported when called, so the pages are not loaded with the feature.
        view: () => import('./TenMountView.ts'),
      },
    ],
  },
  boxes: {
    // The camp popup opens this box for other players as well; without the test they would send
    // the request too.
    [CAMP_BOX]: () => {
      const { masterId } = App.skinManager.tenMountCampinfo;
      if (String(masterId) === String(App.playerVo.uid)) ImmortalMsgProxy.getTenmountMasterReward();
    },
  },
});
