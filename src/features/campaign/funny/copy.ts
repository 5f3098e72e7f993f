/*
 * Holds what the raid screens need to count tries, team up, enter a copy and leave it again. State
 * is read from the campaign and activity records at the moment of asking, and requests go out
 * through FunnyCopyMsgProxy. enterCopy() marks the player as being in the copy and leaveCopy()
 * takes the mark away; leaveUnseen() keeps the team as long as it is set.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Revival } from '#scene/dungeon/ReviveView';
import { enterMap } from '#scene/enterMap';
import type { Tries } from '#widgets/fights/Tries';
import { GuestPopui } from '#widgets/teams/GuestPopui';
import type { TeamKind } from '#widgets/teams/teams';
import { FunnyCopyMsgProxy, FunnyOp } from './FunnyCopyMsgProxy.ts';
import { revivalPrice } from './rules.ts';

/**
 * Called without its class from here on, so it can't rely on `this`.
 */
const { teamOperation } = FunnyCopyMsgProxy;
const sendRevival = request(Outgoing.MonsterCampMsgProxy.sendRevival);

/**
 * A function, not a constant, so that a record replaced later is still found.
 */
const info = () => App.campaign.funnyCopyInfo;
const counts = () => App.campaign.funnyCopeChallengeInfo;
/**
 * Without the activity, or with a `p1` that is no number, this is 0.
 */
const bought = () => Number(App.funny.funnyCopy?.p1) || 0;

/** What the frame opens with after a fight: the page of the copy itself. */
const AFTER_FIGHT = 6;

export const isOn = gate(() => !!App.funny.funnyCopy?.isExist, 'auction14');

export const tries: Tries = {
  left: () => counts().cc || 0,
  most: () => info().challengeMax,
  // With 5 from bought() and a `bc` of 2, 3 more can be bought.
  buyable: () => bought() - counts().bc,
  buys: bought,
  price: () => ({ tid: StaticData.TID_POINT_ID, count: info().price }),
  buy: () => FunnyCopyMsgProxy.teamBuyCount(),
  events: [GEvent.FUNNY_COPY_CHALLENGE_INFO],
  gates: [isOn],
};

/**
 * Difficulties count from 1 and the list from 0. For 0 or an unknown one there is no boss, and
 * mapOf() gives 0.
 */
export const bossOf = (hard: number) => App.campaign.funnyCopyBossList[hard - 1]?.templateInfo;
export const mapOf = (hard: number): number => bossOf(hard)?.mapid ?? 0;

/** Each difficulty opens with a victory in the one before. */
const reached = (mapId: number) =>
  gate(() => App.campaign.funnyCopyGetCurrIndexByMapId(mapId) <= counts().mpd, 'campaign52');

/**
 * Returns false if the same player was asked too recently. Whoever was never asked counts as
 * -Infinity and passes. With a wait of 30 seconds, an invitation at 100 blocks the next until 129;
 * at 130 it goes out.
 */
function invite(uid: number | string): false | undefined {
  const { inviteCdDict, myTeamInfo } = info();
  const now = App.clock.serverSecond;
  if ((inviteCdDict[uid] ?? -Infinity) + StaticData.GOD_SPIRIT_CD > now) {
    msgTip(Language.getString('campaign43'));
    return false;
  }
  // Noted before sending, so a second tap is refused without waiting for an answer.
  inviteCdDict[uid] = now;
  teamOperation(FunnyOp.INVITE, uid, null, myTeamInfo?.teamId);
  return undefined;
}

export const funnyTeams: TeamKind = {
  size: () => info().teamMax,
  // A boss without a template yields 0 instead of being dropped, so positions still match the
  // difficulties.
  maps: () => App.campaign.funnyCopyBossList.map(({ templateInfo }) => templateInfo?.mapid ?? 0),
  own: () => info().myTeamInfo,
  ask: () => teamOperation(FunnyOp.LIST),
  open: (mapId) => App.campaign.funnyCopyGetTeamListByMapid(mapId),
  found: (mapId) => teamOperation(FunnyOp.FOUND, mapId),
  join: ({ mapId, teamId }) => teamOperation(FunnyOp.JOIN, mapId, null, teamId),
  leave: () => teamOperation(FunnyOp.LEAVE),
  // Unlike joining, refusing sends the team's id in a list.
  refuse: ({ teamId }) => teamOperation(FunnyOp.REFUSE, undefined, null, [teamId]),
  gates: (mapId) => [reached(mapId)],
  joinGates: [gate(() => tries.left() > 0, 'funny_copy5')],
  invite: () =>
    App.ui.popup(UIConst.FUNNY_COPY, GuestPopui, null, {
      // Mapped anew at each call, so the popup can show guests who came later.
      guests: () => info().guests.map((player) => ({ player, invite: () => invite(player.uid) })),
      ask: funnyTeams.ask,
      event: GEvent.FUNNY_COPY_TEAM,
    }),
  events: [GEvent.FUNNY_COPY_TEAM, GEvent.FUNNY_COPY_SELF_TEAM, GEvent.FUNNY_COPY_EXIT],
};

/** The popup in which the player waits with his team. */
export const teamPopup = { isOpen: false };

/** Whoever goes leaves his team, and hears no more of the others. */
export function leaveTeams(): void {
  // The server is told first, then the local records are emptied without waiting for its answer:
  // own() finds no team right afterwards.
  teamOperation(FunnyOp.CLOSE);
  teamOperation(FunnyOp.LEAVE);
  delete info().myTeamInfo;
  App.campaign.funnyTeamListDict = {};
  delete info().teamList;
}

/**
 * Closes the frames only if the way into the map was really taken. If `before` hasn't run when
 * enterMap() returns, nothing is closed here.
 */
export function enterCopy(hard: number): void {
  let isGone = false;
  enterMap(mapOf(hard), {
    back: [UIConst.FUNNY_COPY, AFTER_FIGHT],
    // The mark is set before SKIP_TO_CLOSE goes out, so whoever reacts to the closing already
    // finds the player in the copy.
    before: () => {
      isGone = true;
      Object.assign(info(), { isInCopy: true, chapter: hard });
    },
  });
  if (isGone) DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE);
}

/** The run is over, or was left. */
export function leaveCopy(): void {
  leaveTeams();
  info().isInCopy = false;
}

/**
 * The price is worked out when this is called, the tries whenever they are asked for: of 3
 * revivals with a `urc` of 1, 2 are left.
 */
export const revival = (): Revival => ({
  tries: { left: () => info().maxReliveTime - counts().urc, most: () => info().maxReliveTime },
  price: revivalPrice(),
  revive: sendRevival,
});
