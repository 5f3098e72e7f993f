import { LotteryPage } from '#activities/draws/LotteryPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { costOf } from './cost.ts';

/** A ring with a great prize in its middle, which only a draw reaches and of which there are few. */
export abstract class TwinLotteryView extends LotteryPage {
  /** How many great prizes are left. */
  declare lastLab: Label;
  protected readonly costsOf = costOf;
  protected readonly send = FunnyMsgProxy.sendPracticeFairy;
  protected abstract readonly greatLeft: number;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.PRACTICE_FAIRY_BIG, this.showLeft);
  }

  protected override draw(record: FunnyVo): void {
    super.draw(record);
    this.showLeft();
  }

  protected showLeft(): void {
    this.lastLab.text = Language.getString('practiceF1', this.greatLeft);
  }
}
