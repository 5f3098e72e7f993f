import { TemplateManager } from '#core/data/TemplateManager';
import type { TextNames } from '#engine/ui/Label';
import type { DotRule } from '#widgets/base/dots';

type Key = keyof TextNames;

/**
 * Something that is given once: a row that its screen, the button that leads there, its red dot and the server read.
 *
 *     export const secureGift: Gift = {
 *       preview: '520_1',
 *       isTaken: () => App.privilege.secure,
 *       claim: FunnyMsgProxy.sendGetcureReward,
 *       events: [GEvent.PRIVILEGE_REWARD_UPDATE],
 *     };
 *
 *     export class SecureFrame extends GiftFrame {
 *       override readonly gift = secureGift;
 *     }
 */
export interface Gift {
  /** The key of what it brings, in `previewtemp`. */
  preview: string;
  isTaken: () => boolean;
  /** Whether it can be taken now. Without it, it always can until it is taken. */
  isOpen?: () => boolean;
  claim: () => void;
  /** After these it may have been taken, or can be. */
  events: readonly string[];
  /** What the button says, what the player reads who taps too early or once more, and a word of thanks in a dialog. */
  texts?: { claim?: Key; closed?: Key; taken?: Key; thanks?: Key };
  /** Another way, beside the claim. */
  more?: { label: Key; go: () => void };
}

export function canTakeGift({ isTaken, isOpen }: Gift): boolean {
  return !isTaken() && (isOpen?.() ?? true);
}

/** Lights its button, and the one that leads to it: `dots(this, { on: this.secureBtn, ...giftDot(secureGift) })`. */
export function giftDot(gift: Gift): DotRule {
  return { rule: () => canTakeGift(gift), events: gift.events };
}

export const goodsOfGift = ({ preview }: Gift) => TemplateManager.getPreviewGInfoByKey(preview);
