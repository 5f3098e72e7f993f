import { StaticData } from '#core/tables/StaticData';

/** Whether things are offered for real money here. Some devices and editions don't allow it. */
export const isSold = (): boolean => !StaticData.HIDE_RECHARGE && !StaticData.BANSHU;
