import { BagRow } from '#activities/BagRow';

/** A task of a group. */
export class PrivilegeBuyTaskVoItem extends BagRow {}
