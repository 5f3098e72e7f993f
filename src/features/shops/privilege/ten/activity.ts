import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    tenPrivilegeVo: FunnyVo | null;
  }
}

/** The sale of the card. Its one bag can be bought again and again: each time the card lasts longer and rises a grade. */
export const tenPrivilege: Activity = {
  type: 31014,
  slot: 'tenPrivilegeVo',
  price: ({ conditionList }) => ({ money: conditionList[0].value }),
};
