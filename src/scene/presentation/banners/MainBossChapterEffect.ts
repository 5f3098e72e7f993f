import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import type { Group } from '#engine';
import { NumberView } from '#widgets/effects/NumberView';
import { BossBanner } from './BossBanner.ts';

const GAP = -2;
const SIZE = 1.5;

/** The main boss of a chapter comes: its number. */
export class MainBossChapterEffect extends BossBanner {
  declare textGroup: Group;
  private readonly digits = new NumberView();

  /** A new skill that is on show has the middle of the screen; the boss has his name below. */
  static show(): void {
    if (App.scene.watched && !App.announcements.isCentral) GObj.create(MainBossChapterEffect).show();
  }

  override initView(): void {
    super.initView();
    this.digits.scaleX = this.digits.scaleY = SIZE;
    this.textGroup.addChildAt(this.digits, 1);
  }

  protected override write(): void {
    this.digits.setNumber(App.playerVo.chapter, BitmapNumberType.NUM_CHARGE, GAP);
  }
}
