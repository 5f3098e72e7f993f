import { DrawPage, drawTimes } from '#activities/draws/DrawPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { RechargeMuiltFrame } from './RechargeMuiltFrame.ts';

/** So many draws invite to make them at once. */
const MANY = 10;

/** A draw whose tries are earned by recharging. The player makes one of them, or chooses how many. */
export abstract class RechargeDrawPage extends DrawPage {
  declare lastCountTxt: Label;
  /** From how many draws on the second button has something to do, and a dot. */
  protected readonly many = { least: 1, dot: MANY };
  /** Only tens are drawn at once. */
  protected readonly byTens: boolean = false;

  override initEvent(): void {
    super.initEvent();
    this.listen(this.row.draw.event, this.showLeft);
    // One platform asks for it.
    if (this.rateBtn) showPart(this.rateBtn, App.tavrelSDK.isAWY());
  }

  protected override draw(record: FunnyVo): void {
    super.draw(record);
    // Where nothing is sold, the first draw is all there is.
    const rule = isSold() ? this.rule(TolvaneUtil.moneyText(this.draws.onePrice)) : '';
    if (this.giftLab) this.giftLab.text = rule;
    this.showLeft();
  }

  /** What brings a draw. */
  protected rule(price: number | string): string {
    return Language.getString('funny24', price);
  }

  protected override showPrices(): void {
    const { drawsLeft } = this.draws;
    this.oneBtn.show({
      label: Language.getString('funny10', 1),
      goods: '',
      waits: !drawsLeft,
      draw: () => this.confirmLottery(1),
    });
    this.tenBtn.show({
      label: Language.getString('funny30'),
      goods: '',
      waits: drawsLeft < this.many.least,
      draw: () => this.choose(),
    });
  }

  protected override showDot(): void {
    super.showDot();
    const { drawsLeft } = this.draws;
    showDot(this.tenBtn.drawBtn, !!this.record?.isProcessing && drawsLeft >= this.many.dot);
  }

  /** Draws so often, if the player has earned that. */
  confirmLottery(count: number): void {
    this.start(count, [
      gate(() => count > 0, 'funny32'),
      ...this.times,
      gate(() => this.draws.drawsLeft >= count, 'funny25'),
    ]);
  }

  private choose(): void {
    const { draws, many, byTens, flow } = this;
    if (
      flow.isPlay ||
      !passes(
        ...this.times,
        gate(() => draws.drawsLeft >= many.least, 'funny25'),
      )
    )
      return;
    const { drawsLeft } = draws;
    App.ui.popup(UIConst.FUNNY, RechargeMuiltFrame, null, drawsLeft, this.confirmLottery, this, byTens);
  }

  private get times() {
    return this.record ? drawTimes(this.record) : [];
  }

  private showLeft(): void {
    this.lastCountTxt.text = Language.getString('funny28', this.draws.drawsLeft);
    this.showPrices();
    this.showDot();
  }
}
