/*
 * Shows the best players of a ladder season, the first apart from the rest. Opening it asks the
 * server for them and at once draws what App.arena.top already holds; TOP_KNOWN draws it again.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { CrossOp, TOP_KNOWN, type TopPlayer } from '../protocol.ts';

/** Who has won the last season of the ladder, in full dress, and the next ones. */
export class CrossArenaTopFrame extends BaseUI {
  declare firstPlace: FirstPlace;
  declare topList: List;
  private readonly others = new ArrayCollection<TopPlayer>();

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.topList.dataProvider = this.others;
  }

  override initEvent(): void {
    this.listen(TOP_KNOWN, this.update);
  }

  override initData(): void {
    ArenaMsgProxy.crossArenaRequest(CrossOp.TOP);
    this.update();
  }

  private update(): void {
    // With no players yet, first is undefined, so player and value are too, and the list is
    // emptied. Of ten players, one goes to firstPlace and nine to the list.
    const [first, ...others] = App.arena.top;
    this.firstPlace.show({
      player: first && { ...first, score: first.cap },
      value: first && Language.getString('public018', NumberUtil.goodsCount(first.cap)),
      note: Language.getString('ladder_champion'),
    });
    this.others.replaceAll(others);
  }
}
