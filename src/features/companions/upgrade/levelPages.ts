/*
 * Gives four companion types a page each: the classes differ in nothing but `_type`, and the rest
 * of their behaviour comes from `ImmortalView`.
 */
import { MasterType } from '#core/tables/MasterType';
import { ImmortalView } from './ImmortalView.ts';

/** The page on which each companion is raised. */
export class PetLevels extends ImmortalView {
  protected override readonly _type = MasterType.PET;
}

export class PartnerLevels extends ImmortalView {
  protected override readonly _type = MasterType.PARTNER;
}

export class FireLevels extends ImmortalView {
  protected override readonly _type = MasterType.FIRE;
}

export class ZedlingLevels extends ImmortalView {
  protected override readonly _type = MasterType.ZEDLING;
}
