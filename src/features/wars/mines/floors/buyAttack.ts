/*
 * Offers one more attack while the war is on, and sends the purchase once the player agrees. The
 * words differ when no purchase remains.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';

/** Asks whether to buy one more attack, and buys it. */
export function buyAttack(owner: BaseUI): void {
  const { dragon } = App;
  const isOpen = gate(() => dragon.isWar, 'dragoncraft50');
  if (!passes(isOpen)) return;
  const text = Language.getString(
    dragon.remain ? 'dragoncraft22' : 'dragoncraft68',
    dragon.getValueFromConfig(3),
    dragon.remain,
    dragon.getValueFromConfig(2),
  );
  // The war may end while the question stands open, so the same gate is passed again before
  // anything is sent.
  const confirmCall = () =>
    passes(isOpen) && sendOnce(owner, DragonMsgProxy.buyAttack, GEvent.DRAGON_CRAFT_ATTACK_COUNT);
  Alert.show2({ text, confirmCall });
}
