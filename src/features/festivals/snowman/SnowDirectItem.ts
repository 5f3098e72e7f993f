import { WorthBagRow } from '#activities/WorthBagRow';

/** A basket at the edge of the snow. */
export class SnowDirectItem extends WorthBagRow {}
