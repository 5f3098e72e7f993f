/*
 * Turns a SpiritRow into the TeamDungeon that a team page works with, once for the god spirits and
 * once for the dark cave. Nearly all entries are functions, so counts, limits and teams are read
 * from App.campaign at the moment the page asks, not when this module loads. Requests go out
 * through CampaignMsgProxy, mostly as a teamOperation with the row's kind, which tells the server
 * which dungeon is meant.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { tierText } from '#core/gates/hijackingLevel';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import type { Tries } from '#widgets/fights/Tries';
import { GuestPopui } from '#widgets/teams/GuestPopui';
import type { TeamBoss, TeamDungeon } from '#widgets/teams/TeamPage';
import { CopyTab } from '../hub/copyTab.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { CampVO } from '../state/CampVO.ts';
import { TeamOp } from '../state/records/teams.ts';
import {
  bossesOf,
  countsOf,
  getBossSelectdIndex,
  isCave,
  isChallengeDue,
  isElsewhere,
  limit,
  needOf,
  ownTeam,
  placeOf,
  powerOf,
  server,
} from './challenges.ts';
import { darkCave, godSpirit, type SpiritRow } from './rules.ts';

const { teamOperation, darkCaveTeamBuyCount } = CampaignMsgProxy;

/**
 * Lists only the conditions that apply. The first boss has no predecessor, and a level of 0 asks
 * for nothing, so the first god spirit gets an empty list. With a maxPassDiff of 2, bosses 0 to 2
 * count as reached.
 */
function needsOf(row: SpiritRow, boss: CampVO, index: number): TeamBoss['needs'] {
  const isReached = index <= countsOf(row).maxPassDiff;
  const level = needOf(row, boss);
  const reached = Language.getString(isReached ? 'campaign67' : 'campaign52');
  return [
    ...(index > 0 ? [{ text: reached, isMet: isReached }] : []),
    ...(level > 0 ? [{ text: tierText(level), isMet: level <= server.serverLv }] : []),
  ];
}

/**
 * Quality, grade and prizes all follow from the place in the list: index 0 gives quality 2, grade
 * 1 and the preview stored under place 1. Reordering the bosses therefore changes their prizes
 * too.
 */
function lookOf(row: SpiritRow, boss: CampVO, index: number): TeamBoss {
  const { name = '', res = '', mapid = 0 } = boss.templateInfo ?? {};
  const needs = needsOf(row, boss, index);
  return {
    name,
    beast: String(res),
    quality: 2 + index,
    grade: index + 1,
    mapId: mapid,
    needs,
    power: powerOf(row, boss),
    locked: needs?.some(({ isMet }) => !isMet),
    prizes: TemplateManager.getPreviewGInfo(row.prizes, index + 1),
    helpPrizes: TemplateManager.getPreviewGInfo(row.helpPrizes, index + 1),
  };
}

/** Everything that the page of one of the dungeons asks. */
function dungeonOf(row: SpiritRow, tab: CopyTab): TeamDungeon {
  const { kind } = row;
  const counts = () => countsOf(row);
  const tries: Tries = {
    left: () => counts().bigAwardCount || 0,
    most: () => limit(row, 'most'),
    buyable: () => counts().buyCount,
    buys: () => limit(row, 'buys'),
    price: () => ({ tid: StaticData.TID_POINT_ID, count: limit(row, 'price') }),
    // The cave has a purchase message of its own, which carries no kind; the god spirits buy
    // through the general team operation.
    buy: () => (isCave(row) ? darkCaveTeamBuyCount() : teamOperation(TeamOp.BUY, 0, kind)),
    events: [GEvent.GOD_SPIRIT_CHALLENGE_INFO],
  };
  const helps = { left: () => counts().helpCount || 0, most: () => App.campaign.psInfo.helpMax };
  const go = (mapId: number) => enterMap(mapId, { back: [UIConst.CAMPAIGN, tab] });
  const guests = () =>
    App.campaign.psInfo.guests.map((player) => ({
      player,
      invite: () => teamOperation(TeamOp.INVITE, 0, kind, player.uid),
    }));
  // Kept in a constant because invite refers back to dungeon.ask. That works since invite runs
  // only after the object is complete.
  const dungeon: TeamDungeon = {
    size: () => limit(row, 'size'),
    maps: () => bossesOf(row).map(({ templateInfo }) => templateInfo?.mapid ?? 0),
    own: () => ownTeam(row),
    ask: () => teamOperation(TeamOp.LIST, 0, kind),
    open: (mapId) => App.campaign.getTeamListByMapid(mapId),
    found: (mapId) => teamOperation(TeamOp.FOUND, mapId, kind),
    join: ({ mapId, teamId }) => teamOperation(TeamOp.JOIN, mapId, kind, teamId),
    leave: () => teamOperation(TeamOp.LEAVE, 0, kind),
    refuse: ({ teamId }) => teamOperation(TeamOp.REFUSE, 0, kind, teamId),
    // The index and the level are worked out once for the given map, while the conditions inside
    // the gates read the counts and the server level whenever they are checked.
    gates: (mapId) => {
      const index = placeOf(row, mapId);
      const boss = bossesOf(row)[index];
      const level = boss ? needOf(row, boss) : 0;
      return [
        gate(() => index <= counts().maxPassDiff, 'campaign52'),
        gate(() => level <= server.serverLv, 'immpet30', tierText(level)),
        gate(() => !isElsewhere(row), 'campaign23'),
      ];
    },
    joinGates: [gate(() => tries.left() + helps.left() > 0, 'campaign62')],
    invite: () =>
      App.ui.popup(UIConst.CAMPAIGN, GuestPopui, null, {
        guests,
        ask: dungeon.ask,
        event: GEvent.GOD_SPIRIT_TEAM,
      }),
    events: [GEvent.GOD_SPIRIT_TEAM, GEvent.GOD_SPIRIT_SELF_TEAM, GEvent.GOD_SPIRIT_EXIT],
    bosses: () => bossesOf(row).map((boss, index) => lookOf(row, boss, index)),
    first: () => getBossSelectdIndex(row),
    tries,
    helps,
    // With a team for this dungeon only a start request goes out, and the map opens later, when
    // the server sends the team off. Without one the player enters directly.
    enter: (mapId) => (ownTeam(row) ? teamOperation(TeamOp.START, mapId, kind) : go(mapId)),
    sweep: {
      vip: () => App.vip.getMinVipGradeByType(row.sweep),
      // A boss must be beaten to be swept, while being reached is enough to fight it. With a
      // maxPassDiff of 3, bosses 0 to 2 can be swept and boss 3 only fought.
      may: (index) => index <= counts().maxPassDiff - 1,
      go: (mapId) => teamOperation(TeamOp.SWEEP, mapId, kind),
    },
    chat: () => App.ui.popupByName(null, 'PrimordialPopui'),
    dot: () => isChallengeDue(row),
  };
  return dungeon;
}

export const spiritDungeon = dungeonOf(godSpirit, CopyTab.GOD_SPIRIT);
export const caveDungeon = dungeonOf(darkCave, CopyTab.DARK_CAVE);
