import { TabFrame } from '#widgets/base/TabFrame';

/** The copy of the activity, its rewards for speed, and its lottery. */
export class FunnyCopyFrame extends TabFrame {}
