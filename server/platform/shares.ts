import { Deed, deed } from '../core/deed.ts';
import type { Player } from '../Player.ts';
import { pace } from '../pace.ts';
import { whole } from '../values.ts';

/** What a player has shared: for plain shares neither is there. */
export interface Share {
  /** As the feature that asked for it numbers them. */
  type?: number;
  parm?: unknown;
}

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Hears of each share that a player has sent out. */
    shared?: (player: Player, share: Share) => void;
    /** Hears of somebody new who came by the link that a player had shared. */
    invited?: (host: Player, guest: Player) => void;
  }
}

const mayShare = pace<Player>(12, 60_000);

/** Counts a share. Whoever has followed the card of somebody else has shared nothing. */
export function countShare(player: Player, type: unknown, uid: unknown, parm: unknown): void {
  if (whole(uid) !== player.id || !mayShare(player, player.game.clock.now())) return;
  for (const shared of player.game.contributions('shared'))
    shared(player, { type: whole(type) || undefined, parm });
  deed(player, Deed.SHARE);
}
