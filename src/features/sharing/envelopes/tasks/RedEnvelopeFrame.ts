/*
 * Shows the task envelopes in a centred window, which is tied to their activity so that it closes
 * when that is over.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { GObj } from '#core/GObj';
import type { Container } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { redEnvelopes } from './activity.ts';
import { RedEnvelopeTaskView } from './RedEnvelopeTaskView.ts';

/** Red envelopes for tasks. */
export class RedEnvelopeFrame extends BaseUI {
  declare viewGroup: Container;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    const view = this.viewGroup.addChild(GObj.create(RedEnvelopeTaskView));
    // With all four distances at 0 the view fills the group and follows its size.
    Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  override initEvent(): void {
    closeWhenOver(this, redEnvelopes);
  }
}
