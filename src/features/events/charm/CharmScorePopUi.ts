/*
 * Lists the score rewards of the activity record it was opened with, and says above them how much
 * the next one still lacks.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { CharmScoreItem } from './CharmScoreItem.ts';

/** What roses given and received bring along the way. */
export class CharmScorePopUi extends PopUI {
  declare descLab: Label;
  declare scoreList: List;
  private record: FunnyVo | null = null;
  private readonly bags = new ArrayCollection<FunnyBagData>();

  protected override draw(record?: unknown): void {
    this.record = (record as FunnyVo | undefined) ?? null;
    // The collection stays the same and just its content changes, as the list is bound to it once
    // in initView.
    this.bags.replaceAll(this.record?.bagList ?? []);
    this.showLack();
  }

  override initView(): void {
    this.scoreList.itemRenderer = CharmScoreItem;
    this.scoreList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.listen(GEvent.FUNNY_USER_UPDATE, this.showLack);
  }

  private showLack(): void {
    // Takes the first unmet bag in list order. One that needs 1,000 with 400 reached lacks 600;
    // with no unmet bag the label is emptied.
    const next = this.record?.bagList.find(({ status }) => status === BagStatus.UNMET);
    const lack = next ? (next.conditionList[0]?.value ?? 0) - next.haveFinish : 0;
    this.descLab.text = lack > 0 ? Language.getString('charm13', lack) : '';
  }
}
