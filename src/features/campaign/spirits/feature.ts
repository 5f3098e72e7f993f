/*
 * Registers both dungeons with the game: their campaign tabs, their maps, the team message proxy,
 * the chat popup and the rules for the red dots. Views, popup and observers are imported through
 * functions, so their code loads only when it is asked for. The two maps share the team list and
 * the cleanup on leaving, but only the cave adds a damage bonus.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import type { MapRow } from '#scene/maps';
import { CopyTab, copyTab } from '../hub/copyTab.ts';
import { isChallengeDue, revivalOf } from './challenges.ts';
import { caveDungeon, spiritDungeon } from './dungeons.ts';
import { darkCave, godSpirit } from './rules.ts';
import { SpiritTeamsMsgProxy } from './SpiritTeamsMsgProxy.ts';
import { CAVE_MAP, SPIRIT_MAP } from './scene.ts';

const { darkCaveFamilyAddition, darkCaveCpAddition } = ComputeFormula;

/**
 * Ids may be numbers or strings here, which is why hurtAdd compares them as strings.
 */
const family = neighbour('family', { info: { isJoin: false, familyId: 0 as number | string } });
const couple = neighbour('cp', { isMarried: false as boolean, partner: 0 as number | string });

const events = [
  GEvent.TOTAL_FIGHT_CHANGE,
  GEvent.GOD_SPIRIT_CHALLENGE_INFO,
  GEvent.GOD_SPIRIT_TEAM,
  GEvent.GOD_SPIRIT_EXIT,
  GEvent.GOD_SPIRIT_INVITE_LIST,
  GEvent.GOD_SPIRIT_CLEAR_INVITE,
];

/** Members of the family and the partner make the player's blows stronger in the cave. */
const hurtAdd: NonNullable<MapRow['dungeon']>['hurtAdd'] = (roles) => {
  const { isJoin, familyId } = family.info;
  // Without the isJoin check, a player who has no family could match others by an id that means
  // none. Converting both sides lets 7 and '7' count as the same family.
  const kin = Object.values(roles).filter(
    ({ data }) => isJoin && String((data as { familyid?: unknown } | null)?.familyid) === String(familyId),
  );
  // The partner counts only while present among the roles of the map, not merely for being
  // married.
  const partners = couple.isMarried && roles[couple.partner] ? 1 : 0;
  // The family formula gets one more than the kin found, so two relatives give it 3. Each part is
  // held at 0 or above, so a negative result of one can't eat into the other.
  return Math.max(darkCaveFamilyAddition(1 + kin.length), 0) + Math.max(darkCaveCpAddition(partners), 0);
};

/**
 * Runs for both maps, so that the mark of a quick team doesn't outlive the run it belonged to.
 */
const left = () => {
  App.campaign.psInfo.isQuick = false;
};

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkDarkCaveRedPoint(): boolean;
    checkGodSpiritChallengePoint(): boolean;
    checkPsRedPoint(): boolean;
  }
}

export default defineFeature({
  proxies: [SpiritTeamsMsgProxy],
  teams: { godSpirit: spiritDungeon, darkCave: caveDungeon },
  popups: { PrimordialPopui: () => import('./PrimordialPopui.ts') },
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.GOD_SPIRIT, {
        id: 'PrimordialSpiritView',
        label: 'spirit_tab',
        sign: 'meditation',
        gates: () => [gate(() => App.campaign.godSpiritIsOpen)],
        view: () => import('./PrimordialSpiritView.ts'),
        dot: { rule: () => RedPointUtils.checkPsRedPoint(), events },
      }),
      copyTab(CopyTab.DARK_CAVE, {
        id: 'DarkCaveCopyView',
        label: 'cave_tab',
        sign: 'cave-entrance',
        view: () => import('./DarkCaveCopyView.ts'),
        dot: { rule: () => RedPointUtils.checkDarkCaveRedPoint(), events },
      }),
    ],
  },
  maps: {
    [SPIRIT_MAP]: {
      server: true,
      observer: () => import('#scene/observers/DungeonObiter'),
      exitText: 'exit_try',
      dungeon: { list: 'team', revival: revivalOf(godSpirit), left },
    },
    [CAVE_MAP]: {
      server: true,
      observer: () => import('./MapDarkCaveCopyObiter.ts'),
      exitText: 'exit_try',
      dungeon: { list: 'team', revival: revivalOf(darkCave), hurtAdd, left },
    },
  },
  rules: {
    // Asks only whether a challenge is due, without regard to whether the god spirits are open.
    checkGodSpiritChallengePoint: () => isChallengeDue(godSpirit),
    checkGodSpiritInvitePoint: () => App.campaign.isHasInvite,
    checkDarkCaveInvitePoint: () => App.campaign.darkCaveIsHasInvite,
    // Behind the dot of the tab: it stays dark while the dungeon is closed, however many victories
    // are left.
    checkPsRedPoint: () => App.campaign.godSpiritIsOpen && isChallengeDue(godSpirit),
    checkDarkCaveRedPoint: () => App.campaign.darkCaveIsOpen && isChallengeDue(darkCave),
  },
});
