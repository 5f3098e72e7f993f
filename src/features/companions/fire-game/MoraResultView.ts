/*
 * Shows for a moment of motion whether the last guess was won, reading the result that the
 * server's answer left in App.imm.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { motion } from '#engine/motion/motion';
import { BaseUI } from '#widgets/base/BaseUI';

const GROWS = 200;

/** How a guess has ended. */
export class MoraResultView extends BaseUI {
  declare resultLab: Label;
  private text = '';

  show(): void {
    // Any result but 1 reads as lost, so call this only once an answer has come.
    const hasWon = App.imm.fireMoraInfo.result === 1;
    this.text = Language.getString(hasWon ? 'mora_won' : 'mora_lost');
    this.initData();
    motion.come(this, { scale: 0.5, alpha: 0.5 }, { ms: GROWS });
  }

  /**
   * The label exists only after initFinish; until then the text waits in its field.
   */
  override initData(): void {
    if (this.initFinish) this.resultLab.text = this.text;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MoraResultView: MoraResultView;
  }
}

registerPart('MoraResultView', MoraResultView);
