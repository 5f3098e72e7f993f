/*
 * Lists the bosses that the player can help to beat, with his attempts, the times and the latest
 * line of the log. `initData` asks for the list and the log and draws what is already known; their
 * events redraw it when the answers come. The list comes from `App.ac.helped`, which leaves out
 * the fallen and the expired, and is sorted here. Attempts are shown and bought through
 * `camp.tries`.
 */
import { CalledBossPage } from '#activities/called/CalledBossPage';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { buyTry, triesText } from '#widgets/fights/Tries';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { ActiveCampRecordPopui } from './ActiveCampRecordPopui.ts';
import { camp } from './challenges.ts';
import { CAMP_FRAME } from './rules.ts';

/** Those with the least life first: they fall with the next blow. */
const nearestEnd = (one: ActiveCampBossTvo, other: ActiveCampBossTvo) =>
  one.life - other.life || one.time - other.time;

/** Bosses of others who have called for help. */
export class ActiveHelpView extends CalledBossPage {
  declare timeLab: Label;
  declare chCount: Label;
  declare recoveryLab: Label;
  declare recordLab: Label;
  declare recordGroup: DisplayObject;
  declare helpBtn: Button;
  declare addCountBtn: Button;
  declare recordBtn: Button;
  declare bossList: List;
  declare emptyBoss: DisplayObject;
  protected readonly calling = camp;
  private readonly datas = new ArrayCollection<ActiveCampBossTvo>();

  override initView(): void {
    this.bossList.dataProvider = this.datas;
  }

  override initEvent(): void {
    super.initEvent();
    this.onTap(this.helpBtn, () =>
      App.ui.popup(
        CAMP_FRAME,
        CelebrityPopup,
        Language.getString('camp_title'),
        Language.getString('camp_rules'),
      ),
    );
    this.onTap(this.addCountBtn, () => buyTry(this, camp.tries));
    this.onTap(this.recordBtn, () => {
      ActiveCampMsgProxy.getRecord();
      App.ui.popup(CAMP_FRAME, ActiveCampRecordPopui);
    });
    this.listen(GEvent.AC_BOSS_HELPLIST, () => this.updateView(true));
    // New counts change the attempts and the times, but not the list, so the rows are left in
    // peace.
    this.listen(GEvent.AC_COUNT_UPDATE, () => {
      this.updateCount();
      this.updateTimes();
    });
    this.listen(GEvent.AC_RECORD, this.updateRecord);
  }

  override initData(): void {
    ActiveCampMsgProxy.getHelpList();
    ActiveCampMsgProxy.getRecord();
    this.updateView(true);
  }

  /** The fallen and those who have left never stand there, whatever the server said. */
  updateView(replace: boolean): void {
    // `helped` filters into a new array, so sorting in place doesn't disturb `App.ac.helpList`.
    // Lives of 40, 10 and 10 with times 300, 200 and 100 come out as 10 at 100, 10 at 200, then
    // 40.
    const bosses = App.ac.helped.sort(nearestEnd);
    if (replace) this.datas.replaceAll(bosses);
    else this.datas.refresh();
    // Judged by the filtered list: if the server sent nothing but fallen bosses, the empty picture
    // still appears.
    showPart(this.emptyBoss, !bosses.length);
    this.updateCount();
    this.updateRecord();
    this.updateTopView();
    this.updateTimes();
  }

  protected showTimes({ event, challenge }: { event: number; challenge: number | undefined }): void {
    this.timeLab.text =
      event < 0
        ? Language.getString('public035')
        : Language.getString('acboss1', DateUtil.formatDateBySec4(event));
    this.recoveryLab.text =
      challenge === undefined ? '' : Language.getString('acboss8', DateUtil.formatDateBySec4(challenge));
  }

  private updateCount(): void {
    this.chCount.textFlow = parseMarkup(triesText(camp.tries, 'southrelic22'));
  }

  private updateRecord(): void {
    // The first entry is the one shown; the list keeps the order in which the server sent it.
    const last = App.ac.recordList[0];
    // Without a record the whole group disappears, and with it the button that opens the log.
    showPart(this.recordGroup, !!last);
    if (last) this.recordLab.textFlow = parseMarkup(App.ac.getRecordStr(last));
  }
}
