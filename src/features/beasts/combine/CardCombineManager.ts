import { heldCount } from '#core/goods/held';
import { instanceOf } from '#core/services';
import { canCombine, cardsOfKind, KINDS, Kind, qualityOf } from './rules.ts';

/** One card that the player holds. */
export interface CardEntry {
  tid: number;
  masType: number;
  qua: number;
  /** Taken by the automatic combination. */
  isSelected: boolean;
}

type ByQuality = Record<number, CardEntry[]>;

/** The choice that stands for all qualities. */
export const ALL_QUALITIES = 99;

/** What the player has laid down to combine. */
export class CardCombineManager {
  static get instance(): CardCombineManager {
    return instanceOf(CardCombineManager);
  }

  curSelectItem: CardEntry[] = [];
  curQua: number | null = null;
  curLeftItemVo: CardEntry | null = null;
  curRightItemVo: CardEntry | null = null;
  /** The lists as they were last asked for. */
  faqiDict: ByQuality = {};
  xianfaDict: ByQuality = {};
  shenmoVec: CardEntry[] = [];

  /** The cards that help, by their quality. A pair after the other of the given quality is selected. */
  getFaQiDict(quality?: number): ByQuality {
    this.faqiDict = this.byQuality(Kind.SUPPORT, quality);
    return this.faqiDict;
  }

  /** The same for heroes. */
  getXianKaDict(quality?: number): ByQuality {
    this.xianfaDict = this.byQuality(Kind.HERO, quality);
    return this.xianfaDict;
  }

  /** Demons can be combined whatever their quality: all pairs are selected, or none. */
  getShenMoDict(select?: number): CardEntry[] {
    const entries = this.withoutLaid(entriesOf(Kind.DEMON));
    this.shenmoVec = select === ALL_QUALITIES ? selectPairs(entries) : entries;
    return this.shenmoVec;
  }

  clearData(): void {
    this.curSelectItem = [];
    this.curQua = this.curLeftItemVo = this.curRightItemVo = null;
  }

  private byQuality(kind: number, quality?: number): ByQuality {
    const lists: ByQuality = {};
    for (const tid of cardsOfKind(kind)) if (heldCount(tid)) lists[qualityOf(tid)] ??= [];
    for (const entry of entriesOf(kind)) lists[entry.qua].push(entry);
    for (const [qua, entries] of Object.entries(lists)) {
      const free = this.withoutLaid(entries);
      lists[Number(qua)] = Number(qua) === quality ? selectPairs(free) : free;
    }
    return lists;
  }

  /** The cards that lie in the slots are taken out, one of each. */
  private withoutLaid(entries: CardEntry[]): CardEntry[] {
    const free = [...entries];
    for (const laid of [this.curLeftItemVo, this.curRightItemVo]) {
      const place = laid ? free.findIndex(({ tid }) => tid === laid.tid) : -1;
      if (place >= 0) free.splice(place, 1);
    }
    return free;
  }
}

/** One for each card that is held. */
function entriesOf(kind: number): CardEntry[] {
  const { masType } = KINDS[kind];
  return cardsOfKind(kind)
    .filter(canCombine)
    .flatMap((tid) =>
      Array.from({ length: heldCount(tid) }, () => ({
        tid,
        masType,
        qua: qualityOf(tid),
        isSelected: false,
      })),
    );
}

/** An odd last one stays. */
function selectPairs(entries: readonly CardEntry[]): CardEntry[] {
  const even = entries.length - (entries.length % 2);
  return entries.map((entry, index) => ({ ...entry, isSelected: index < even }));
}
