import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Revival } from '#scene/dungeon/ReviveView';
import { enterMap } from '#scene/enterMap';
import { SceneType } from '#scene/SceneType';
import { Alert } from '#widgets/dialogs/Alert';
import { membersOf } from '#widgets/teams/teams';
import { CopyTab } from '../hub/copyTab.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { CampVO } from '../state/CampVO.ts';
import { type GodSpiritChallengeInfo, TeamOp } from '../state/records/teams.ts';
import { TeamKind } from '../state/TeamCopies.ts';
import { revivalPrice, type SpiritRow } from './rules.ts';

export const server = neighbour('hijacking', { serverLv: 0 });

const sendRevival = request(Outgoing.MonsterCampMsgProxy.sendRevival);

export const isCave = ({ kind }: SpiritRow) => kind === TeamKind.DARK_CAVE;

export const countsOf = (row: SpiritRow): GodSpiritChallengeInfo =>
  isCave(row) ? App.campaign.darkCaveChallengeInfo : App.campaign.challengeInfo;

export const bossesOf = (row: SpiritRow): CampVO[] =>
  isCave(row) ? App.campaign.umbraBossList : App.campaign.psBossList;

/** The server's level in the other realm, where the cave's deeper halls wait for it. */
export const needOf = (row: SpiritRow, { templateInfo }: CampVO) =>
  isCave(row) ? (templateInfo?.conval ?? 0) : 0;

export const limit = ({ limits }: SpiritRow, name: keyof SpiritRow['limits']) =>
  App.campaign.psInfo[limits[name]];

/** The player's team, when it is one for this dungeon. */
export const ownTeam = ({ kind }: SpiritRow) =>
  App.campaign.myTeamGay(kind) ? App.campaign.psInfo.myTeamInfo : undefined;

/** It has gathered for the other dungeon, and nobody has two. */
export const isElsewhere = (row: SpiritRow): boolean =>
  !ownTeam(row) && membersOf(App.campaign.psInfo.myTeamInfo).length > 0;

export const placeOf = (row: SpiritRow, mapId: number) =>
  bossesOf(row).findIndex(({ templateInfo }) => templateInfo?.mapid === mapId);

/** The boss of the player's team, or else the last one that he may fight. */
export function getBossSelectdIndex(row: SpiritRow): number {
  const own = ownTeam(row);
  if (own) return placeOf(row, own.mapId);
  const { maxPassDiff } = countsOf(row);
  const open = bossesOf(row).findLastIndex(
    (boss, index) => index <= maxPassDiff && needOf(row, boss) <= server.serverLv,
  );
  return Math.max(0, open);
}

/** Nobody goes into the cave alone, and three beat a boss with less power than one of them needs by himself. */
const TOGETHER = 0.75;

export const powerOf = (row: SpiritRow, { templateInfo }: CampVO): number =>
  (Number(TemplateManager.getAttriTempsById(templateInfo?.attrid ?? 0)?.p1) || 0) *
  (isCave(row) ? TOGETHER : 1);

/** A victory with the great reward is left, the boss is within the player's power, and no captain has to say when. */
export function isChallengeDue(row: SpiritRow): boolean {
  const boss = bossesOf(row)[getBossSelectdIndex(row)];
  const own = ownTeam(row);
  const maySetOff = own ? !!own.captain : !isElsewhere(row);
  return !!boss && maySetOff && countsOf(row).bigAwardCount > 0 && standing.power() >= powerOf(row, boss);
}

/** Seconds in which somebody who fights elsewhere may still follow his team. */
const MAY_FOLLOW = 20;

/** The team sets off, and the player with it. Whoever can't go now leaves it; a fight that he has begun is his to end. */
export function goWithTeam(): void {
  const { myTeamInfo } = App.campaign.psInfo;
  if (!myTeamInfo) return;
  const isForCave = App.campaign.myTeamGay(TeamKind.DARK_CAVE);
  const tab = isForCave ? CopyTab.DARK_CAVE : CopyTab.GOD_SPIRIT;
  const kind = isForCave ? TeamKind.DARK_CAVE : TeamKind.GOD_SPIRIT;
  const go = () => enterMap(myTeamInfo.mapId, { back: [UIConst.CAMPAIGN, tab] });
  const leave = () => CampaignMsgProxy.teamOperation(TeamOp.LEAVE, 0, kind);
  const isBusy = App.scene.sceneType > SceneType.CHAPTER || App.scene.isAtBoss;
  if (!App.scene.isCanSwitc()) leave();
  else if (!isBusy) go();
  else {
    const text = Language.getString('spirit_sets_off');
    Alert.show2({ text, confirmCall: go, cancelCall: leave, needsAnswer: true, countdown: MAY_FOLLOW });
  }
}

/** The way back for the fallen, on the maps of both. */
export const revivalOf = (row: SpiritRow) => (): Revival => ({
  tries: { left: () => countsOf(row).reviveCount, most: () => limit(row, 'revivals') },
  price: revivalPrice(row),
  revive: sendRevival,
});
