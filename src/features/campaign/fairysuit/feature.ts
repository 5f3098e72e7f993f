/*
 * Hooks the climb into the game: its tab in the campaign, its map type, red point rules, lesson,
 * task goal and jump. The rules read the player's record anew at each call, and the listed events
 * say when the tab's dot is to be judged again. Importing the parts for their effect registers the
 * level renderer before the view needs it.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { anyRed } from '#redpoint/anyRed';
import { CopyTab, copyTab } from '../hub/copyTab.ts';
import { NoviceFairySuit } from './NoviceFairySuit.ts';
import { isChapterDone, isNextDue, isSweepOpen } from './rules.ts';
import { FAIRY_MAP } from './scene.ts';
import './parts.ts';

/**
 * Adds the three names to the shared rule type, which lets RedPointUtils offer them with their
 * types.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFairySuitCamChallengePoint(): boolean;
    checkFairySuitCamNextChapter(): boolean;
    checkFairySuitCamRidePoint(): boolean;
  }
}

/** A task leads to the first level. From there on each one calls that is within the player's power. */
const goesOn = () => App.campaign.fairyCamInfo.level > 0 && isNextDue();

export default defineFeature({
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.FAIRY_SUIT, {
        id: 'FairySuitCamView',
        label: 'climb_tab',
        sign: 'stairs-goal',
        // Loaded on demand, so the view's code stays out of the start of the game.
        view: () => import('./FairySuitCamView.ts'),
        dot: {
          rule: anyRed('checkFairySuitCamRidePoint', 'checkFairySuitCamNextChapter', goesOn),
          events: [GEvent.FAIRY_SUIT_CAM, GEvent.TOTAL_FIGHT_CHANGE],
        },
      }),
    ],
  },
  maps: { [FAIRY_MAP]: { server: true, observer: () => import('#scene/observers/DungeonObiter') } },
  rules: {
    // Lit from openRideLevel on, until the day's sweep is used.
    checkFairySuitCamRidePoint: () => isSweepOpen(App.campaign.fairyCamInfo),
    // Dark in the last chapter, as no further one can be opened.
    checkFairySuitCamNextChapter: () => isChapterDone(App.campaign.fairyCamInfo),
    checkFairySuitCamChallengePoint: isNextDue,
  },
  guides: { ID_FAIRY_SUIT: NoviceFairySuit },
  fulfilments: {
    [Measure.FAIRY_CLIMB]: { screen: UIConst.CAMPAIGN, tab: CopyTab.FAIRY_SUIT, when: isNextDue },
  },
  jumps: { [way.fairyClimb]: () => SwitchHelps.openCampaign(CopyTab.FAIRY_SUIT) },
});
