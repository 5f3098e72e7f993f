/*
 * Shows the mounts on the shared look page and keeps the mount lesson informed of where the player
 * stands. Each refresh either hands the lesson the activation button, while nothing is ridden, or
 * waits briefly and hands it the cell of the ridden mount, which happens once per view. The pill
 * button, the pill popup and the page's removal report their own steps under the same lesson type.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { LookPage } from '#widgets/growth/looks/LookPage';
import { guide } from '../skills/guide.ts';
import { mounts } from './mounts.ts';

const { STEP_0, STEP_1, STEP_2, STEP_3, STEP_4, STEP_5, TYPE_ROLE_MOUNT_ACTIVATE: LESSON } = GuideConst;
const ROWS_READY = 50;

/** What there is to ride. */
export class MountView extends LookPage {
  protected override readonly look = mounts;
  protected override readonly owner = UIConst.TALISMAN;
  /** The lesson has seen the mount that the player rides. */
  private isShown = false;

  override initData(): void {
    guide.execute(LESSON, STEP_1, this.pillBtn);
    super.initData();
  }

  protected override updateView(): void {
    super.updateView();
    if (this.isShown) return;
    // Several refreshes may each start a wait, so showRidden tests isShown again.
    if (mounts.worn()) later(this, ROWS_READY, () => this.showRidden());
    else guide.execute(LESSON, STEP_0, this.activationBtn);
  }

  /** Some have a word on what they ask for, and one on how they grow. */
  protected override noteOn(template: UpgradeTemp, isOwned: boolean): string {
    // A p6 of "A|B" gives need A and growth B; with no p6 need is empty and the note falls back to
    // desc.
    const [need, growth] = String(template.p6 ?? '').split('|');
    if (isOwned && growth) return Language.getString('martialart102', growth);
    return super.noteOn({ ...template, desc: need || template.desc }, isOwned);
  }

  protected override openPills() {
    const popup = super.openPills();
    // STEP_5 goes ahead of STEP_4 because it merely stores the close button, which the lesson
    // needs once the use button is tapped.
    guide.execute(LESSON, STEP_5, popup?.closeBtn);
    guide.execute(LESSON, STEP_4, popup?.useBtn);
    return popup;
  }

  override removeEvent(): void {
    super.removeEvent();
    guide.execute(LESSON, STEP_3);
  }

  private showRidden(): void {
    const place = this.placeOf(mounts.worn());
    const cell = this.itemList.getRendererAt(place);
    if (this.isShown || !cell || !guide.execute(LESSON)) return;
    this.isShown = true;
    guide.execute(LESSON, STEP_2, cell);
  }
}
