/** The records of the copies, each with its feature's own numbers. */
export { FairySuitCamVo } from './FairySuitCamVo.ts';
export { FunnyCopyChallengeInfo, FunnyCopyInfo, FunnyCopyRollInfo } from './funnyCopy.ts';
export { SwordRaidsInfo } from './SwordRaidsInfo.ts';
