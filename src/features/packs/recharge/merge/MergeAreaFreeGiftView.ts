/*
 * Fills in the hooks of the shared tier page for gifts that cost jade: which tiers there are,
 * their texts, and what the button does. Both button hooks ask for the switch first, and when it
 * is off they close the frame instead of going on. The tiers are reckoned from the player's
 * present jade and the taken bits at each call, so the page holds no copy that could grow stale.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { setScene } from '#widgets/figure/SceneView';
import type { Tier } from '../giftTiers.ts';
import { TierGiftPage } from '../TierGiftPage.ts';
import { giftsNow, titleOf } from './gifts.ts';

const GIFTS = 1045;

/** Gifts whose jade comes back, each of them once. */
export class MergeAreaFreeGiftView extends TierGiftPage {
  protected override readonly isPaid = true;
  protected override readonly events = [GEvent.MERGE_AREA_FREE_GIFT, GEvent.POINT_CHANGE];

  override initData(): void {
    super.initData();
    // Without a running activity the end time falls back to 0.
    countdown(this, App.funny.mergeAreaVo?.endTime ?? 0, (seconds) =>
      setScene(this, { time: Language.getString('public050', DateUtil.formatDateBySec4(seconds)) }),
    );
  }

  protected override findTiers(): Tier[] {
    return giftsNow();
  }

  protected override texts({ index, value }: Tier): { worth: string; recharged: string; act: string } {
    return {
      worth: Language.getString('recharge_gift6', value, titleOf(index)),
      recharged: Language.getString('recharge_gift5'),
      act: Language.getString('shop6'),
    };
  }

  protected override goOn(): void {
    if (this.isOn()) msgTip(Language.getString('moneyType6'));
  }

  protected override claim({ index }: Tier): void {
    if (!this.isOn()) return;
    const { sendMergeAreaFreeGift } = FunnyMsgProxy;
    // Tiers count from 0 and the request from 1, so the first gift goes out as 1 and the world
    // takes that 1 off again.
    sendOnce(this, () => sendMergeAreaFreeGift(index + 1), GEvent.MERGE_AREA_FREE_GIFT, { isQuick: true });
  }

  /** Without its switch the frame goes, and so does the way to it. */
  private isOn(): boolean {
    if (SwitchHelps.isopen(GIFTS)) return true;
    // The order is tip, top bar, frame; the false at the end is what keeps the caller from sending
    // a claim or showing its own tip.
    msgTip(Language.getString('public035'));
    TopToolsBar.instance.checkMergeArea();
    App.ui.close(UIConst.MERGE_AREA);
    return false;
  }
}
