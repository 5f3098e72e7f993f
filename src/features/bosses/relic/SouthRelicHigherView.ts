import { higher } from './relics.ts';
import { SouthRelicBossView } from './SouthRelicBossView.ts';

/** The higher relic: fewer challenges, and larger shapes in the dark. */
export class SouthRelicHigherView extends SouthRelicBossView {
  protected override get relic() {
    return higher;
  }
}
