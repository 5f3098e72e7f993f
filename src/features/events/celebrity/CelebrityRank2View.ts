/*
 * Shows one page of the places behind the podium. The owner sets `page`, and `update` cuts that
 * stretch out of the ranking that is already stored; this view doesn't ask the server for it.
 * Setting a page, finishing the set-up and a new ranking all lead to `update`, so their order
 * doesn't matter.
 */
import { App } from '#core/App';
import { generalRankOf } from '#core/ranks/askRank';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, Events, type ItemEvent, type List, registerPart } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { CelebrityBoxFrame } from './CelebrityBoxFrame.ts';
import './CelebrityRankItem.ts';
import { type FamePlace, FIRST, ON_A_PAGE, placesFrom } from './ranking.ts';

/** A page of the ranking, behind its first three. A tap on a place shows what it brings. */
export class CelebrityRank2View extends BaseUI {
  declare placeList: List;
  private readonly places = new ArrayCollection<FamePlace>();
  /**
   * 0 until the owner has set a page, and until then `update` does nothing.
   */
  private shown = 0;

  /** Counted from 1. */
  set page(page: number) {
    this.shown = page || 1;
    this.update();
  }

  override initView(): void {
    this.placeList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.placeList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      App.ui.popup(UIConst.CELEBRITY, CelebrityBoxFrame, (item as FamePlace).place);
    });
    this.listen(GEvent.GENERAL_RANK_UPDATE, this.update);
  }

  override initData(): void {
    this.update();
  }

  /** While there is no ranking the page keeps what it shows. */
  private update(): void {
    const { id = 0 } = App.funny.celebrityVo ?? {};
    const ranking = generalRankOf(RankType.CELEBRITY_RANK, id);
    if (!this.initFinish || !this.shown || !ranking) return;
    // Page 1 starts right behind the podium, at `FIRST` + 1, and each further page starts
    // `ON_A_PAGE` places later.
    this.places.replaceAll(placesFrom(FIRST + 1 + (this.shown - 1) * ON_A_PAGE, ON_A_PAGE, ranking.rank));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CelebrityRank2View: CelebrityRank2View;
  }
}

registerPart('CelebrityRank2View', CelebrityRank2View);
