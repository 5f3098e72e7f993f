/*
 * Binds the shared star page to one companion type per class, so that a page can be opened by
 * name, as the tests do with `PetStars`; all behaviour comes from `ImmorStarView`.
 */
import { MasterType } from '#core/tables/MasterType';
import { ImmorStarView } from './ImmorStarView.ts';

/** The page on which each companion gets its stars. */
export class PetStars extends ImmorStarView {
  protected override readonly _type = MasterType.PET;
}

export class PartnerStars extends ImmorStarView {
  protected override readonly _type = MasterType.PARTNER;
}

export class FireStars extends ImmorStarView {
  protected override readonly _type = MasterType.FIRE;
}

export class ZedlingStars extends ImmorStarView {
  protected override readonly _type = MasterType.ZEDLING;
}
