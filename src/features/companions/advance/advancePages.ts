/*
 * Binds the shared advance page to four companion types; a subclass adds only its type, from which
 * the base page finds the skins, the growth and the skills.
 */
import { MasterType } from '#core/tables/MasterType';
import { ImmAdvancedView } from './ImmAdvancedView.ts';

/** The page on which each companion advances. */
export class PetAdvance extends ImmAdvancedView {
  protected override readonly _type = MasterType.PET;
}

export class PartnerAdvance extends ImmAdvancedView {
  protected override readonly _type = MasterType.PARTNER;
}

export class FireAdvance extends ImmAdvancedView {
  protected override readonly _type = MasterType.FIRE;
}

export class ZedlingAdvance extends ImmAdvancedView {
  protected override readonly _type = MasterType.ZEDLING;
}
