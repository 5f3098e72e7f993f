import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { WEEK_CARD } from './activities.ts';

const envelopes = neighbour('redEnvelopes', {
  redEnvelopesInfo: {} as Record<`el_${number}` | 'ewc', number | undefined>,
});

/** How a pack stands, and whether its red envelope is opened. For the week card the card itself counts. */
export function cashState(bag: FunnyBagData): { status: BagStatus; isOpened: boolean } {
  const { redEnvelopesInfo: info } = envelopes;
  if (Number(bag.conditionList[0]?.value) !== WEEK_CARD)
    return { status: bag.status, isOpened: !!info[`el_${bag.id}`] };
  const isHeld = !!App.player.rechargeCardInfo.supremeCardVO?.isWeek;
  return { status: isHeld ? BagStatus.DONE : BagStatus.UNMET, isOpened: !!info.ewc };
}

/** Something waits: the goods, or the envelope. */
export function isCashWaiting(bag: FunnyBagData): boolean {
  const { status, isOpened } = cashState(bag);
  return status === BagStatus.CLAIMABLE || (status === BagStatus.DONE && !isOpened);
}
