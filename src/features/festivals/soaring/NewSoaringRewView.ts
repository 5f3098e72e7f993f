import { dayRace } from './races.ts';
import { SoaringRewView } from './SoaringRewView.ts';

/** The same for the race of the day. */
export class NewSoaringRewView extends SoaringRewView {
  protected override readonly race = dayRace;
}
