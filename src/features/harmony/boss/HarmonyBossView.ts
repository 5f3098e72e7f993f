/*
 * Shows the boss's life, spoils and leader, and decides whether it can be attacked now. A
 * HARMONY_BOSS_UPDATE starts redraw, which fills the labels from App.harmony.bossInfo and lets
 * updateTime choose between the attack button and a countdown. While isWaiting is set, the
 * heartbeat runs beat, which counts down and asks the server again once the boss seems due; the
 * reply comes back through redraw. Times are server seconds, held against the daily hours in
 * `window`. Attack and buy check the state again before they act.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { costText } from '#core/goods/costText';
import { askRank } from '#core/ranks/askRank';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Button, DisplayObject, Label, ProgressBar } from '#engine';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { type SceneView, setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { LastRound } from '#widgets/goals/LastRound';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import type { HarmonyBoss } from '../state/HarmonyManager.ts';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { HarmonyBossStageFrame } from './HarmonyBossStageFrame.ts';
import { baseCount, HarmonyRank, hours, Preview, purchases } from './rules.ts';
import { isBossDue, isStageDue } from './stages.ts';

/** Beats until the server is asked again for a boss that should be back. */
const PATIENCE = 10;

/** The boss of harmony: its life and spoils, who leads, and the way to it. */
export class HarmonyBossView extends BaseUI {
  declare nameLab: Label;
  declare rewardLab: Label;
  declare countLab: Label;
  declare rankNLab: Label;
  declare timeLab: Label;
  declare rateLab: Label;
  declare progressBar: ProgressBar;
  declare itemGroup: PreviewList;
  declare atkBtn: Button;
  /** In its place while there is nothing to attack: only who has chosen a form can fight here. */
  declare formBtn: Button;
  declare addBtn: Button;
  declare rankBtn: Button;
  declare stageBtn: Button;
  declare helpBtn: Button;
  declare sceneView: SceneView;
  /** What the scene tells of the boss. */
  declare bossGroup: DisplayObject;
  declare lastRound: LastRound;
  /**
   * Read once when the view is made, so a VIP grade gained later counts from the next view on. No
   * grade counts as 0.
   */
  private readonly buys = purchases(App.vip.vipInfo.vipGrade ?? 0);
  /**
   * First and last second of the fight, counted from midnight, and the length of the rest before a
   * refresh.
   */
  private readonly window = hours();
  /**
   * Beats left before the server may be asked again; at 0 or below the next due beat asks.
   */
  private checks = 0;

  override initView(): void {
    this.addBtn.label = '+';
    this.atkBtn.label = Language.getString('37');
    this.rewardLab.text = Language.getString('harmony_spoils', Language.getString('22'));
  }

  override initEvent(): void {
    this.onTap(this.atkBtn, this.attack);
    this.onTap(this.addBtn, this.buy);
    this.onTap(this.formBtn, () => App.ui.openMain(UIConst.FLASH));
    this.onTap(this.rankBtn, () => App.ui.open(UIConst.HARMONY_BOSS_RANK));
    this.onTap(this.stageBtn, () =>
      App.ui.popup(UIConst.HARMONY_BOSS, HarmonyBossStageFrame, null, this.boss?.initHp),
    );
    this.onTap(this.helpBtn, () =>
      App.ui.popup(UIConst.HARMONY_BOSS, HelpDescFrame, null, HelpType.HARMONY_BOSS),
    );
    this.listen(GEvent.HARMONY_BOSS_UPDATE, this.redraw);
    // A server that has begun anew doesn't know who looks on.
    this.listen(KsEvent.GAME_RECONNECTION, () => HarmonyMsgProxy.sendHarmonyBoss(1));
    this.listen([GEvent.HARMONY_BOX_STATE_UPDATE, GEvent.RANK_UPDATE_DATA, GEvent.FLASH_UP], this.updateDot);
    askRank(this, HarmonyRank.LAST, (rank) =>
      this.lastRound.show(Language.getString('harmony_best'), rank?.list),
    );
    // During an open fight a beat does nothing until the last hour is over; then updateTime sets
    // isWaiting, and from there on beat alone keeps the countdown going.
    this.listen(KsEvent.HEARTBEAT, () => {
      if (this.isWaiting) this.beat();
      else if (this.isClosed) this.updateTime();
    });
  }

