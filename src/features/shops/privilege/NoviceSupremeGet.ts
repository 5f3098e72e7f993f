/*
 * Guides the player to the first card's buy button. `next` has an open realm closed first and then
 * reveals the top bar; STEP_1 receives the card in front and points at its button.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { Lesson, type Steps } from '#guide/Lesson';

const { STEP_1, STEP_2, TYPE_SUPREME, TYPE_TOPTOOL_BAR } = GuideConst;
const FRAME_CLOSES = 50;

/** Leads from the realm to the silver card. It points at a purchase, so it never taps for the player. */
export class NoviceSupremeGet extends Lesson {
  protected override report = TYPE_SUPREME;
  protected override steps: Steps = {
    [STEP_1]: (index: number, card?: { buyBtn?: DisplayObject }) => {
      // Any card but the first ends the lesson, so the arrow can't point at another purchase.
      if (index !== 0) this.dispose();
      else this.point(card?.buyBtn, { masked: true, text: 'guid39', wait: 0, tap: 'end', missing: 'end' });
    },
    [STEP_2]: 'end',
  };

  override next(): void {
    const realm = App.ui.getUIById(UIConst.TURNPALL) as { closeBtn?: DisplayObject } | undefined;
    const closed = () => {
      // The arrow goes before the wait, so it doesn't outlast the button it pointed at.
      NoviceArrowManager.instance.dispose();
      this.later(FRAME_CLOSES, () => this.showBar());
    };
    if (realm?.closeBtn) this.point(realm.closeBtn, { masked: true, direction: '', tap: closed });
    else this.showBar();
  }

  /** The bar has the way to the cards. */
  private showBar(): void {
    this.revealTopBar(() => {});
  }

  override execute(type: string, step?: unknown, ...targets: unknown[]): boolean | null {
    // This type without a step ends the lesson, yet the base class still handles the call and
    // gives the answer.
    if (type === TYPE_TOPTOOL_BAR && !step) this.dispose();
    return super.execute(type, step, ...targets);
  }
}
