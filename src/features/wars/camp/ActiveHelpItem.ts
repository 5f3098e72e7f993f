/*
 * Draws a boss of another player in the help list, with its life, its remaining time and a button
 * to strike it. `draw` fills the row for a new boss, while the heartbeat and AC_COUNT_UPDATE
 * refresh just the time and the dot. Both can come before the skin is ready, so the small updates
 * check `initFinish` themselves. A tap goes through `fight`, which receives the request to the
 * server as a callback.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { ACDamageRankPopui } from './ACDamageRankPopui.ts';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { fight } from './fight.ts';
import { CAMP_FRAME } from './rules.ts';

/** A boss of somebody who has called for help. */
export class ActiveHelpItem extends BaseItemRenderer<ActiveCampBossTvo | undefined> {
  declare bossView: SubjectView;
  declare nameLab: Label;
  declare callerLab: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare lastTime: Label;
  declare rankLab: Label;
  declare challengeBtn: Button;

  override initView(): void {
    this.rankLab.textFlow = parseMarkup(Language.getString('acboss2'));
    this.challengeBtn.label = Language.getString('acboss4');
  }

  override initEvent(): void {
    // The boss is read at the tap and not when the listener is added, because the row may have
    // been given another one since.
    this.rankLab.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(CAMP_FRAME, ACDamageRankPopui, null, this.data),
    );
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The empty object stands in for a row without data; both fields are then undefined.
      const { id, userId } = this.data ?? {};
      // A server without ids of bosses knows them by their callers.
      const boss = id || Number(userId);
      // An `id` of 0 and a `userId` of '57' give 57. If neither yields a number, the result is NaN
      // or 0 and the tap does nothing.
      if (boss) fight(1, () => ActiveCampMsgProxy.acHelpChallenge(boss));
    });
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
    this.listen(GEvent.AC_COUNT_UPDATE, this.updateDot);
  }

  protected override draw({ temp, summonerName, life }: ActiveCampBossTvo): void {
    this.bossView.show({ beast: String(temp?.res) });
    this.nameLab.text = temp?.name ?? '';
    this.callerLab.text = Language.getString('southrelic14', summonerName);
    // The same `life` feeds the bar and the text beside it, so the two can't disagree.
    this.proBar.value = life;
    this.proLab.text = Language.getString('public096', life);
    this.updateTime();
    this.updateDot();
  }

  private updateTime(): void {
    // The time stops at zero: a `countDownTime` of -3 is shown as 0.
    if (this.initFinish && this.data)
      this.lastTime.text = DateUtil.format1(Math.max(0, this.data.countDownTime));
  }

  private updateDot(): void {
    // Depends on the attempts left and not on the boss, so it needs no data.
    if (this.initFinish) showDot(this.challengeBtn, App.ac.countInfo.atk_count > 0);
  }
}
