import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    peakPrivilegeVo: FunnyVo | null;
    checkPeakPrivilegeOpen(): boolean;
    checkTenPrivilegeOpen(): boolean;
  }
}

/** The kinds of its bags, by the value of their condition: what is bought, and what each day brings. */
export const PeakBag = { BOUGHT: 1, DAILY: 2 } as const;

/** The sale of the peak privilege. `p1` is its time; of the player, `p1` its end and `p2` whether today's goods wait. */
export const peakPrivilege: Activity = {
  type: 31012,
  slot: 'peakPrivilegeVo',
  price: ({ conditionList: [{ value, p1 = 0 }] }) => (value === PeakBag.BOUGHT ? { money: p1 } : undefined),
};
