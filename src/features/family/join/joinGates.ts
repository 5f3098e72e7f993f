import { App } from '#core/App';
import { type Gate, gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { FamilyEntry } from '../state/protocol.ts';
import { waitToJoin } from '../state/rules.ts';

/** While it is on, families look at everybody. */
export const OPEN_TO_ALL = 1186;

function wait(): number {
  const { exitTime, dayExitCount } = App.family.info;
  return waitToJoin(dayExitCount, exitTime, App.clock.serverSecond);
}

/** Whether the player may ask to join. */
export function joinGates({ grade, membersNum, isLimitCap, limitCap }: FamilyEntry): Gate[] {
  if (isopen(OPEN_TO_ALL)) return [];
  return [
    {
      test: () => wait() < 0,
      refuse: () => msgTip(Language.getString('famSel21', DateUtil.format1(wait()))),
    },
    // Whose number isn't told may have room.
    gate(() => !(membersNum >= App.family.getMaxMemberCountByGrade(grade)), 'famadmin35'),
    gate(() => !isLimitCap || limitCap <= App.player.totalCap, 'family06'),
  ];
}
