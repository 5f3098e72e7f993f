import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { LuckyPrizePopUi } from './PalaceBossRewardFrame.ts';
import { Roll } from './scene.ts';

export interface LuckyRow {
  rewardData: GoodsInfo | undefined;
  /** The grade that it takes. */
  vip: number;
  winners: string | undefined;
  /** 1 while the dice roll, 2 afterwards. */
  rewardStatus: 1 | 2;
}

const VIP = 8;

/** Two prizes that all players on the map roll for; one of them is for VIP players. */
export class LuckyRewardFrame extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare timeLab: Label;
  declare itemList: List;

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    // Nothing may slide over the dice while they can be rolled.
    App.specialTips.isMapFull = true;
    this.titleLab.text = Language.getString('luck01');
    this.descLab.text = Language.getString('pboss5');
    const tick = (seconds: number) => {
      this.timeLab.text = Language.getString('luck02', seconds);
    };
    countdown(this, App.campaign.luckyInfo.tenSecCountDown, tick, () => this.initData());
  }

  override initData(): void {
    const { name_roll, vip_name_roll, tenSecCountDown } = App.campaign.luckyInfo;
    if (!this.itemList || name_roll === undefined) return;
    const isRolling = tenSecCountDown > App.clock.serverSecond;
    const rewardStatus = isRolling ? 1 : 2;
    const week = App.campaign.pbInfo.week || 1;
    const prize = (type: number) => TemplateManager.getPreviewGInfo(type, week)[0];
    const vip = Number.parseInt(TemplateManager.getConfigValue('asura_viproll') ?? '', 10) || VIP;
    this.descLab.visible = this.timeLab.visible = isRolling;
    this.itemList.dataProvider = new ArrayCollection<LuckyRow>([
      { rewardData: prize(Roll.NORMAL), vip: 0, winners: name_roll, rewardStatus },
      { rewardData: prize(Roll.VIP), vip, winners: vip_name_roll, rewardStatus },
    ]);
  }

  /** Whoever has won sees his prizes at last, also while the fight goes on. */
  override dispose(): void {
    if (this.destory) return;
    App.specialTips.isMapFull = false;
    super.dispose();
    const { name_roll, vip_name_roll } = App.campaign.luckyInfo;
    const week = App.campaign.pbInfo.week || 1;
    const won = [
      ...(name_roll === App.playerVo.name ? TemplateManager.getPreviewGInfo(Roll.NORMAL, week) : []),
      ...(vip_name_roll === App.playerVo.name ? TemplateManager.getPreviewGInfo(Roll.VIP, week) : []),
    ];
    if (won.length) App.ui.popup(null, LuckyPrizePopUi, null, won);
  }
}

/** One roll takes the place of the one before. */
export function showRolls(former: LuckyRewardFrame | null): LuckyRewardFrame | null {
  if (!App.scene.watched) return former;
  GObj.disposeObject(former);
  return App.ui.popup(null, LuckyRewardFrame);
}
