/*
 * Draws one poster of the hunting camp and answers the taps on it. updateView sets the whole
 * poster from the boss in data, while the heartbeat refreshes only the time and the goods and
 * count events only the price and the dots. When a boss has run out of time, updateTime goes back
 * to updateView. Taps open popups or send requests; the handlers don't change the boss themselves.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { Alert } from '#widgets/dialogs/Alert';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { callFamily } from '#widgets/teams/callFamily';
import { ACDamageRankPopui } from './ACDamageRankPopui.ts';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { ActiveCampPrePopui } from './ActiveCampPrePopui.ts';
import { ActiveCampResultPopui } from './ActiveCampResultPopui.ts';
import { fight } from './fight.ts';
import { BossState, CAMP_FRAME, Preview } from './rules.ts';

/** Seconds between two calls for help, whichever boss they are for. */
const WAIT = 15;
/** On paper. */
const INK = 0x6b4722;
const TOO_STRONG = 0xb3261a;

/** A poster of the camp: a boss that the player can call, the fight with it, and what it leaves. */
export class ActiveCampItem extends BaseItemRenderer<ActiveCampBossTvo | undefined> {
  /**
   * Only types are declared here, for parts that are assigned elsewhere. Without `declare`, a
   * field could be set to undefined after the base constructor and wipe out a part that is already
   * there.
   */
  declare outImg: Image;
  declare inImg: Image;
  declare landImg: ImageIcon;
  declare bossView: SubjectView;
  declare bossBtn: Button;
  declare nameLab: Label;
  declare capLab: Label;
  declare rewardList: PreviewList;
  declare callBtn: Button;
  declare countLab: Label;
  declare countBg: DisplayObject;
  declare itemIcon: ImageIcon;
  declare challengeGroup: DisplayObject;
  declare helpBtn: Button;
  declare challengeBtn: Button;
  declare rewardBtn: Button;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare rankLab: Label;
  declare lastTime: Label;

  override initView(): void {
    this.rankLab.textFlow = parseMarkup(Language.getString('acboss2'));
    this.helpBtn.label = Language.getString('acboss4');
    this.challengeBtn.label = Language.getString('acboss5');
    this.rewardBtn.label = Language.getString('acboss26');
    this.rewardList.rolling = true;
  }

  override initEvent(): void {
    // Reads data at the moment of the tap, so one listener serves whatever boss the poster shows
    // by then. Without a boss the tap does nothing.
    const on = (part: DisplayObject, act: (boss: ActiveCampBossTvo) => void) =>
      part.addEventListener(Events.TOUCH_TAP, () => this.data && act(this.data));
    const popup = { rank: ACDamageRankPopui, preview: ActiveCampPrePopui, result: ActiveCampResultPopui };
    on(this.rankLab, (boss) => App.ui.popup(CAMP_FRAME, popup.rank, null, boss));
    on(this.bossBtn, (boss) => App.ui.popup(CAMP_FRAME, popup.preview, null, boss));
    on(this.rewardBtn, (boss) => App.ui.popup(CAMP_FRAME, popup.result, null, boss));
    // Both handlers are passed unbound and called without their object, so they must not use
    // `this`. All they need comes from the boss they are given and from App.
    on(this.helpBtn, this.__aidHandler);
    on(this.callBtn, this.__callHandler);
    // A boss whose id is still 0 is named by its tid instead.
    on(this.challengeBtn, ({ id, tid }) => fight(0, () => ActiveCampMsgProxy.acChallenge(id || tid)));
    on(this.itemIcon, ({ goods }) => App.goods.showGoodsDetails(goods, false));
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
    // Goods decide whether the price can be paid, and the counts decide about the dots, so either
    // event needs the same refresh.
    this.listen([GEvent.GOODS_UPDATE, GEvent.AC_COUNT_UPDATE], this.updateCount);
  }

  override dataChanged(): void {
    this.updateView();
  }

