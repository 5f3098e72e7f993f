import { CardDrawEffect } from '#widgets/prizes/CardDrawEffect';

/** What was found in the dragon's attic. */
export class DragonDrawEffect extends CardDrawEffect {}