  override initData(): void {
    this.checks = 0;
    HarmonyMsgProxy.sendHarmonyBoss(1);
    this.redraw();
  }

  /**
   * Set by updateTime alone. Beat clears it after asking, so that no further question goes out
   * before a reply has led through redraw to updateTime.
   */
  private isWaiting = false;

  private get boss(): HarmonyBoss | undefined {
    return App.harmony.bossInfo;
  }

  private get template(): BossTemp | undefined {
    return TemplateManager.getHarmonyBoss(this.boss?.id ?? 0);
  }

  /**
   * Does nothing before the view is ready or the boss is known, so both initData and the message
   * may call it. The life comes last, because updateTime can set it to 0.
   */
  private redraw(): void {
    const { boss, template } = this;
    if (!this.initFinish || !boss) return;
    const { count = 0, name, damage = 0 } = boss;
    const colour = count > 0 ? Color.B_S : Color.C_S;
    this.countLab.textFlow = Language.getFlow('public153', colour, count, baseCount());
    const led = Language.getString('demonsinvade3', NumberUtil.toString(damage, 1));
    this.rankNLab.text = name ? `${name}\n${led}` : Language.getString('rank10');
    this.nameLab.text = template?.name ?? Language.getString('public123');
    if (template) {
      setScene(this, { beast: String(template.res ?? StaticData.BOSS_DEF_ID) });
      this.itemGroup.goods = goodsList(TemplateManager.getPreviewByTypeId(Preview.BOSS, template.pre ?? 0));
    }
    this.updateDot();
    this.updateTime();
    this.updateLife();
  }

  /**
   * Without a chosen form the attack button merely looks different: it still takes taps, and
   * attack then says what is lacking.
   */
  private updateDot(): void {
    if (!this.initFinish) return;
    showDot(this.stageBtn, isStageDue());
    showDot(this.atkBtn, isBossDue());
    this.atkBtn.skinState = App.flash.use ? undefined : 'later';
  }

  /**
   * Whole percent, rounded down: 50 of 300 gives 16. A full life of 0 shows 0 instead of dividing
   * by it.
   */
  private updateLife(): void {
    const { hp = 0, initHp = 0 } = this.boss ?? {};
    const life = initHp ? Math.trunc((100 * hp) / initHp) : 0;
    this.progressBar.value = life;
    this.rateLab.text = Language.getString('public096', life);
  }

  /** Right before its refresh it can't be fought. */
  private rest(boss: HarmonyBoss): boolean {
    // Both ends count: with a rest of 30 seconds, a refresh 30 or 0 seconds ahead still blocks,
    // one 31 seconds ahead doesn't. The life is set to 0 in the boss record itself, so isClosed,
    // beat and attack then take it for down until a new record arrives.
    const left = (boss.x ?? 0) - App.clock.serverSecond;
    const isResting = left >= 0 && left <= this.window[2];
    if (isResting) boss.hp = 0;
    return isResting;
  }

  /**
   * Worked out anew at each reading, so the hours move on to the new day after midnight.
   */
  private get times(): { now: number; start: number; end: number } {
    const [from, to] = this.window;
    const midnight = DateUtil.curDateZero();
    return { now: App.clock.serverSecond, start: midnight + from, end: midnight + to };
  }

  /** The last hour of the day is over, or the boss sleeps until then. */
  private get isClosed(): boolean {
    // Before the first hour this is false unless a boss without life returns after the last one;
    // beat therefore tests the early hours by itself.
    const { now, end } = this.times;
    const { x = 0, hp } = this.boss ?? {};
    return now > end || (!hp && x > end);
  }

