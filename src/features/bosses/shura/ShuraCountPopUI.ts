/*
 * Asks how many challenges to spend on one boss and sends that number to the server. The opener
 * passes a map id, by which draw() finds the boss and which sweep() sends later with the count
 * picked.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CampaignMsgProxy } from '../../campaign/state/CampaignMsgProxy.ts';
import { SPOILS } from './rules.ts';

/** How often a boss is beaten at one go. */
export class ShuraCountPopUI extends PopUI {
  declare nameLab: Label;
  declare picker: CountPicker;
  declare previewList: PreviewList;
  declare sweepBtn: Button;
  private mapId = 0;

  protected override draw(mapId: number): void {
    this.mapId = mapId;
    const boss = App.shura.subBossList.find(({ templateInfo }) => templateInfo?.mapid === this.mapId);
    // A map id that belongs to no fighter leaves name, limit and spoils unset.
    if (!boss) return;
    this.nameLab.text = Language.getString('shura_sweep', boss.templateInfo?.name ?? '');
    // No more wins can be picked than there are challenges left.
    this.picker.maxCount = App.campaign.taleNum;
    this.previewList.goods = TemplateManager.getPreviewGInfo(SPOILS, boss.tid);
  }

  override initEvent(): void {
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
  }

  private sweep(): void {
    const send = () => CampaignMsgProxy.sweepTales(this.mapId, this.picker.selectedCount);
    // The popup closes only if sendOnce reports success; otherwise it stays open.
    if (sendOnce(this, send, GEvent.TALE_INFO_UPDATE)) this.__closeHandler();
  }
}
