/*
 * Announces the mines to the client: the service and its messages, the growth rules, the frame
 * with its three tabs, the map for the fights and an offer to seize a mine. Views, popups and the
 * map observer are given as functions that import them, so their code loads when it is first
 * needed. The offer sets a flag on the service and opens the first tab, where DragonCraftView
 * finds the flag and begins the search.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter, switchOn } from '#core/gates/gates';
import { opener } from '#core/gates/opener';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { AvatarType } from '#scene/battle/AvatarType';
import { artifactItems, artifactSkills, artifacts } from './artifacts/growth.ts';
import { strengthInMines } from './artifacts/strength.ts';
import { DragonCraftManager } from './DragonCraftManager.ts';
import { DragonMsgProxy } from './DragonMsgProxy.ts';
import { ARTIFACT_EVENTS, callsToMines, MINE_EVENTS, mineRules } from './redPoints.ts';
import './parts.ts';

/**
 * Gives App.dragon its type. The instance itself comes from the services entry below, and the two
 * names must match.
 */
declare module '#core/App' {
  interface Services {
    dragon: DragonCraftManager;
  }
}

const CROSS_CRAFT = 1063;
const AUTO_SEIZE = 8;

/**
 * The conditions stand in a function, so the switch is checked anew each time. The result serves
 * both as the way into the frame and, through isOpen, as a test for the offer.
 */
const openDragonChangeHandler = opener(UIConst.DRAGON_CRAFT, () => [switchOn(CROSS_CRAFT)], {
  tab: 0,
  again: 'take',
});

/**
 * Only the types of the rules; mineRules supplies the functions under the same names.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkArtifactsAdvanRed(subType: number, all?: boolean): boolean;
    /**
     * The literal numbers limit which master types a caller may pass, and the checker refuses
     * others.
     */
    checkArtifactsItemRed(master: 134 | 135, kind: number): boolean;
    checkArtifactsSummonRed(): boolean;
    checkMineProtect(): boolean;
    checkScoreReward(): boolean;
    checkSingleReward(score: number): boolean;
    checkArtifactsSmallRed(id: number): boolean;
  }
}

export default defineFeature({
  jumps: {
    [calendarWay('mines')]: gatedWay(
      () => [chapter(StaticData.CROSS_CRAFT_OPEN_CHAPTER, 'public065')],
      () => SwitchHelps.openDragonChangeHandler(0),
    ),
  },
  services: { dragon: DragonCraftManager },
  proxies: [DragonMsgProxy],
  growth: { artifacts, artifactItems, artifactSkills },
  rules: mineRules,
  ways: { openDragonChangeHandler },
  frames: { [UIConst.DRAGON_CRAFT]: () => import('./DragonCraftFrame.ts') },
  popups: { DragonResultPopUi: () => import('./floors/DragonResultPopUi.ts') },
  tabs: {
    [UIConst.DRAGON_CRAFT]: [
      {
        id: 'DragonCraftView',
        index: 0,
        button: 'dragonBtn',
        label: 'mines_tab',
        view: () => import('./floors/DragonCraftView.ts'),
        dot: { rule: callsToMines, events: MINE_EVENTS },
      },
      {
        id: 'DragonArtifactsView',
        index: 1,
        button: 'artifactsBtn',
        label: 'mines_artifacts',
        view: () => import('./artifacts/DragonArtifactsView.ts'),
        dot: {
          // Wrapped in a function, so the rule is looked up when the dot is checked and not while
          // features are still being registered.
          rule: () => RedPointUtils.checkArtifactsItemRed(MasterType.DRAGON_ARTIFACT, 0),
          events: ARTIFACT_EVENTS,
        },
      },
      {
        id: 'DragonSummonView',
        index: 2,
        button: 'summonBtn',
        label: 'mines_summon',
        view: () => import('./summon/DragonSummonView.ts'),
        dot: { rule: () => RedPointUtils.checkArtifactsSummonRed(), events: ARTIFACT_EVENTS },
      },
    ],
  },
  maps: {
    [StaticData.DRAGON_DOOR_ID]: {
      observer: () => import('./map/MapDragonDoorObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      duel: { rivals: () => App.campaign.robotList, over: DragonMsgProxy.fought },
      damageRules: [
        {
          change: {
            // A hit on a robot is the player's own. With 20 percent from both skills, 100 becomes
            // 120 on a robot, and 100 / 1.2, rounded to 83, on anybody else.
            v: (value, { avatarType }) => value * strengthInMines(avatarType === AvatarType.ROBOT),
          },
          round: Math.round,
        },
      ],
    },
  },
  fightOffers: [
    {
      id: AUTO_SEIZE,
      order: 4,
      test: () => openDragonChangeHandler.isOpen() && App.dragon.checkAutoDragon(),
      go: () => {
        // Has to come before the opening, because the view reads it as soon as it comes into
        // sight.
        App.dragon.autoDragon = true;
        SwitchHelps.openDragonChangeHandler(0);
      },
    },
  ],
});
