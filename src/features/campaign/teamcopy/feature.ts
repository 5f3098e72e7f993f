/*
 * Declares everything by which the team copy joins the game: messages, result screen, campaign
 * tab, map, guide lesson, task and jump. The rule checkTeamYmg links several of these: it holds
 * from chapter TEAMCOPY_CH on while a try is left, and both the tab's dot and the task ask for it.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { CopyTab, copyTab } from '../hub/copyTab.ts';
import { NoviceMultiPlayerCopy } from './NoviceMultiPlayerCopy.ts';
import { TEAM_COPY_MAP } from './scene.ts';
import { TeamCopyMsgProxy } from './TeamCopyMsgProxy.ts';
import { teamTries } from './tries.ts';

/**
 * Makes the rule's name known to RedPointUtils by type; its body is given under rules below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTeamYmg(): boolean;
  }
}

export default defineFeature({
  proxies: [TeamCopyMsgProxy],
  frames: { [UIConst.YMG_RESULTS]: () => import('./ResultsYmgFrame.ts') },
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.TEAM_COPY, {
        id: 'TeamCopyFrame',
        label: 'team_tab',
        sign: 'three-friends',
        // Loaded by a dynamic import, so the page's code isn't needed at the start.
        view: () => import('./TeamCopyFrame.ts'),
        dot: {
          // The rule depends on the tries and the chapter, hence the two events that have it
          // checked again.
          rule: () => RedPointUtils.checkTeamYmg(),
          events: [GEvent.CAMPAIGN_NUM, GEvent.CHAPTER_CHANGE],
        },
      }),
    ],
  },
  maps: {
    [TEAM_COPY_MAP]: {
      server: true,
      // This observer decides whether a won map shows the usual result or leaves it to the
      // server's screen.
      observer: () => import('./MapTeamCopyObiter.ts'),
      exitText: 'exit_try',
      dungeon: { list: 'team' },
    },
  },
  rules: { checkTeamYmg: () => standing.chapter() >= StaticData.TEAMCOPY_CH && teamTries.left() > 0 },
  guides: { ID_MULTIPLAYER_COPY: NoviceMultiPlayerCopy },
  fulfilments: {
    [Measure.TEAM_COPY]: {
      screen: UIConst.CAMPAIGN,
      tab: CopyTab.TEAM_COPY,
      when: () => RedPointUtils.checkTeamYmg(),
    },
  },
  jumps: { [way.teamCopy]: () => SwitchHelps.openCampaign(CopyTab.TEAM_COPY) },
});
