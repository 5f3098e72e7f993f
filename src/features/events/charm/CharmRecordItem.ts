/*
 * Draws one line of the charm records: the sentence for its kind of list, the time, and a button
 * that gives roses to whoever the record names.
 */
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { giveRoses, mayGive } from './giveRoses.ts';
import type { RoseRecord } from './records.ts';

/** What a record says, by the list that it belongs to. */
const WORDS = {
  // A record without num counts as 0 here, while the wish below takes no number at all.
  getList: ({ name, num = 0 }: RoseRecord) => Language.getString('charm_got', name, num),
  sendList: ({ name, num = 0 }: RoseRecord) => Language.getString('charm_gave', name, num),
  referrerArr: ({ name }: RoseRecord) => Language.getString('charm_asks', name),
};

export interface RecordLine {
  kind: keyof typeof WORDS;
  record: RoseRecord;
}

/** Who, how many and when. Roses can be returned at once. */
export class CharmRecordItem extends BaseItemRenderer<RecordLine | undefined> {
  declare wordsLab: Label;
  declare timeLab: Label;
  declare roseBtn: Button;

  override initEvent(): void {
    // The tap reads data when it happens, so a renderer that has since been handed another record
    // acts on the new one, and an empty one does nothing.
    this.roseBtn.addEventListener(
      Events.TOUCH_TAP,
      () => this.data && giveRoses(this.data.record, RankType.ROSE_CHARM_ROUGE_RANK),
    );
  }

  protected override draw({ kind, record }: RecordLine): void {
    this.wordsLab.text = WORDS[kind](record);
    this.timeLab.text = DateUtil.getTimeDesc(record.time).trim();
    showPart(this.roseBtn, mayGive(record));
  }
}
