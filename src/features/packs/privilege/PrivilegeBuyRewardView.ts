import { PassPage } from './PassPage.ts';

/** What each day of the pass brings to its owner. */
export class PrivilegeBuyRewardView extends PassPage {}
