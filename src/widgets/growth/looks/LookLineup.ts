import type { Growth } from '#core/growth/Growth';
import type { Wearable } from '#core/growth/Look';
import { canRaise, player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type EngineEvent, Events, type List, type Scroller } from '#engine';
import { ArrowList } from '../../base/ArrowList.ts';
import { BaseUI } from '../../base/BaseUI.ts';
import { intoSight } from '../../base/intoSight.ts';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';
import { refreshCards } from '../../bodies/refreshCards.ts';
import { followGrowth } from '../followGrowth.ts';
import { type LookRecord, lookCard } from './lookCard.ts';

interface Line<Kept extends LookRecord> {
  look: Wearable;
  /** What the page raises: its grades stand on the cards, with a dot where it goes on. */
  growth: Growth;
  /** All that there is to choose from now, in their order. */
  listed: () => readonly Kept[];
  /** Runs with the one that is chosen, and whenever something about the looks has changed. */
  show: (chosen: Kept) => void;
  /** What a card shows otherwise. */
  card?: (record: Kept) => Partial<GalleryLook>;
  /** Whether the player can't choose one yet; it tells why. */
  refuses?: (record: Kept) => boolean;
  /** Those that are never shown by themselves, either. The nearest other one takes the place. */
  secret?: (record: Kept) => boolean;
}

/**
 * The looks of a row side by side, one of them chosen, with arrows while there are more:
 *
 *     <Part is="LookLineup" id="lineup" left={0} right={0} top={0} />
 *     this.lineup.follow({ look: pets, growth: pets.raise, listed: () => …, show: ({ subType }) => … });
 *
 * While the page is open nothing moves under the finger, whatever rises.
 */
export class LookLineup extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  private line: Line<LookRecord> | undefined;
  private records: readonly LookRecord[] = [];
  private chosen = 0;

  follow<Kept extends LookRecord>(line: Line<Kept>): void {
    this.line = line as unknown as Line<LookRecord>;
    followGrowth(this, line.growth, () => this.update());
    this.sort();
  }

  /** Shows another one, as its player's tap would. */
  select(subType: number): void {
    this.chosen = subType;
    this.sort();
  }

  override initView(): void {
    this.itemList.dataProvider = this.cells;
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList<GalleryLook>({ scroller, back, on, dot: ({ dot = false }) => dot });
    this.itemList.addEventListener(Events.CHANGING, (event: EngineEvent<number>) => {
      if (this.line?.refuses?.(this.records[event.data])) event.preventDefault();
    });
    this.itemList.addEventListener(Events.CHANGE, () => this.choose(this.itemList.selectedIndex));
    this.addEventListener(Events.ADDED_TO_STAGE, this.sort, this);
    this.listen(GEvent.GOODS_UPDATE, this.update);
  }

  override initData(): void {
    this.sort();
  }

  update(): void {
    const { line } = this;
    if (!line || !this.initFinish) return;
    const listed = line.listed();
    // Some show only once the player has them, or their goods. None leaves under the finger: it may just be on its way.
    if (listed.length > this.records.length) this.records = listed;
    const { look, growth } = line;
    refreshCards(
      this.cells,
      this.records.map((record) => ({
        ...lookCard(look, record),
        grade: growth.grade(player.stateOf(growth), record.subType) || '',
        dot: canRaise(growth, record.subType),
        ...line.card?.(record),
      })),
    );
    const place = this.nearest(this.records.findIndex(({ subType }) => subType === this.chosen));
    this.itemList.selectedIndex = place;
    this.choose(place);
  }

  /** Puts them in order when the page comes. */
  private sort(): void {
    this.records = [];
    this.update();
    if (this.initFinish) intoSight(this.itemScroller, this.itemList);
  }

  /** The place itself or the nearest one that can be shown, −1 where there is none. */
  private nearest(place: number): number {
    const wanted = Math.max(place, 0);
    const shown = this.records.flatMap((record, index) => (this.line?.secret?.(record) ? [] : index));
    return shown.toSorted((a, b) => Math.abs(a - wanted) - Math.abs(b - wanted))[0] ?? -1;
  }

  private choose(place: number): void {
    const record = this.records[place];
    if (!record) return;
    this.chosen = record.subType;
    this.line?.show(record);
  }
}
