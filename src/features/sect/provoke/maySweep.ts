import { App } from '#core/App';
import { SWEEP_VIP } from '../state/rules.ts';

/** Whether the player beats weaker opponents at once. */
export const maySweep = (): boolean =>
  App.vip.vipInfo.vipGrade >= SWEEP_VIP || App.supreme.checkSilverlegeOpen();
