import { MonsterCampView } from './MonsterCampView.ts';

/** The lairs beyond the pass, where only the strong come. */
export class MonsterCampOuterView extends MonsterCampView {
  protected override readonly isOut = true;
}
