import { Image } from '#engine';
import { HeadRankRow } from '#widgets/goals/HeadRankRow';
import { stageAt, stageIcon } from '../rules.ts';

/** A place on the ladder, with the stage that its score has reached. */
export class CrossArenaRankItem extends HeadRankRow {
  private readonly stageImg = new Image();

  override initView(): void {
    super.initView();
    Object.assign(this.stageImg, { width: 40, height: 40, right: 96, top: 11 });
    this.addChild(this.stageImg);
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data) this.stageImg.source = stageIcon(stageAt(Number(this.data.value)));
  }
}
