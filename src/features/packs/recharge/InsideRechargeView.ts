/*
 * Fills the tier page with the gifts of the current season: the tiers come from seasonTiers, the
 * sum from App.ic, and a claim goes out through InsideChargeMsgProxy. The answer comes back as
 * INSIDE_CHARGE, which is among the events that make the page show its tiers again. Each showing
 * also restarts the countdown to the season's end.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { InsideChargeType } from '#core/tables/InsideChargeType';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { countToEnd } from './countToEnd.ts';
import type { Tier } from './giftTiers.ts';
import { InsideChargeMsgProxy } from './InsideChargeMsgProxy.ts';
import { seasonEnd, seasonTiers } from './rebates.ts';
import { TierGiftPage } from './TierGiftPage.ts';

const { LEI_CHONG_TYPE: TYPE } = InsideChargeType;

/** Gifts for what was recharged in a season. */
export class InsideRechargeView extends TierGiftPage {
  protected override readonly events = [GEvent.INSIDE_CHARGE, KsEvent.UPDATE_HOUR1, GEvent.RECHARGE_CHANGE];

  private stopCount: (() => void) | null = null;

  protected override get recharged(): number {
    return App.ic.getNowMoney(TYPE) ?? 0;
  }

  protected override showTiers(): void {
    super.showTiers();
    // This runs on each event, so the earlier countdown is stopped first; otherwise several would
    // run side by side.
    this.stopCount?.();
    this.stopCount = countToEnd(this, seasonEnd());
  }

  protected override findTiers(): Tier[] {
    return seasonTiers();
  }

  protected override claim({ id = 0 }: Tier): void {
    const isSent = sendOnce(this, () => InsideChargeMsgProxy.requestGetReward(id), GEvent.INSIDE_CHARGE, {
      isQuick: true,
    });
    // Tells that the request went out, not that the gift has arrived.
    if (isSent) msgTip(Language.getString('xiwu08'));
  }
}
