/*
 * Shows the lottery of the fairies, whose moon fills with the draws. The record brings the bags
 * and the state of the moon, while `practiceFairyVo` brings the great prizes left and the bags
 * just won. The base classes play the draw and ask this view for the places to show.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { Amount } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import { setScene } from '#widgets/figure/SceneView';
import { fairyLottery } from './activities.ts';
import { PracticeFairyRankFrame } from './PracticeFairyRankFrame.ts';
import { TwinLotteryView } from './TwinLotteryView.ts';

/** The moon of the fairies: the more it fills, the closer is the great prize in its middle. */
export class PracticeFairyLotteryView extends TwinLotteryView {
  declare moonBar: ProgressBar;
  declare currCountLab: Label;
  /** What a full moon brings. */
  declare moonLab: Label;
  declare rankBtn: Button;

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, fairyLottery);
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, PracticeFairyRankFrame));
  }

  override initData(): void {
    this.funnyData = App.funny.fairyLotteryVo;
  }

  protected override get greatLeft(): number {
    return App.practicefairey.practiceFairyVo.greatAward;
  }

  protected override draw(record: FunnyVo): void {
    super.draw(record);
    // The moon itself is the subject.
    setScene(this, { name: '', relic: '', prize: undefined });
    // p1 is how far the moon is filled and p5 what a full one takes. The fallback of 1 keeps the
    // division below from dividing by zero.
    const [filled, full] = [Number(record.p1) || 0, Number(record.p5) || 1];
    this.currCountLab.text = Language.getString('public022', filled, full);
    // The bar runs from 0 to 100: 45 of 60 gives 75, and values outside are clamped.
    this.moonBar.value = 100 * Math.min(Math.max(filled / full, 0), 1);
  }

  protected override showLeft(): void {
    super.showLeft();
    this.moonLab.text = Language.getString(this.greatLeft > 0 ? 'fairy_moon_full' : 'fairy_moon_gone');
  }

  /**
   * Translates the ids of the won bags into places on the ring and empties the list, so that a win
   * is handed out once. Ids that the record does not know are dropped; a bag won twice stays in
   * twice.
   */
  protected override takeWon(): number[] {
    const state = App.practicefairey.practiceFairyVo;
    const { bagList = [] } = this.record ?? {};
    const won = state.bagList.map((id) => bagList.findIndex((bag) => bag.id === id));
    state.bagList = [];
    return won.filter((place) => place >= 0);
  }

  /** Nobody is asked for his last jade. */
  protected override invites({ tid, count }: Amount): boolean {
    // Strictly more than the price must be held: with a price of 60, 60 jade is not enough and 61
    // is.
    return heldCount(tid) > count;
  }
}
