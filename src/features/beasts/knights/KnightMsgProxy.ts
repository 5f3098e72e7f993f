/*
 * Keeps `App.knight` in step with the server and offers the requests by which the player acts on
 * knights, masks and shadows. A state update goes field by field into the record, and the `event`
 * table names what is announced for a field. Rankings take another path: their answers arrive on a
 * message of their own and are stored by master and card before the event goes out.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { CardRank, KnightManager } from './KnightManager.ts';

const { KnightMsgProxy: In } = Incoming;
const { KnightMsgProxy: Ask } = Outgoing;

/** A table comes with the entries that have changed. */
const merged = { merge: true } as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.knightCollCardRank]: CardRank & { masType: number; subType: number };
    [In.knightInfoUpdate]: Partial<KnightManager>;
  }
}

export class KnightMsgProxy extends stateMessages<{ [In.knightInfoUpdate]: KnightManager }>({
  [In.knightInfoUpdate]: {
    // Wrapped in a function, so `App.knight` is read when the record is needed and not while this
    // module loads.
    record: () => App.knight,
    fields: {
      knightInfos: merged,
      knightUpInfos: merged,
      knightTypeInfos: merged,
      bondsInfos: merged,
      collKnightInfo: merged,
      singleStar: merged,
      singleCap: merged,
      diffInfo: merged,
      diffStar: merged,
      diffCap: merged,
      ancestors: {},
    },
    event: {
      knightInfos: GEvent.KNIGHT_INFO_UPDATE,
      knightUpInfos: GEvent.KNIGHT_UPINFO_UPDATE,
      knightTypeInfos: GEvent.KNIGHTTYPE_UPDATE,
      collKnightInfo: GEvent.COLL_KNIGHT_INFO_UPDATE,
      singleCap: GEvent.COLL_KNIGHT_INFO_UPDATE,
      singleStar: GEvent.KNIGHT_STAR_UPDATE,
      diffInfo: GEvent.DIFF_UPG,
      diffCap: GEvent.DIFF_UPG,
      diffStar: GEvent.DIFF_STAR,
      ancestors: GEvent.ANCESTOR_INFO,
    },
  },
}) {
  static readonly sendKnightUpgrade = request<[knight: number]>(Ask.sendKnightUpgrade);
  static readonly sendCollKnightUpgrade = request<[mask: number]>(Ask.sendCollKnightUpgrade);
  static readonly sendDiffGodUpg = request<[shadow: number]>(Ask.sendDiffGodUpg);
  static readonly sendCollKnightRank = request<[card: number, master: number]>(Ask.sendCollKnightRank);
  /** With 2 a group is swept. */
  static readonly sendAncestorInfo = request<[op: number, what: number]>(Ask.sendAncestorInfo);
  /** See `KnightOp`. */
  static readonly sendKnightOp = request<[op: number, what: number]>(Ask.sendKnightOp);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(
      In.knightCollCardRank,
      ({ masType, subType, ...rank }: CardRank & { masType: number; subType: number }) => {
        const ranks = App.knight.collKnightRankList;
        // The inner spread keeps the answers for other cards of the same master. For the first
        // answer it spreads undefined, which adds nothing. A second answer for the same card
        // replaces the first.
        ranks[masType] = { ...ranks[masType], [subType]: rank };
        // Comes after the store, so listeners can read the new ranking. It carries the card
        // without its master: mask 2 and shadow 2 announce the same number.
        DispatcherManager.dispatch(GEvent.KNIGHT_COLL_CARD_RANK, subType);
      },
    );
  }
}
