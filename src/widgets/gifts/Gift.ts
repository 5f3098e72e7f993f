import { TemplateManager } from '#core/data/TemplateManager';
import type { TextNames } from '#engine/ui/Label';
import type { DotRule } from '#widgets/base/dots';

type Key = keyof TextNames;

/** The button that leads to a gift. The room of the bars adds all that a button can have. */
export interface GiftEntry {
  type: string;
}

/**
 * Something that is given once: a row that its screen, the button that leads there, its red dot and the server read.
 *
 *     export const gifts = {
 *       SecureFrame: {
 *         preview: '520_1',
 *         isTaken: () => App.privilege.secure,
 *         claim: FunnyMsgProxy.sendGetcureReward,
 *         events: [GEvent.PRIVILEGE_REWARD_UPDATE],
 *         entry: { type: TopButtonType.SECURE, label: 'gift_secure_entry' },
 *       },
 *     } satisfies Gifts;
 *
 *     frames: giftScreens(gifts),
 *     entries: giftEntries(gifts),
 */
export interface Gift {
  /** The key of what it brings, in `previewtemp`. */
  preview: string;
  /** The number of another reward in its place, such as that of one channel: `997_1` becomes `997_1_2`. */
  variant?: () => number | undefined;
  isTaken: () => boolean;
  /** Whether it can be taken now. Without it, it always can until it is taken. */
  isOpen?: () => boolean;
  /**
   * What a tap starts at the platform, which then lets the claim go out, or doesn't. It runs whether the gift is open or
   * not: `isOpen` only lights the dot then.
   */
  through?: (claim: () => void) => void;
  /** The platform has said that the player may have it. Its button waits for that, though the server decides. */
  isVouched?: () => boolean;
  claim: () => void;
  /** After these it may have been taken, or can be. The first of them answers a claim. */
  events: readonly string[];
  /**
   * What the button says, what the player reads who taps too early or once more, and a word of thanks in a dialog: an
   * open screen says it again at each of its events.
   */
  texts?: { claim?: Key; closed?: Key; taken?: Key; thanks?: Key };
  /** The screen closes as soon as the gift is taken. */
  closes?: boolean;
  /** The button stays beside the mark that the gift is taken. */
  stays?: boolean;
  /** Where this holds, the button stays and claims again: the server decides what that brings. */
  again?: () => boolean;
  /** Another way, beside the claim or, while it shows, `instead` of it. It may end with the claim. */
  more?: { label: Key; go: (claim: () => void) => void; show?: () => boolean; instead?: boolean };
  /** Its button in the top bar, which is there until the gift is taken. */
  entry?: GiftEntry;
}

/** Gifts by the names of their screens. */
export type Gifts = Record<string, Gift>;

export function canTakeGift({ isTaken, isOpen }: Gift): boolean {
  return !isTaken() && (isOpen?.() ?? true);
}

/** For `through`: the server alone knows whether it pays. */
export const askServer = (claim: () => void): void => claim();

/** Whether a tap on its button leads on: to the goods, or to what the platform wants first. */
export function leadsOn(gift: Gift): boolean {
  const { through, isVouched } = gift;
  if (through && through !== askServer) return true;
  return canTakeGift(gift) && (isVouched?.() ?? true);
}

/** Lights its button, and the one that leads to it: `dots(this, { on: this.secureBtn, ...giftDot(secureGift) })`. */
export function giftDot(gift: Gift): DotRule {
  return { rule: () => canTakeGift(gift), events: gift.events };
}

export function goodsOfGift({ preview, variant }: Gift) {
  const number = variant?.();
  return TemplateManager.getPreviewGInfoByKey(number === undefined ? preview : `${preview}_${number}`);
}
