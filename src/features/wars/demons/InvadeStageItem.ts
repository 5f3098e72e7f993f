/*
 * Draws one part of the week as a tile with sign, name and time, highlighted while it is on.
 */
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A part of the week. */
export interface Stage {
  index: number;
  times: [start: number, end: number];
  isOn: boolean;
}

/**
 * Both lists are read by Stage.index, so their order must stay the same and match the stages
 * handed in.
 */
const SIGNS = ['daemon-skull', 'vote', 'crossed-swords', 'prayer'];
const NAMES = ['ark_siege', 'ark_supports', 'ark_war', 'ark_worship'] as const;

export class InvadeStageItem extends BaseItemRenderer<Stage | undefined> {
  declare signImg: Image;
  declare nameLab: Label;
  declare timeLab: Label;

  protected override draw({ index, times, isOn }: Stage): void {
    this.skinState = isOn ? 'selected' : '';
    this.signImg.source = `icons/sign/${SIGNS[index]}.png`;
    this.nameLab.text = Language.getString(NAMES[index]);
    const [start] = times;
    // weekdayAt has to give 1 to 7, the numbers for which texts exist.
    const day = Language.getString(`ark_day_${DateUtil.weekdayAt(start)}`);
    this.timeLab.text =
      index < 3 ? `${day} ${DateUtil.formatDateBySec7(start)}` : Language.getString('ark_weekend');
  }
}
