import type { Image } from '#engine';
import { HeadRankRow } from '#widgets/goals/HeadRankRow';
import { stageAt, stageIcon } from '../rules.ts';

/** A place on the ladder, with the stage that its score has reached, and what that brings. */
export class CrossArenaRankItem extends HeadRankRow {
  declare stageImg: Image;
  protected override readonly nameRoom = 116;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data) this.stageImg.source = stageIcon(stageAt(Number(this.data.value)));
  }
}
