import type { Listener } from '#core/events/GDispatcher';
import { type Gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { Alert } from '#widgets/dialogs/Alert';

interface Offer {
  question: () => string;
  /** Why nobody is asked, and why nobody buys after all. */
  before?: readonly Gate[];
  gates: readonly Gate[];
  buy: () => void;
  bought?: () => void;
}

/** Asks whether to buy one more, and again after each purchase, for as long as there is anything to buy. */
export class MorePurchases {
  private isAnswered = true;

  constructor(
    private readonly view: Listener & { readonly disposed: boolean },
    private readonly offer: Offer,
  ) {
    view.listen(GEvent.MARTIALT_INFO, () => {
      if (this.isAnswered) return;
      this.isAnswered = true;
      this.suggest();
    });
  }

  /** Asks only whom nothing keeps from buying. */
  suggest(): void {
    const { before = [], gates } = this.offer;
    if ([...before, ...gates].every(({ test }) => test())) this.ask();
  }

  ask(): void {
    this.isAnswered = true;
    const { question, before = [] } = this.offer;
    if (passes(...before)) Alert.show2({ text: question(), confirmCall: () => this.buy() });
  }

  private buy(): void {
    const { before = [], gates, buy, bought } = this.offer;
    if (this.view.disposed || !passes(...before, ...gates) || !sendOnce(this.view, buy, GEvent.MARTIALT_INFO))
      return;
    msgTip(Language.getString('campaign2'));
    this.isAnswered = false;
    bought?.();
  }
}
