/*
 * Counts down to the end of the siege and opens two popups, the ranking and the rewards for waves.
 * The end comes from the manager's timetable, and the panel itself listens to no game event.
 */
import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import type { Button, Label } from '#engine';
import { popupFrom } from '#widgets/base/popupFrom';
import { ArkPanel } from './ArkPanel.ts';
import { DemonsInvadeArkRankPopUi } from './DemonsInvadeArkRankPopUi.ts';
import { DemonsInvadePveSocrePopUi } from './DemonsInvadePveSocrePopUi.ts';
import { Phase } from './phases.ts';

/** How long the siege still lasts, and what it brings. */
export class DemonsInvadeMapRightView extends ArkPanel {
  declare inspireLab1: Label;
  declare timeLab: Label;
  declare rankBtn: Button;
  declare rewardBtn: Button;

  constructor() {
    super('DemonsInvadeMapRightView');
    this.right = 0;
    // Under the wave.
    this.top = 62;
  }

  override initView(): void {
    this.inspireLab1.text = Language.getString('teamcopy30');
  }

  override initEvent(): void {
    this.onTap(this.rankBtn, () => popupFrom(this, DemonsInvadeArkRankPopUi));
    this.onTap(this.rewardBtn, () => popupFrom(this, DemonsInvadePveSocrePopUi));
  }

  override initData(): void {
    // The end is read once, when the panel gets its data. A siege moved after that shows only when
    // `initData` runs again.
    const [, end] = App.demonsInvade.getTypeTime(Phase.SIEGE);
    countdown(this, end, (left) => {
      this.timeLab.text = DateUtil.format1(left);
    });
  }
}
