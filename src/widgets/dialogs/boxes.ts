import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { contributedTable } from '#core/contributions';

/** A reward box as it was opened. */
export interface Box {
  type: number;
  /** What the player has reached, and what the box asks for. */
  progress: number;
  total: number;
  id: number;
  /** What some types need for their claim: a player's id, a rank record, an index. */
  p1?: unknown;
  p2?: unknown;
}

type Claim = (box: Box) => void;

declare module '#core/contributions' {
  interface Feature {
    /** What claims a reward box in place of the general request, by the type of the box. */
    boxes?: Record<number, Claim>;
  }
}

const ownClaims: Record<number, Claim | undefined> = {
  18: ({ id }) => CommonMsgProxy.getBox(3, id),
  73: ({ p1 }) => CommonMsgProxy.receiveStageBoxReward(8, Number(p1)),
};

/** Prizes of rankings, and shares of spoils. They come by mail, so their boxes only show what is in them. */
const mailed = new Set([28, 42, 52, 72, 92, 153, 300, 301, 570, 595, 600, 601, 604, 608, 649]);

export const isMailed = ({ type }: Box): boolean => mailed.has(type);

/** Sends one request, or what is in the box could be paid twice. */
export function claimBox(box: Box): void {
  const claim = ownClaims[box.type] ?? contributedTable('boxes')[box.type];
  if (claim) claim(box);
  else CommonMsgProxy.getBox(box.type, box.id);
}
