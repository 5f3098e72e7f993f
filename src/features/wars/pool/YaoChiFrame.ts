/*
 * Shows the pool with its peaches, the watering button and a countdown. News of the pool redraws
 * everything through updateView, while the heartbeat runs updateTime alone, which settles what
 * depends on the clock. Both read App.wulinLeague afresh and keep no copy.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { RIPE } from '../league/rules.ts';
import { poolNotice } from './notice.ts';
import type { PeachView } from './PeachView.ts';
import { YaoChiPopFrame } from './YaoChiPopFrame.ts';

/** The peach pool: what the league's master waters by day hangs there for everybody in the evening. */
export class YaoChiFrame extends BaseUI {
  declare descLab: Label;
  declare waterBtn: Button;
  declare noticeLab: Label;
  declare okLab: Label;
  declare timeLab: Label;
  private peaches: PeachView[] = [];

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.descLab.text = Language.getString('yaochi15');
    const parts = this as unknown as Record<string, PeachView | undefined>;
    // Collects peachView1, peachView2 and so on until a number is missing, so a gap in the skin
    // would end the row early. After the first push the length is 1, and the next name asked for
    // is peachView2. The place in the list, from 0, is the index each peach gets.
    for (let peach = parts.peachView1; peach; peach = parts[`peachView${this.peaches.length + 1}`])
      this.peaches.push(peach);
  }

  override initEvent(): void {
    this.onTap(this.waterBtn, this.__waterHandler);
    this.listen(GEvent.YAOCHI_PEACH_INFO, this.updateView);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { isMaster, masterInfo, yaochiInfo } = App.wulinLeague;
    this.waterBtn.label = isMaster
      ? Language.getString('yaochi02')
      : Language.getString('league_ask', masterInfo.name ?? '');
    // The dot calls the master alone, and just while nothing has been watered.
    showDot(this.waterBtn, isMaster && yaochiInfo.wc <= 0);
    for (const [index, peach] of this.peaches.entries()) peach.updateData(index);
    this.noticeLab.text = poolNotice();
    this.updateTime();
  }

  private updateTime(): void {
    const now = DateUtil.getAmTime();
    const isRipe = now >= RIPE;
    const { masterInfo, yaochiInfo } = App.wulinLeague;
    // The button needs three things: it is before RIPE, the pool is dry, and there is a master to
    // water it or be asked.
    showPart(this.waterBtn, !isRipe && yaochiInfo.wc <= 0 && !!masterInfo.uid);
    this.okLab.text = isRipe ? Language.getString('yaochi11') : '';
    // Counts down to RIPE first and then to the end of the day: 60 seconds before RIPE it shows
    // 60, and at RIPE the whole rest of the day.
    this.timeLab.text = isRipe
      ? Language.getString('exchange12', DateUtil.formatDateBySec4(DAY_SECONDS - now))
      : Language.getString('yaochi12', DateUtil.formatDateBySec4(RIPE - now));
  }

  /** Others can only ask the master for it. */
  private __waterHandler(): void {
    const { isMaster, masterInfo } = App.wulinLeague;
    // Without a uid there is nobody to talk to, and the tap does nothing.
    const { uid } = masterInfo;
    if (isMaster) App.ui.popup(null, YaoChiPopFrame);
    else if (uid) App.friendSys.talkTo({ ...masterInfo, uid });
  }
}
