import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { realmName } from '#core/gates/realmName';
import { standing } from '#core/gates/standing';
import { int, msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Label,
  type List,
  type ProgressBar,
  Tween,
} from '#engine';
import { Doors } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { ClaimRow } from '#widgets/goals/ClaimRow';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { REALM, realm, realmTemplate, rewardsOf, signsOf } from './realm.ts';
import { BAR, SCENE_TOP } from './scene.ts';
import { trialGoal } from './trialGoal.ts';
import { openTrials } from './trials.ts';

/** How far the small signs of a grade stand apart, beside its own. */
const SIGN_STEP = 32;
/** Where the points of a claimed task fly from, and where they land. */
const FLIGHT = { from: 12, to: BAR.start, y: 34 };
const GLOW = 600;
/** By then the rows of a list stand. */
const SETTLED = 50;

const hijacking = neighbour('hjackAndFCharge', {
  /** Server day, realm grade and VIP grade. */
  openConf: [] as readonly number[],
  showInTurnUpFrame: (): boolean => false,
});

/** The grades of the realm, what each brings, and the tasks that lead there. */
export class TurnupFrame extends BaseUI {
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare gradeLab: Label;
  declare statusLab: Label;
  declare descLab: Label;
  declare nextLab: Label;
  // The signs of the grade, one below the other, and what ends them
  declare gradeImg: ImageIcon;
  declare signImg1: ImageIcon;
  declare signImg2: ImageIcon;
  declare markImg: DisplayObject;
  // Its rewards, the best one in full
  declare bestImg: ImageIcon;
  declare nameLab: Label;
  declare fightView: PowerView;
  declare rewardList: List;
  // The way there
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare lightImg: DisplayObject;
  declare culImg: DisplayObject;
  declare taskList: List;
  declare actionBtn: RaiseButton;
  /** Leads to the first of the tasks, or claims it. */
  declare goBtn: Button;
  declare rewardBtn: Button;
  declare hijackingBtn: Button;
  /** The grade on view. */
  currGrade = 0;
  currTemp: UpgradeTemp | undefined;
  /** The player's grade when this was last drawn; −1 before. */
  private preGrade = -1;
  /** In percent. */
  private proVal = 0;
  private canRise = false;
  private mc_1: MeanEffect | null = null;

  constructor() {
    super();
    // Wider than the room for it, so that its bar lies in the middle of the frame.
    Object.assign(this, { horizontalCenter: 0, top: 0, bottom: 0 });
  }

  override initView(): void {
    this.culImg.visible = this.lightImg.visible = false;
    this.mc_1 = App.uiEffFactory.getUIEffect(EffectData.TURNUP_MC);
    Object.assign(this.mc_1, { x: 290, y: SCENE_TOP + 46 });
    this.addChildAt(this.mc_1, this.getChildIndex(this.bestImg));
  }

