/*
 * Plugs the turn-up bosses into the campaign object, the boss screen, the map table and the fight
 * offers. The checks come from rules.ts and stages.ts, so the red dot and the fight offer share
 * checkTurnupBossRedPoint, while the dot also lights for a damage stage that can be claimed. The
 * bare import of parts.ts matters for its side effect: it registers the components that the skins
 * name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { bossGates } from '#core/gates/bossGates';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { addRobot, getRobotRoleVo, robotList } from './robots.ts';
import { AutoAtkTurnupBoss, checkTurnupBossRedPoint, isCallingBack, TURNUP_PAGE } from './rules.ts';
import { TURNUP_MAP } from './scene.ts';
import { isStageDue } from './stages.ts';
import './parts.ts';

const members = { addRobot, getRobotRoleVo, robotList, AutoAtkTurnupBoss };
type Members = typeof members;

/**
 * Types only: whatever is added to `members` appears on CampaignMembers without another edit here.
 */
declare module '../state/CampaignManager.ts' {
  interface CampaignMembers extends Members {}
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTurnupBossRedPoint(): boolean;
  }
}

export default defineFeature({
  campaign: () => members,
  tabs: {
    [UIConst.BOSS]: [
      {
        id: 'TurnupBossFrame',
        index: TURNUP_PAGE,
        label: 'turnup_tab',
        view: () => import('./TurnupBossFrame.ts'),
        gates: () => bossGates(TURNUP_PAGE),
        dot: {
          rule: anyRed('checkTurnupBossRedPoint', isStageDue),
          events: [GEvent.TURNUP_BOSS_INFO, GEvent.STAGE_BOX_STATE_UPDATE, KsEvent.UPDATE_SECOND10],
        },
      },
    ],
  },
  maps: {
    [TURNUP_MAP]: {
      server: true,
      observer: () => import('./TurnupBossObiter.ts'),
      exitText: 'exit_try',
      dungeon: {
        list: 'team',
        // Built at each call, so the price is the one that turnupBossInfo holds at that moment.
        revival: () => ({
          price: App.campaign.turnupBossInfo.revivelPoint,
          // The server takes 1 as a revival in the running fight and other values as buying a
          // challenge.
          revive: () => CampaignMsgProxy.sendTurnupBossBuy(1),
        }),
      },
    },
  },
  rules: { checkTurnupBossRedPoint },
  revivals: { [TURNUP_PAGE]: isCallingBack },
  fightOffers: [{ id: 5, order: 2, test: checkTurnupBossRedPoint, go: AutoAtkTurnupBoss }],
});
