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
    /** What the claim of a reward box sends beside the general request, by the type of the box. */
    boxes?: Record<number, Claim>;
  }
}

/** Boxes that are claimed by a request of their own alone. */
const ownClaims: Record<number, Claim | undefined> = {
  18: ({ id }) => CommonMsgProxy.getBox(3, id),
  73: ({ p1 }) => CommonMsgProxy.receiveStageBoxReward(8, Number(p1)),
};

/** Prizes of rankings. They come by mail, so their boxes only show what is in them. */
const mailed = new Set([42, 52, 72, 92, 153, 300, 301, 570, 595, 600, 601, 604, 608, 649]);

export const isMailed = ({ type }: Box): boolean => mailed.has(type);

export function claimBox(box: Box): void {
  const claim = ownClaims[box.type];
  if (claim) {
    claim(box);
    return;
  }
  CommonMsgProxy.getBox(box.type, box.id);
  contributedTable('boxes')[box.type]?.(box);
}
