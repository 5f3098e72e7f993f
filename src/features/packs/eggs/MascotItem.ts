/*
 * Shows the small eggs of one stage as a row, hidden until the large egg before it has hatched.
 * The first bag stands for the stage of the whole row. MASCOT_GET_UPDATE makes the next row grow,
 * and draw settles the visibility whenever data comes.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List, Tween } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { isRevealed, stageOf } from './activities.ts';
import { grow } from './grow.ts';

/**
 * Equals the height of the stage skin, at which growing ends.
 */
const STAGE_HEIGHT = 148;

/** The small eggs of a stage. */
export class MascotItem extends BaseItemRenderer<readonly FunnyBagData[]> {
  declare packList: List;
  private readonly packs = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.packList.dataProvider = this.packs;
  }

  override initEvent(): void {
    this.listen(GEvent.MASCOT_GET_UPDATE, (stage: number) => {
      if (this.step === stage + 1) grow(this, 'height', STAGE_HEIGHT);
    });
  }

  override removeEvent(): void {
    Tween.removeTweens(this);
  }

  protected override draw(data: readonly FunnyBagData[]): void {
    this.packs.replaceAll(data);
    showPart(this, isRevealed(this.step, App.funny.mascotBuyVo));
  }

  /**
   * An empty row gives 0, which matches no hatched egg, as stages count from 1.
   */
  private get step(): number {
    const [first] = this.data ?? [];
    return first ? stageOf(first) : 0;
  }
}
