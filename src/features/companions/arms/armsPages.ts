import { ArmsPage } from './ArmsPage.ts';
import { ARMS } from './arms.ts';

/** The pages of the role screen for weapons and for wings. */
export class ArtifactView extends ArmsPage {
  protected override readonly arms = ARMS.weapons;
}

export class PinionView extends ArmsPage {
  protected override readonly arms = ARMS.wings;
}
