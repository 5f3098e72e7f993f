import { secondRace } from './races.ts';
import { SoaringRewView } from './SoaringRewView.ts';

/** The same for the second race. */
export class SoaringTwoRewView extends SoaringRewView {
  protected override readonly race = secondRace;
}
