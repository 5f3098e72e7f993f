/*
 * Renders one question of the survey and hands the typed answer to TalkPlanningPopuiView, which
 * reads it on submit.
 */
import type { Label, TextInput } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { HtmlUtil } from '#widgets/base/HtmlUtil';

/** A question, and room for the answer. */
export class TalkPlanningItem extends BaseItemRenderer<string | undefined> {
  declare questionLab: Label;
  declare answerInput: TextInput;

  /**
   * Spaces alone become '', which the popup counts as a missing answer.
   */
  get answer(): string {
    return this.answerInput.text.trim();
  }

  override dataChanged(): void {
    if (this.initFinish) HtmlUtil.html2flow(this.questionLab, this.data ?? '');
  }
}
