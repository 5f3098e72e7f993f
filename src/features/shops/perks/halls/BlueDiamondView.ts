/*
 * Shows four doors for blue diamonds: three lead to gift tabs by way of
 * SwitchHelps.openBlueDiamond, the fourth to the platform's site. One table ties each gift button
 * to its tab and its red point rule, so taps and dots are wired from the same rows. The player's
 * grade goes into the scene's note on opening and again with each BLUE_DIAMOND_INFO.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { ROW_EVENTS } from './rules.ts';
import { DiamondTab } from './tabs.ts';

/** All that a blue diamond brings, a door each. */
export class BlueDiamondView extends BaseUI {
  declare newGiftBtn: Button;
  declare dayGiftBtn: Button;
  declare gradeGiftBtn: Button;
  declare moreGiftBtn: Button;

  override initEvent(): void {
    const doors = [
      [this.newGiftBtn, DiamondTab.NEW, () => RedPointUtils.checkBlueNewbie()],
      [this.dayGiftBtn, DiamondTab.DAY, () => RedPointUtils.checkBlueDay()],
      [this.gradeGiftBtn, DiamondTab.GRADE, () => RedPointUtils.checkBlueGrade()],
    ] as const;
    for (const [button, tab] of doors)
      button.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openBlueDiamond(tab));
    dots(this, ...doors.map(([on, , rule]) => ({ on, rule, events: ROW_EVENTS })));
    this.moreGiftBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openBlueDiamondSite());
    this.listen(GEvent.BLUE_DIAMOND_INFO, this.showGrade);
  }

  override initData(): void {
    showPart(this.moreGiftBtn, !!OpenUrlConst.BLUE_DIAMOND_URL);
    this.showGrade();
  }

  private showGrade(): void {
    const { bluegrade } = App.tavrelSDK.qqhallSDK.blueInfo;
    // A grade of 0 or undefined counts as no blue diamond, so 0 is never put into the grade text.
    const note = bluegrade
      ? Language.getString('gamehall_diamond_grade', bluegrade)
      : Language.getString('gamehall_diamond_none');
    setScene(this, { note });
  }
}
