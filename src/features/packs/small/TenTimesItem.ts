import { BagRow } from '#activities/BagRow';

/** A box that holds ten times its price. */
export class TenTimesItem extends BagRow {}
