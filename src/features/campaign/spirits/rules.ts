import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { PrimordialSpiritInfo } from '../state/records/teams.ts';
import { TeamKind } from '../state/TeamCopies.ts';
import { CAVE_MAP, SPIRIT_MAP } from './scene.ts';

type Limit = {
  [Name in keyof PrimordialSpiritInfo]-?: PrimordialSpiritInfo[Name] extends number ? Name : never;
}[keyof PrimordialSpiritInfo];

/** What tells the two dungeons apart, for client and server. */
export interface SpiritRow {
  kind: TeamKind;
  table: 'godspiritboss' | 'umbraboss';
  map: number;
  /** The names of its limits in the record that both share. */
  limits: Record<'size' | 'most' | 'buys' | 'price' | 'revivals', Limit>;
  /** Previews of what a victory brings, and what it brings to those who only help. */
  prizes: number;
  helpPrizes: number;
  /** The VIP privilege of sweeping. */
  sweep: number;
  revival: 'GOD_REVIVE_COST' | 'UMBRA_REVIVE_COST';
}

export const godSpirit: SpiritRow = {
  kind: TeamKind.GOD_SPIRIT,
  table: 'godspiritboss',
  map: SPIRIT_MAP,
  limits: {
    size: 'teamMax',
    most: 'challengeMax',
    buys: 'buyMax',
    price: 'price',
    revivals: 'maxReliveTime',
  },
  prizes: 563,
  helpPrizes: 564,
  sweep: 59,
  revival: ConfigConst.GOD_REVIVE_COST,
};

export const darkCave: SpiritRow = {
  kind: TeamKind.DARK_CAVE,
  table: 'umbraboss',
  map: CAVE_MAP,
  limits: {
    size: 'darkCaveTeamMax',
    most: 'darkCaveChallengeMax',
    buys: 'darkCaveBuyMax',
    price: 'darkCavePrice',
    revivals: 'darkCaveMaxReliveTime',
  },
  prizes: 625,
  helpPrizes: 626,
  sweep: 60,
  revival: ConfigConst.UMBRA_REVIVE_COST,
};

export const dungeons = [godSpirit, darkCave] as const;

/** In jade. */
export const revivalPrice = ({ revival }: SpiritRow): number =>
  parseNotation(TemplateManager.getConfigValue(revival), 'numbers')[1] ?? 0;
