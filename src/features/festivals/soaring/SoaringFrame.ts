import { OfferFrame } from '#activities/offers/OfferFrame';

/** The race to the clouds, and behind it all that is offered now. */
export class SoaringFrame extends OfferFrame {}
