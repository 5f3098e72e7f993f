/*
 * Offers the two rankings as pages of one popup and keeps a countdown to the end of the climb
 * beneath them. The time is worked out afresh from the tower's info on each heartbeat and on each
 * change of that info, so no counter is kept here.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PagesPopup, type PopupPage } from '#widgets/base/PagesPopup';
import { AllianceRankView } from './AllianceRankView.ts';
import { PersonalRankView } from './PersonalRankView.ts';

/** Who has climbed best in this tower, players and leagues. */
export class WushenRankingFrame extends PagesPopup {
  declare timeTxt: Label;
  protected override readonly pages: PopupPage[] = [
    { button: 'personalBtn', label: 'funny13', view: PersonalRankView },
    { button: 'allianceBtn', label: 'funny14', view: AllianceRankView },
  ];

  override initEvent(): void {
    super.initEvent();
    this.listen([KsEvent.HEARTBEAT, GEvent.WUSHEN_TOWER_INFO], this.updateTime);
  }

  override initData(): void {
    super.initData();
    this.updateTime();
  }

  private updateTime(): void {
    // `et` is compared with the server's clock in seconds; a missing one counts as 0, which shows
    // the climb as over.
    const left = (App.wulinLeague.wuShenTowerInfo.et ?? 0) - App.clock.serverSecond;
    const isOn = left > 0;
    this.timeTxt.text = isOn
      ? Language.getString('public050', DateUtil.formatDateBySec4(left))
      : Language.getString('public035');
    this.timeTxt.textColor = isOn ? Color.B : Color.C;
  }
}
