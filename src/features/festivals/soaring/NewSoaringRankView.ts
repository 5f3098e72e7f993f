import { NewSoaringRewView } from './NewSoaringRewView.ts';
import { dayRace } from './races.ts';
import { SoaringRankView } from './SoaringRankView.ts';

/** The race of the day. It begins anew each midnight. */
export class NewSoaringRankView extends SoaringRankView {
  protected override readonly race = dayRace;
  protected override readonly stagePopup = NewSoaringRewView;
}
