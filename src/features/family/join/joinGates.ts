import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { FamilyEntry } from '../state/protocol.ts';

/** While it is on, families look at everybody. */
export const OPEN_TO_ALL = 1186;

/** Seconds until somebody who has left families today may join another one. */
export function waitToJoin(): number {
  const { exitTime, dayExitCount } = App.family.info;
  const wait = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.FAMILY_EXIT_CD), 10) || 0;
  // The last second still counts.
  return dayExitCount > 1 ? Math.max(-1, exitTime + wait - App.clock.serverSecond) : -1;
}

/** Whether the player may ask to join. */
export function joinGates({ isLimitCap, limitCap }: FamilyEntry): Gate[] {
  if (isopen(OPEN_TO_ALL)) return [];
  return [
    {
      test: () => waitToJoin() < 0,
      refuse: () => msgTip(Language.getString('famSel21', DateUtil.format1(waitToJoin()))),
    },
    gate(() => !isLimitCap || limitCap <= App.player.totalCap, 'family06'),
  ];
}
