/*
 * Shows what a sweep of one tower would pay and sends the request for it. `draw` stores the tower,
 * then reads the campaign data for the cleared floors, the spoils and whether today's sweep is
 * done. New tower data triggers `redraw` and is also the event on which the dot depends.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { dots } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { clearedIn, isSwept, sweepSpoils } from './rules.ts';

/** Once a day all cleared floors of a tower pay again. */
export class AnimalsTowerSweepPopui extends PopUI {
  declare descLab: Label;
  declare previewList: PreviewList;
  declare sweepBtn: Button;
  /**
   * Kept as a field because the tap and the dot rule run later than `draw` and do not get its
   * argument.
   */
  private tower = 1;

  protected override draw(tower = 1): void {
    this.tower = tower;
    const { animalDatas } = App.campaign;
    const cleared = clearedIn(animalDatas, this.tower);
    const isDone = isSwept(animalDatas, this.tower);
    this.descLab.text = Language.getString('tower_sweep', cleared);
    this.previewList.goods = sweepSpoils(this.tower, cleared).map(({ tid, count }) => goodsOf(tid, count));
    this.sweepBtn.enabled = !isDone;
    this.sweepBtn.label = Language.getString(isDone ? 'tower_swept' : 'arena13');
  }

  override initEvent(): void {
    const events = [GEvent.UPDATE_ANIMAL_DATAS];
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    this.listen(events, this.redraw);
    // The rule reads `this.tower` when it runs, so it follows whichever tower was drawn last.
    dots(this, { on: this.sweepBtn, rule: () => RedPointUtils.checkPetAndFerePoint(this.tower), events });
  }

  private sweep(): void {
    sendOnce(this, () => CampaignMsgProxy.animalMop(this.tower), GEvent.UPDATE_ANIMAL_DATAS);
  }
}
