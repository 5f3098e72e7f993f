/*
 * Turns one flash sale bag into a row with a goal: how much has to be recharged, how much was, and
 * whether the pack is taken. goal hands ClaimRow the numbers and the two actions, and claim sends
 * the request. The recharged total lies in the sale record and not in the bag, so the row looks
 * the sale up at each use and redraws on FUNNY_USER_UPDATE.
 */
import { moneyText } from '#activities/BagRow';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { isBought, isReached } from './activities.ts';

/** A pack that opens once enough was recharged. */
export class FlashSaleItem extends ClaimRow<FunnyBagData | undefined> {
  override get canUpgrade(): boolean {
    const { data: bag, sale } = this;
    return !!bag && !!sale && isReached(sale, bag);
  }

  /** As the server last told of it: after a reconnection that is another record. */
  private get sale(): FunnyVo | undefined {
    return App.funny.findFunnyVoById(this.data?.activity ?? 0);
  }

  protected override get goal(): Goal | undefined {
    const { data: bag, sale } = this;
    if (!bag || !sale) return undefined;
    const { p1: need = 0 } = bag.conditionList[0] ?? {};
    // A sale without a total yet counts as 0.
    const reached = sale.actData.p1 ?? 0;
    // With 30 needed and 50 reached, the title names both amounts, while the progress stops at 30
    // of 30.
    const colour = reached >= need ? Color.B_S : Color.C_S;
    return {
      title: Language.getString('flash_sale2', moneyText(need), colour, moneyText(reached), moneyText(need)),
      progress: Math.min(reached, need),
      target: need,
      claimed: isBought(bag),
      goods: bag.getGoods(),
      claim: () => this.claim(bag),
      go: () => msgTip(Language.getString('firstcharge004')),
    };
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.onlyClaims('bankitem004');
  }

  private claim({ id }: FunnyBagData): void {
    const isSent = sendOnce(this, () => FunnyMsgProxy.sendActivePackage(id, 0), [GEvent.FUNNY_USER_UPDATE], {
      isQuick: true,
    });
    // Told only if sendOnce reports the request as sent.
    if (isSent) msgTip(Language.getString('xiwu08'));
  }
}
