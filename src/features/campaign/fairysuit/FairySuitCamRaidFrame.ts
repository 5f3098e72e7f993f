/*
 * Offers the daily sweep of the climb, with its spoils, and sends the request for it. `initData`
 * draws everything from the player's climb info and runs again on FAIRY_SUIT_CAM, so the button
 * changes after a sweep while the popup stays open.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { isSweepOpen, sweepSpoils } from './rules.ts';
import { Climb } from './scene.ts';

/** Once a day the last levels of the climb pay again. */
export class FairySuitCamRaidFrame extends PopUI {
  declare descLab: Label;
  declare previewList: PreviewList;
  declare sweepBtn: Button;

  override initEvent(): void {
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    this.listen(GEvent.FAIRY_SUIT_CAM, this.initData);
  }

  override initData(): void {
    const info = App.campaign.fairyCamInfo;
    // One answer decides the button, its label and its dot, so they cannot disagree.
    const isOpen = isSweepOpen(info);
    this.descLab.text = Language.getString('climb_sweep', info.MaxRide);
    this.previewList.goods = sweepSpoils(info).map(({ tid, count }) => goodsOf(tid, count));
    this.sweepBtn.enabled = isOpen;
    this.sweepBtn.label = Language.getString(isOpen ? 'boss1' : 'climb_swept');
    showDot(this.sweepBtn, isOpen);
  }

  private sweep(): void {
    // Names the same event that redraws the popup as the one belonging to this request.
    sendOnce(this, () => CampaignMsgProxy.fairySuitCam(Climb.SWEEP), GEvent.FAIRY_SUIT_CAM);
  }
}