  /**
   * Rest has to come before the life is read, for it may set it to 0, and isWaiting would
   * otherwise miss the rest.
   */
  private updateTime(): void {
    const { boss } = this;
    if (!boss) return;
    if (this.rest(boss)) this.updateLife();
    const { now, start, end } = this.times;
    this.isWaiting = !(boss.hp && start <= now && now <= end);
    if (this.isWaiting) this.beat();
    else this.showTime('');
  }

  /**
   * One text decides the whole page. With a text the countdown, the form button and the last round
   * are shown; an empty one brings back the attack button and the scene with its boss.
   */
  private showTime(text: string): void {
    this.timeLab.text = text;
    showPart(this.timeLab, !!text);
    showPart(this.atkBtn, !text);
    showPart(this.formBtn, !!text);
    this.lastRound.standInFor(!!text, this.sceneView, this.bossGroup);
  }

  /**
   * Three cases: outside the hours it counts down to the next opening; with the boss due or alive
   * and no patience left it asks the server; otherwise it counts down to the refresh. A boss still
   * alive gets here when the first hour begins while the view waits.
   */
  private beat(): void {
    const { now, start } = this.times;
    const { x = 0, hp = 0 } = this.boss ?? {};
    const left = x - now;
    if (now < start || this.isClosed) {
      // After the last hour the first one of the next day counts.
      const next = start > now ? start - now : start + 86_400 - now;
      // If the first hour were 10:00 (36,000) and it is 23:00 (82,800), 36,000 + 86,400 - 82,800
      // leaves 39,600 seconds, which is 11 hours.
      this.showTime(Language.getString('familyghost6', DateUtil.formatDateBySec4(next)));
    } else if ((left <= 0 || !x || hp) && this.checks <= 0) {
      this.isWaiting = false;
      this.checks = PATIENCE;
      HarmonyMsgProxy.sendHarmonyBoss(1);
      this.showTime('');
    } else {
      this.showTime(Language.getString('turnupboss10', DateUtil.formatDateBySec4(Math.max(0, left))));
      // It also falls while time is left and may drop below 0, so after a long countdown the first
      // beat at its end asks at once.
      this.checks--;
    }
  }

  /**
   * The first reason that applies is told: no form, then no life, then no attacks left. A rest
   * that began since the last message is found here, and the page changes over to the countdown
   * with it.
   */
  private attack(): void {
    const { boss, template } = this;
    if (!boss || !template) return;
    if (this.rest(boss)) this.updateTime();
    const refusal = !App.flash.use
      ? 'flash58'
      : !boss.hp
        ? 'southrelic26'
        : !boss.count
          ? 'harmony_boss_1'
          : null;
    if (refusal) {
      msgTip(Language.getString(refusal));
      return;
    }
    enterMap(template.mapid ?? 0, {
      back: [UIConst.HARMONY_BOSS, 0],
      before: () => DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE),
    });
  }

  /**
   * What is left is the limit of the VIP grade less what was bought: a limit of 2 with 1 bought
   * leaves 1. The price is checked after the player has confirmed.
   */
  private buy(): void {
    const { boss, template } = this;
    if (!boss || !template) return;
    const { limit, price } = this.buys;
    const left = limit - (boss.buy_count ?? 0);
    const refusal = this.isClosed ? 'harmony_closed' : left <= 0 ? 'shop31' : undefined;
    if (refusal) {
      msgTip(Language.getString(refusal));
      return;
    }
    Alert.show2({
      text: Language.getString('472', costText({ tid: StaticData.TID_JADE_ID, count: price }), left, limit),
      // The dialog may stay open past the last hour or while jade is spent elsewhere, so both are
      // looked at again here.
      confirmCall: () => {
        if (this.isClosed) msgTip(Language.getString('harmony_closed'));
        else if (App.playerVo.fjade < price) msgTip(Language.getString('moneyType6'));
        else HarmonyMsgProxy.sendHarmonyBoss(2);
      },
    });
  }
}