  override initEvent(): void {
    this.leftBtn.addEventListener(Events.TOUCH_TAP, () => this.view(this.currGrade - 1));
    this.rightBtn.addEventListener(Events.TOUCH_TAP, () => this.view(this.currGrade + 1));
    // Before the button's own action
    this.actionBtn.addEventListener(Events.TOUCH_TAP, this.__actionHandler, this, false, 1);
    this.onTap(this.goBtn, () => this.rows[0]?.act());
    this.listen(GEvent.TURNUP_GRADE_UPDATE, this.__turnupInfoHandler);
    this.listen(GEvent.FCUL_CHANGE, this.updateView);
    this.listen(GEvent.TASK_TURNUP_UPDATE, this.__tasksUpdateHandler);
    this.listen(GEvent.TURNUP_GET, this.__turnupGetHandler);
    new Doors(this, {
      rewardBtn: {
        label: 'realm_gifts',
        open: UIConst.PREREWARD,
        dot: 'checkRewardRedPoint',
        events: [GEvent.REWARD_GET_UPDATE, GEvent.FUN_OPEN_GET],
      },
      hijackingBtn: {
        label: 'realm_hijacking',
        open: openHijacking,
        show: () => App.uiset.isRegistered(UIConst.HIJACKING) && hijacking.showInTurnUpFrame(),
        events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.SWITCH_CHANGE, KsEvent.HEARTBEAT],
      },
    });
  }

  override initData(): void {
    // What the grade brings stands on the scene instead.
    setScene(this, { name: '', note: '', value: '', relic: undefined, figure: undefined });
    this.view(standing.realm() + 1);
    this.__tasksUpdateHandler();
  }

  /** Shows a grade, as far as there are any. */
  view(grade: number): void {
    this.currGrade = Math.min(Math.max(grade, 1), MaxLevel.TURNUP_MAX_LEVEL);
    this.updateView();
  }

  // The grade

  private updateView(): void {
    this.currTemp = realmTemplate(this.currGrade);
    if (this.currTemp) {
      this.showGrade(this.currTemp);
      this.showStatus(this.currTemp);
      this.updateCondition(this.currTemp);
    }
    const own = standing.realm();
    if (this.preGrade !== -1 && this.preGrade !== own) msgTip(Language.getString('public076'));
    this.preGrade = own;
  }

  private showGrade(template: UpgradeTemp): void {
    const { fields, rewards, signs } = signsOf(template);
    this.leftBtn.visible = this.currGrade > 1;
    this.rightBtn.visible = this.currGrade < MaxLevel.TURNUP_MAX_LEVEL;
    this.gradeImg.source = IconManager.getTurnupIcon(`turn_icon_${this.currGrade}`);
    if (fields < 4) return;
    this.gradeLab.text = template.name ?? '';
    this.descLab.text = template.desc ?? '';
    this.showRewards(rewards);
    this.showSigns(signs);
  }

  private showRewards(rewards: readonly number[]): void {
    const goods = goodsList(rewards.join('|'));
    const best = goods[0]?.templateInfo;
    this.rewardList.dataProvider = new ArrayCollection(goods);
    this.bestImg.source = best ? IconManager.getGoodsBigIconURL(best.tid) : null;
    this.nameLab.text = best?.name ?? '';
    this.nameLab.textColor = GoodsQuality.getColorByQuality(best?.qua ?? 0);
    this.fightView.visible = !!best?.p2;
    this.fightView.update(Number(best?.p2));
  }

  private showSigns(signs: readonly string[]): void {
    for (const [index, image] of [this.signImg1, this.signImg2].entries()) {
      image.source = signs[index] ? IconManager.getTurnupIcon(signs[index]) : null;
      image.y = this.gradeImg.y + SIGN_STEP * index;
    }
    this.markImg.y = this.gradeImg.y + SIGN_STEP * signs.length;
  }

  private showStatus({ needgp = 0 }: UpgradeTemp): void {
    const own = standing.realm();
    const isAhead = this.currGrade > own;
    const canRise = isAhead && needgp <= App.playerVo.fcul;
    this.nextLab.visible = this.currGrade === own + 1;
    this.actionBtn.raise(realm, REALM);
    this.canRise = canRise;
    this.showAction();
    this.statusLab.textColor = isAhead && !canRise ? Color.D : Color.B;
    this.statusLab.text = !isAhead
      ? Language.getString('public009')
      : canRise
        ? Language.getString('445')
        : Language.getString('turnupc25', needgp);
    if (canRise) this.tellGuide();
  }

  /** There is one main button: it raises the realm, and before that leads to the next task. */
  private showAction(): void {
    const [next] = openTrials().map(trialGoal);
    showPart(this.actionBtn, this.canRise);
    showPart(this.goBtn, !this.canRise && !!next);
    this.goBtn.label = Language.getString(next && next.progress >= next.target ? '104' : 'realm_next_trial');
  }

  private updateCondition({ needgp = 0 }: UpgradeTemp): void {
    const points = App.playerVo.fcul || 0;
    const isReached = this.currGrade <= standing.realm();
    this.proVal = isReached ? 100 : Math.min(int((points / needgp) * 100) || 0, 100);
    this.proBar.value = this.proVal;
    this.lightImg.x = (this.proVal / 100) * BAR.length + BAR.start;
    this.proLab.text = Language.getString('public022', points, needgp);
  }

  private __turnupInfoHandler(): void {
    if (standing.realm() === this.preGrade) return;
    this.view(standing.realm() + 1);
    // A grade opens tasks.
    this.__tasksUpdateHandler();
  }

  /** What a grade brings must find room. The next one is taken, whichever is on view. */
  private __actionHandler(event: EngineEvent): void {
    event.stop();
    const rewards = rewardsOf(standing.realm() + 1).map(({ tid }) => tid);
    withBagRoom(goodsList(rewards.join('|')), () => this.actionBtn.press());
  }

  // The tasks

  private __tasksUpdateHandler(): void {
    this.taskList.dataProvider = new ArrayCollection(openTrials().map(trialGoal));
    this.showAction();
    this.tellGuide();
  }

  private get rows(): readonly ClaimRow[] {
    return this.taskList.children as readonly DisplayObject[] as readonly ClaimRow[];
  }

  /** The points of a claimed task fly into the bar. */
  private __turnupGetHandler(x: number, y: number): void {
    const start = this.taskList.localToGlobal(x, y);
    const from = this.globalToLocal(start.x, start.y).y;
    Tween.removeTweens(this.culImg);
    Object.assign(this.culImg, { x: FLIGHT.from, y: from, visible: true });
    Tween.get(this.culImg)
      .to({ x: (this.proVal / 100) * BAR.length + FLIGHT.to, y: FLIGHT.y }, Math.max(start.y, 0))
      .call(this.statusHandler, this);
  }

  /** They have landed: the bar lights up. */
  private statusHandler(): void {
    this.culImg.visible = false;
    this.updateView();
    Tween.removeTweens(this.lightImg);
    Object.assign(this.lightImg, { alpha: 1, visible: true });
    Tween.get(this.lightImg).to({ alpha: 0 }, GLOW);
  }

  /** Hands the lesson about the realm its buttons: what to claim, what to press then, and the way out. */
  private tellGuide(): void {
    later(this, SETTLED, () => {
      const { TYPE_TURNUP_ACTIVATE, STEP_1, STEP_2, STEP_3 } = GuideConst;
      const hub = App.ui.getUIById(UIConst.TURNPALL) as { closeBtn?: Button } | undefined;
      const done = this.rows.find(({ canUpgrade }) => canUpgrade);
      if (hub?.closeBtn) App.guide.execute(TYPE_TURNUP_ACTIVATE, STEP_3, hub.closeBtn);
      if (done) App.guide.execute(TYPE_TURNUP_ACTIVATE, STEP_1, done.actionBtn);
      if (this.actionBtn.visible) App.guide.execute(TYPE_TURNUP_ACTIVATE, STEP_2, this.actionBtn);
    });
  }
}

function openHijacking(): void {
  const [, grade = 0, noble = 0] = hijacking.openConf.map(int);
  const isOpen = () => standing.realm() >= grade || standing.vip() >= noble;
  if (passes(gate(isOpen, 'hj_38', realmName(grade), noble))) App.ui.openMain(UIConst.HIJACKING);
}
