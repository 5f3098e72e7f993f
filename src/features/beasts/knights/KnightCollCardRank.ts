/*
 * Lists who stands where with one card, and where the player stands himself. The opener calls
 * setRankList, which notes the card, asks the server if needed and draws at once whatever
 * App.knight already holds. When the answer arrives, an event for the same card runs initData
 * again. The rows share one collection that is refilled in place.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { RankPlace } from '#widgets/goals/RankRow';
import { KnightMsgProxy } from './KnightMsgProxy.ts';

/** Seconds after which a ranking is asked for again. */
const FRESH = 120;
/** What somebody reads who has the card, but stands below all those who are listed. */
const BELOW = '200+';

/** Who has made most of a card of a collection. */
export class KnightCollCardRank extends PopUI {
  declare titleLab: Label;
  declare myRankTxt: Label;
  declare myCardCapTxt: Label;
  declare rankList: List;
  private readonly rankData = new ArrayCollection<RankPlace>([]);
  private mastype = 0;
  private subtype = 0;

  override initView(): void {
    this.rankList.dataProvider = this.rankData;
  }

  override initEvent(): void {
    this.listen(GEvent.KNIGHT_COLL_CARD_RANK, (card: number) => {
      // An answer for another card is passed over, so it can't redraw the one on show.
      if (card === this.subtype) this.initData();
    });
  }

  /** Shows a card, and asks for its ranking where that isn't known, or old. */
  setRankList(masType: number, subType: number): void {
    if (!templateOf({ master: masType }, subType)) return;
    // Noted before the request goes out, because the listener compares the answer with subtype.
    Object.assign(this, { mastype: masType, subtype: subType });
    const now = App.clock.serverSecond;
    const { isRank } = App.chat;
    const isKnown = !!App.knight.collKnightRankList[masType]?.[subType];
    // Asked at second 1000, a known ranking is kept at 1120 and asked for again from 1121 on. The
    // time is one for all cards, and a ranking that isn't known is requested whatever the time
    // says.
    if (!isKnown || (isRank && now - isRank > FRESH)) {
      KnightMsgProxy.sendCollKnightRank(subType, masType);
      App.chat.isRank = now;
    }
    this.initData();
  }

  override initData(): void {
    const { mastype, subtype } = this;
    if (!this.initFinish || !subtype) return;
    this.titleLab.text = Language.getString(
      'knight028',
      templateOf({ master: mastype }, subtype)?.name ?? '',
    );
    const rank = App.knight.collKnightRankList[mastype]?.[subtype];
    // The title already names the card while the ranking is still on its way.
    if (!rank) return;
    const { order = -1, score = 0, list } = rank;
    // A score without a place means being below the list; no score at all gets a text of its own.
    const below = score > 0 ? BELOW : Language.getString('knight031');
    this.myRankTxt.text = Language.getString('knight029', order >= 0 ? order : below);
    this.myCardCapTxt.text = Language.getString('knight030', toChars(score));
    // The 0 keeps an empty list at no places, where Math.max alone would give minus infinity.
    const places = Math.max(0, ...list.map((player) => player.rank));
    this.rankData.replaceAll(
      Array.from({ length: places }, (_, index) => {
        // Ranks may have gaps: with 1, 2 and 4 taken, four rows appear and the third has no
        // player.
        const player = list.find((one) => one.rank === index + 1);
        return { place: index + 1, player, value: player && toChars(player.score) };
      }),
    );
  }
}