  updateView(): void {
    const { data: boss } = this;
    // Data may arrive before the parts exist, and a slot may have no boss or one without a
    // template. The poster is then left as it was.
    if (!this.initFinish || !boss?.temp) return;
    const { qua, cap, temp, itemId, isExist, state, life } = boss;
    this.outImg.source = `activecamp_json.ac_inner${qua}_png`;
    this.inImg.source = `activecamp_json.ac_outer${qua}_png`;
    // Only the last digit of the tid picks the picture: 1203 would take number 3.
    this.landImg.source = IconManager.getAcBoss(temp.tid % 10);
    this.bossView.show({ beast: String(temp.res) });
    this.nameLab.text = temp.name;
    this.capLab.text = Language.getString('acboss3', NumberUtil.toString1(cap));
    this.capLab.textColor = boss.isTooStrong ? TOO_STRONG : INK;
    this.callBtn.label = Language.getString('southrelic20');
    this.itemIcon.source = IconManager.getSmallIcon(itemId);
    // A fallen boss still counts as existing, so three cases arise. With no boss there are the
    // call button and its price; with one standing, the life bar, the challenge and the time; with
    // one fallen, the life bar and the reward.
    const isFallen = state === BossState.FALLEN;
    this.proBar.value = life;
    this.proLab.text = Language.getString('public096', life);
    for (const part of [this.callBtn, this.countLab, this.countBg, this.itemIcon]) showPart(part, !isExist);
    for (const part of [this.proBar, this.proLab, this.rankLab]) showPart(part, isExist);
    showPart(this.challengeGroup, isExist && !isFallen);
    showPart(this.lastTime, isExist && !isFallen);
    showPart(this.rewardBtn, isFallen);
    showDot(this.rewardBtn, isFallen);
    this.rewardList.goods = TemplateManager.getPreviewGInfo(Preview.CALLER, qua);
    // Has to follow the showPart calls, because updateTime goes by whether lastTime is visible.
    this.updateTime();
    this.updateCount();
  }

  /** The boss leaves when its time is over. */
  private updateTime(): void {
    const { data: boss } = this;
    if (!this.initFinish || !boss) return;
    // Time alone can end a boss, as isExist turns false when the countdown reaches 0. The poster
    // is then drawn anew and offers the call again. That also hides lastTime, so the updateTime
    // within updateView takes the other branch and the two don't call each other endlessly. A
    // fallen boss exists beyond its time, hence the floor of 0.
    if (this.lastTime.visible && !boss.isExist) this.updateView();
    else this.lastTime.text = DateUtil.format1(Math.max(0, boss.countDownTime));
  }

  private updateCount(): void {
    const { data: boss } = this;
    if (!this.initFinish || !boss) return;
    const { spend, itemId, isExist } = boss;
    const held = App.goods.getGoodsCount(itemId);
    this.countLab.text = Language.getString('public022', held, spend);
    // Holding exactly the price is enough: 5 of 5 will do, 4 of 5 won't. Without an entry in
    // priceDict, spend is 0 and any stock suffices.
    this.countLab.textColor = held >= spend ? Color.xebe6d5 : Color.C;
    this.callBtn.kind = held >= spend ? 'smallPrimary' : 'small';
    // The dot is stricter than the button: a boss that is too strong gets none, though
    // __callHandler doesn't refuse it for that.
    showDot(this.callBtn, !isExist && held >= spend && !boss.isTooStrong && App.ac.mayCall);
    showDot(this.challengeBtn, isExist && App.ac.countInfo.atk_count > 0);
  }

  /** Calls the player's family. */
  private __aidHandler({ temp }: ActiveCampBossTvo): void {
    // Without a family there is nobody to ask, so this is settled before the wait between two
    // calls comes into play.
    if (!App.family.info.familyId) {
      msgTip(Language.getString('acboss36'));
      return;
    }
    // The time of the last call lies in App.ac and not in the poster, which is why all posters
    // share one wait.
    callFamily({
      wait: WAIT,
      record: App.ac,
      field: 'lastHelpTime',
      tooSoon: () => Language.getString('acboss38'),
      sent: Language.getString('acboss37'),
      send: () => ActiveCampMsgProxy.askForHelp(temp?.tid ?? 0),
    });
  }

  /**
   * Calls the boss in the player's name. Missing goods are dealt with first and open a window for
   * the item, while the other refusals only show a tip.
   */
  private __callHandler({ temp, itemId, spend, goods }: ActiveCampBossTvo): void {
    const { countInfo } = App.ac;
    if (App.goods.getGoodsCount(itemId) < spend) {
      OutputAlert.show(itemId);
      return;
    }
    // The first reason that applies is the one shown. With no calls left and a boss already had,
    // the player reads acboss10, not acboss25. The last case refuses when there is no running
    // activity, and null means that nothing stands in the way.
    const refusal =
      countInfo.summon_count <= 0
        ? 'acboss10'
        : App.ac.hadBoss()
          ? 'acboss25'
          : App.funny.activeBossVo?.isExist
            ? null
            : 'public035';
    if (refusal) {
      msgTip(Language.getString(refusal));
      return;
    }
    Alert.show2({
      text: Language.getString('acboss9', spend, goods.name, temp?.name ?? ''),
      // The request goes out only once the player agrees. Neither goods nor calls are deducted
      // here; the price and the dots are refreshed by the events that initEvent listens for.
      confirmCall: () => ActiveCampMsgProxy.callAcBoss(temp?.tid ?? 0),
    });
  }
}
