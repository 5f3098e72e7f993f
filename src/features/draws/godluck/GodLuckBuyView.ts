import { FunnyBagView } from '#activities/FunnyBagView';

/** Packs with coins for the lion. */
export class GodLuckBuyView extends FunnyBagView {}
