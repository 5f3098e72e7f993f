import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import type { GodRankInfo } from './GodRankManager.ts';

/** So many grades of the realm lie between two god ranks. */
const REALM_STEPS = 4;

/** The grade of the realm that a rank asks for, counted from 0. */
export const realmFor = (rank: number) => REALM_STEPS * (rank + 1);

/** The god skill of a rank. */
export function godSkill(rank: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.GOD_RANK_SKILL, rank, 1);
}

/** What it does. */
export const effectOf = (skill: UpgradeTemp | undefined): AttrTemp | undefined =>
  TemplateManager.getAttriTempsById(Number(skill?.p2) || 0);

/** One ladder, climbed rank by rank. Nothing is spent on it. */
export const godRanks: Growth<GodRankInfo> = {
  master: MasterType.GOD_RANK_SKILL,
  parts: [1],
  state: () => App.godRank.info,
  grade: ({ currPro }) => currPro,
  top: () => StaticData.GOD_RANK_GRADE,
  cost: () => undefined,
  gates: (who, _ladder, reached) => [
    gate(() => who.realm() >= realmFor(reached), 'godrank_needs', realmFor(reached)),
  ],
  attributes: (_ladder, reached) =>
    AttributeUtil.multiAttrAdd2(Array.from({ length: reached }, (_, rank) => effectOf(godSkill(rank)))),
  send: [Outgoing.GodRankMsgProxy.sendActGodRank, 1, 1, 0, (_ladder: number, reached: number) => reached],
  event: GEvent.GOD_RANK_UPDATE,
};
