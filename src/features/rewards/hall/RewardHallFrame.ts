import { HallScreen } from './HallScreen.ts';

/** All that is given away. */
export class RewardHallFrame extends HallScreen {}
