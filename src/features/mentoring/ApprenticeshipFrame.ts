/*
 * Updates the tabs when the mentorship changes, and opens the wall or the tea house when another
 * part of the game dispatches the matching skip event.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { TabFrame } from '#widgets/base/TabFrame';

/** Where mentors and pupils meet. */
export class ApprenticeshipFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.APPRENTICE_SHIP_INFO, this.updateTabs);
    this.listen(GEvent.APPRENTICE_SHIP_SKIP, () => App.ui.open('ApprenticeShipWallView'));
    this.listen(GEvent.APPRENTICE_SHIP_TEA_SKIP, () => App.ui.open('ApprenticeShipTeacherView'));
  }
}
