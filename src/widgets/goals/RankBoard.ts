import type { GoodsInfo } from '#core/data/GoodsInfo';
import { askGeneralRank, askRank } from '#core/ranks/askRank';
import type { RankKey, RankListVO, RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Events, type Label, type List, type Scroller } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { figureOfPlayer } from '../figure/ownFigure.ts';
import { clearScene, setScene } from '../figure/SceneView.ts';
import { HeadRankRow } from './HeadRankRow.ts';
import type { RankPlace } from './RankRow.ts';

interface Board {
  /** Places that show even while nobody holds them. Without it only those that are taken. */
  places?: number;
  /** With heads and VIP grades in place of prizes. */
  heads?: true;
  /** What counts, with a word that says what it is: `asPower`, `asDamage`. */
  value: (score: number) => string;
  /** What a vacant place asks for. */
  need?: (place: number) => string;
  /** What a place brings. */
  goods?: (place: number) => readonly GoodsInfo[];
  /** A box that shows what a place brings, where the prizes find no room. */
  box?: (place: number) => void;
  /** Whether the place of somebody has one; all have unless told otherwise. */
  hasBox?: (player: RankVO) => boolean;
  /** Words for the own place and score, instead of the place and whom to overtake. */
  own?: (place: number, score: number) => string;
  /** Tells the own score beside the place. */
  ownScore?: true;
  /** What the next place asks for. Whoever has enough for it reads whom to overtake. */
  next?: (place: number, score: number) => string | undefined;
  /** Where a feature keeps rankings of its own: shows this one now, and whenever it arrives. */
  ask?: (view: RankBoard, type: RankKey, take: (standing: Standing) => void) => void;
  /** The ranking belongs to an event or a feature; `activity` tells several of a kind apart. */
  general?: boolean;
  activity?: number;
  /** How old it may be, in milliseconds; five minutes unless told otherwise. */
  age?: number;
}

/** A ranking, and the player's own place in it. */
export interface Standing {
  list: readonly RankVO[];
  place?: number;
  score?: number;
}

/**
 * A ranking, with the player's own place and what is missing for the next one under it. The first one stands in the
 * scene of the frame:
 *
 *     <Part is="RankBoard" id="board" fill />
 *     this.board.show(RankType.achievement_rank, { value: asPower, goods: (place) => prizeOf(place) });
 */
export class RankBoard extends BaseUI {
  declare rankScroller: Scroller;
  declare rankList: List;
  declare myRankLab: Label;
  declare aheadLab: Label;
  private board: Board = { value: String };
  private standing: Standing = { list: [] };
  private readonly rows = new ArrayCollection<RankPlace>();

  /** Asks for the ranking, and shows it whenever it comes. Once for each board. */
  show(type: RankKey, board: Board): void {
    this.completeSkin();
    this.board = board;
    if (board.heads) this.rankList.itemRenderer = HeadRankRow;
    // Whenever it comes back, it begins with the first place.
    this.addEventListener(Events.ADDED_TO_STAGE, () => {
      this.rankScroller.scrollV = 0;
    });
    if (board.ask) board.ask(this, type, (standing) => this.take(standing));
    else if (board.general) {
      const take = ({ rank, myrank, myscore }: { rank: RankVO[]; myrank?: number; myscore?: number }) =>
        this.take({ list: rank, place: myrank, score: myscore });
      askGeneralRank(this, type, (rank) => (rank ? take(rank) : this.update()), board);
    } else {
      const take = ({ list, order, score }: RankListVO) => this.take({ list, place: order, score });
      askRank(this, type, (rank) => (rank ? take(rank) : this.update()), board);
    }
  }

  /** Draws it again, where prizes or words have changed. */
  update(): void {
    const { places, value, need, goods, box, hasBox, own, ownScore, next: nextOf } = this.board;
    const { list: seats, place = 0, score = 0 } = this.standing;
    const shown = places
      ? Array.from({ length: places }, (_, index) => index + 1)
      : seats.map(({ rank }) => rank);
    // Some rankings name places that nobody holds, for what they bring.
    const list = seats.filter(({ name }) => name);
    this.rows.replaceAll(
      shown.map((each): RankPlace => {
        const player = list.find(({ rank }) => rank === each);
        const isBoxed = !player || !hasBox || hasBox(player);
        const open = box && isBoxed ? () => box(each) : undefined;
        const said = player ? { value: value(player.score) } : { need: need?.(each) };
        return { place: each, player, ...said, goods: goods?.(each), box: open };
      }),
    );
    if (shown.length) this.rankList.dataProvider ??= this.rows;
    const [first] = list;
    // Where two share a place, only the one in sight speaks.
    if (first && this.visible) {
      const { name, score: most } = first;
      setScene(this, { name, note: '', value: value(most), figure: figureOfPlayer(first) });
    } else clearScene(this);
    const ownPlace = Language.getString('rank0', place || '–');
    this.myRankLab.text = own?.(place, score) ?? (ownScore ? `${ownPlace} · ${value(score)}` : ownPlace);
    const next = own ? undefined : ahead(list, place);
    const lack = next ? next.score - score : 0;
    const toOvertake =
      next && lack > 0 ? Language.getString('rank_ahead', NumberUtil.goodsCount(lack), next.name) : '';
    this.aheadLab.text = nextOf?.(place, score) ?? toOvertake;
  }

  private take(standing: Standing): void {
    this.standing = standing;
    this.update();
    // Only now it is known whether there is anybody at all.
    this.rankList.dataProvider ??= this.rows;
  }
}

/** What counts against a boss, for `value`. */
export const asDamage = (damage: number): string =>
  Language.getString('demonsinvade3', NumberUtil.goodsCount(damage));

export const asPower = (power: number): string => Language.getString('acboss3', NumberUtil.goodsCount(power));

/** Whom to overtake next: the one before the own place, or the last one of the list. */
function ahead(list: readonly RankVO[], place: number): RankVO | undefined {
  return place ? list.filter(({ rank }) => rank < place).at(-1) : list.at(-1);
}
