/*
 * Draws the chapter road: the stages of the present chapter, its yield, the first ranks, and
 * buttons for the boss, the map and the rolls. Events about tasks, chapters and ranks redraw the
 * part that they concern from the state in `App`. For `ChapterRoll` the view is also the picture
 * of a run. `play` starts the dice, `show` tells the drawn number and then raises
 * `TASK_ANIME_OVER`, and `rest` clears them away. The roll is made in `initView` and has to be
 * disposed of in `removeEvent`.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { askRank } from '#core/ranks/askRank';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { PATH } from '#core/tables/PATH';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { chapterBands, chapterLimit, FIRST_CHAPTERS, isPastRoad } from '#core/tasks/chapterLimit';
import { type ChapterStage, stageOf } from '#core/tasks/chapterStage';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
  Tween,
} from '#engine';
import { Doors } from '#hud/base/doors';
import { entriesOf, isLit, openEntry } from '#hud/base/entries';
import { toMainBoss } from '#hud/task/toMainBoss';
import { chapterOutputExp, chapterOutputGold } from '#scene/formulas/growth';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { firstStop } from '#widgets/bodies/firstStop';
import type { RoadStop } from '#widgets/bodies/RoadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { ChapterRoll, type RollPicture } from './ChapterRoll.ts';
import { nextFunction, nextSkill } from './previews.ts';
import { stretchOf } from './stretchOf.ts';
import { TaskLeaderAnimeView } from './TaskLeaderAnimeView.ts';

/** What is offered for a while to those who come far on the road: the same as in the bar around the map. */
const offers = () => entriesOf('top').filter(({ type }) => type === TopButtonType.SEVEN_DAYS_CHAPTER);

/** Cards and privileges raise what a chapter yields, in thousandths. */
type Player = { chapter: number; moneyrate?: number; gpimprate?: number };

/**
 * The skin needs as many labels of each kind, from `rankLab_1` and `levelTxt_1` up to 5.
 */
const RANKS = 5;
/** So many stops of the road lie before the boss. */
const STAGES = 4;
/**
 * The pictures `rollImg_1` to `rollImg_6`, in two rows of three.
 */
const DICE = 6;
/** How long a drawn number stays on show. */
const RESULT_MS = 1200;
/** By this chapter there is a road to sweep. */
const SWEEPS_FROM = 10;
/** The big skill follows the first blows. */
const BIG_SKILL_WAIT = 2000;
const COINS = 1;

const sweeps = neighbour('raid', { hasFree: false });
const fairy = neighbour('askFairy', { lv: 0, isDue: false });

/** The road of chapters: where the player stands, what lies ahead, and the ways forward. */
export class TaskLeaderView extends BaseUI implements RollPicture {
  declare titleLab: Label;
  declare chapterIcon: ImageIcon;
  declare chapterRangeLab: Label;
  declare chapterBar: ProgressBar;
  declare chapterProLab: Label;
  declare stageList: List;
  declare stageGroup: Group;
  declare stageBar: ProgressBar;
  declare stageLab: Label;
  declare descLab: Label;
  declare descLab1: Label;
  declare challengeLab: Label;
  declare challengeBtn: Button;
  declare roadBtn: Button;
  declare goldLab: Label;
  declare expLab: Label;
  declare itemGroup: List;
  declare skillGroup: Group;
  declare skillIcon: ImageIcon;
  declare skillChapterLab: Label;
  declare skillNameLab: Label;
  declare nextLab: Label;
  declare rankBtn: Button;
  declare mapBtn: Button;
  declare raidBtn: Button;
  declare fairyBtn: Button;
  declare chapterBtn: Button;
  declare jumpBtn: Button;
  declare jumpLab: Label;
  declare rollGroup: Group;
  declare rollLab: Label;

  declare goldIcon: ImageIcon;
  declare expIcon: ImageIcon;

  /**
   * Set in `initView`, so handlers and `removeEvent` may rely on it only after that.
   */
  private roll!: ChapterRoll;

  constructor(id: string) {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.itemGroup.dataProvider = new ArrayCollection(goodsList(TemplateManager.getPreviewByTypeId(34, 1)));
    this.goldIcon.source = IconManager.getIconByMoneyType(COINS);
    this.expIcon.source = IconManager.getGoodsIconURL(StaticData.TID_EXP_ID);
    showPart(this.rollGroup, false);
    // The roll starts to listen for events as soon as it is made, and calls back into this view.
    this.roll = new ChapterRoll(this);
  }

  override initEvent(): void {
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, this.__challengeHandler, this);
    // The stages lie on the road, and are cleared as one goes.
    this.roadBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.close(this.id));
    this.jumpBtn.addEventListener(Events.TOUCH_TAP, () => this.roll.ask());
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(this.id, 'ChapterRankFrame'));
    for (const door of [this.mapBtn, this.chapterIcon]) {
      door.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(this.id, 'ChapterMapPopUi'));
    }
    this.listen([GEvent.MAP_KILL_NPC, GEvent.TASK_MAIN_UPDATE, GEvent.PLAYER_ATTR_UPDATE], this.showStage);
    // `showOutput` ends with `showStage`, so a new chapter redraws both parts.
    this.listen([GEvent.CHAPTER_CHANGE, GEvent.SUPREME_CARD_UPDATE], this.showOutput);
    this.listen(GEvent.TASK_CHAPTER_RANK_UPDATE, this.showRanks);
    new Doors(this, {
      raidBtn: {
        // Both have to hold: the popup is known, and the player has reached chapter 10.
        show: () => App.ui.hasPopup('RaidFrame') && standing.chapter() >= SWEEPS_FROM,
        open: () => void App.ui.popupByName(this.id, 'RaidFrame'),
        dot: () => sweeps.hasFree,
        events: [GEvent.RAID_INFO_UPDATE],
      },
      fairyBtn: {
        // A level of 0, the starting value, keeps this button hidden.
        show: () => App.ui.hasPopup('AskFairyFrame') && fairy.lv > 0,
        open: () => void App.ui.popupByName(this.id, 'AskFairyFrame'),
        dot: () => fairy.isDue,
        events: [GEvent.ASK_FAIRY_INFO],
      },
      chapterBtn: {
        show: () => App.topToolsBar.checkSevenDaysImmChapter(),
        // The offers are looked up anew at each call, so the button follows entries that come and
        // go.
        open: () => offers().forEach(openEntry),
        dot: () => offers().some(isLit),
        events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      },
    });
    App.guide.execute(GuideConst.TYPE_TASK, GuideConst.STEP_1, null, this);
  }

  override initData(): void {
    // A flag left over from an earlier run would make `ChapterRoll` turn down every new one.
    App.task.isRolling = 0;
    if (App.task.mayLeap) App.taskBar.restWhileOpen();
    // The ranks are drawn by the callback, not together with the rest below.
    askRank(this, RankType.rank_main_chapter, () => this.showRanks());
    this.showStage();
    this.showOutput();
  }

  override removeEvent(): void {
    // This also stops a run in progress, which calls `rest` on this view while it is being taken
    // down.
    this.roll.dispose();
    App.guide.execute(GuideConst.TYPE_TASK, GuideConst.STEP_2);
  }

  /** The chapter with its stages, and the stretch that it lies in. */
  private showStage(): void {
    const stage = stageOf(App.task.taskVo.taskTemplate.step);
    // Without a stage for the step, what was drawn before stays as it is.
    if (!stage) return;
    const { chapter, name, done, total } = stage;
    const stretch = stretchOf(chapter);
    // The end of the road is judged by the player's chapter, while `chapter` here comes from the
    // step of the task.
    const isOver = isPastRoad(App.playerVo.chapter);
    this.titleLab.text = Language.getString('task2', chapter);
    setScene(this, { name });
    // Past the road all stages count as done, so none is marked as the next one.
    this.stageList.dataProvider = new ArrayCollection(stagesOf(isOver ? total : done, total));
    this.stageLab.text = Language.getString('public022', done, total);
    this.stageBar.maximum = total;
    this.stageBar.value = done;

    showPart(this.jumpBtn, App.playerVo.chapter > FIRST_CHAPTERS);
    showDot(this.jumpBtn, App.task.mayLeap && !App.taskBar.autoTaskSelected);
    const bands = chapterBands();
    // Without bands the bound is infinite, so nobody counts as the strongest.
    const strongest = standing.power() >= (bands.at(-1)?.[1] ?? Number.POSITIVE_INFINITY);
    // The strongest get the picture of the last band; for others the stretch decides.
    this.chapterIcon.source = `${PATH.chaptericon}${strongest ? bands.length - 1 : stretch.index}.png`;
    // The last stretch names a single power, the others a span from one to the next.
    this.chapterRangeLab.text = stretch.last
      ? Language.getString('task33', stretch.nextPower)
      : Language.getString('public074', Math.trunc(stretch.power), Math.trunc(stretch.nextPower));
    // The present chapter is not finished yet: in chapter 12 the count reads 11. Past the road it
    // is counted in.
    this.chapterProLab.text = Language.getString(
      'public022',
      isOver ? chapter : chapter - 1,
      stretch.chapter,
    );
    // In whole percent: chapter 45 of a stretch up to 60 gives 75. The `|| 1` keeps a stretch of 0
    // from dividing by zero.
    this.chapterBar.value = Math.trunc((chapter / (stretch.chapter || 1)) * 100);

    // The player's power has to reach this chapter. If so, either the stages with the road button
    // are shown or, once all are done, the challenge. If not, or past the road, all three are
    // hidden.
    const admitted = !isOver && chapter <= App.task.currChapterMax;
    showPart(this.stageGroup, admitted && done !== total);
    showPart(this.challengeBtn, admitted && done === total);
    showPart(this.roadBtn, admitted && done !== total);
    // The same button fights the boss and later claims the reward, depending on `taskOver`.
    this.challengeBtn.label = Language.getString(App.task.taskVo.taskOver ? '104' : 'task43');
    // Past the road no power is missing, so the line stays empty.
    const lacks = isOver ? '' : Language.getString('task32', this.needCap);
    this.challengeLab.text = admitted ? '' : lacks;
    this.showDescription(stage);
  }

  private showDescription({ done, total }: ChapterStage): void {
    const { chapter } = App.playerVo;
    const { task } = App;
    const limit = task.currChapterMax;
    // Missing power is told before missing stages. With enough power, 3 of 10 stages done leaves 7
    // to tell.
    const ahead =
      chapter > limit
        ? Language.getString('task57', this.needCap)
        : total > done
          ? Language.getString('task6', total - done)
          : '';
    this.descLab.text = isPastRoad(chapter) ? Language.getString('task58') : ahead;
    // The privilege is named only where it alone holds the player back. In chapter 100 with
    // `currVipMax` 100 and a limit by power of 120 it is; with a limit of 100 it is not.
    const capped = task.currVipMax <= chapter && task.isOpenChapterBeat && chapter < limit;
    this.descLab1.text = capped ? Language.getString('kelb_task_1', task.currChapterNeedVip) : '';
    this.jumpLab.text = capped ? Language.getString('kelb_task_2', task.currChapterNeedVip) : '';
  }

  /** What the chapter yields, and what waits beyond it. */
  private showOutput(): void {
    // A missing bonus counts as 0, which leaves the plain amount.
    const { chapter, moneyrate = 0, gpimprate = 0 }: Player = App.playerVo;
    this.goldLab.textFlow = parseMarkup(outputText(chapterOutputGold(chapter), moneyrate));
    this.expLab.textFlow = parseMarkup(outputText(chapterOutputExp(chapter), gpimprate));

    const skill = nextSkill(chapter);
    // When no skill lies ahead, the whole group disappears and its parts are left alone.
    showPart(this.skillGroup, !!skill);
    if (skill) {
      this.skillIcon.source = IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(skill.sid));
      this.skillChapterLab.text = Language.getString('task3', skill.checkpoint);
      this.skillNameLab.text = skill.desc;
      this.skillNameLab.textColor = GoodsQuality.getColorByQuality(
        UpgradeTemplate.getQualityByTid(skill.sid),
      );
    }
    const next = nextFunction(chapter);
    this.nextLab.text = next ? Language.getString('chapter_opens', next.preview.name, next.chapter) : '';
    this.showStage();
  }

  private showRanks(): void {
    const levels = this.numbered<Label>('levelTxt_', RANKS);
    for (const [index, label] of this.numbered<Label>('rankLab_', RANKS).entries()) {
      // With fewer than five players the remaining rows are marked as vacant and have no level.
      const player = App.task.rankInfo[index];
      label.text = player?.name ?? Language.getString('chapter_vacant');
      levels[index].text = player ? String(player.level) : '';
    }
  }

  private get needCap(): number {
    // The same sum as `powerNeeded` in ChapterRoll.ts; both have to change together, or the
    // messages would name different powers.
    return Math.trunc(chapterLimit(standing.power()).power);
  }

  /** Once the boss has fallen, its reward waits. */
  private __challengeHandler(): void {
    const { tid, taskOver, taskTemplate } = App.task.taskVo;
    // The tap is ignored when the task has no step or the scene cannot be left now.
    if (!taskTemplate.step || !App.scene.isCanSwitc()) return;
    withBagRoom(StaticData.CHECK_BAG_SIZE, () => {
      // The reward is dealt with before the rolls are looked at, so it can be claimed during a
      // run. A fight with the boss has to wait until no rolls are left.
      if (taskOver) return TaskMsgProxy.taskComplete(tid);
      if (App.task.rollTimes > 0) return msgTip(Language.getString('kelb_task_10'));
      toMainBoss(BIG_SKILL_WAIT);
    });
  }

  // The roll

  play(wanted: () => void): void {
    this.showAnimation();
    // `wanted` travels as the data of the popup, which calls it when the die lies still. Only then
    // does `ChapterRoll` ask the server and start to count its patience.
    App.ui.popup(this.id, TaskLeaderAnimeView, null, wanted);
  }

  show(chapters: number): void {
    this.rollLab.text = Language.getString('chapter_rolled', chapters);
    // The event makes `ChapterRoll` take the number, and the answer to that hides the dice. The
    // delay leaves time to read it.
    later(this, RESULT_MS, () => DispatcherManager.dispatch(GEvent.TASK_ANIME_OVER));
  }

  rest(): void {
    // The tweens loop without end, so they have to be removed by hand, even from a view that is
    // going away.
    for (const die of this.dice) Tween.removeTweens(die);
    // A disposed view gets no further changes to its parts; `dispose` of the roll can lead here.
    if (this.destory) return;
    showPart(this.rollGroup, false);
    showDot(this.jumpBtn, App.task.mayLeap && !App.taskBar.autoTaskSelected);
  }

  /** Six pictures bounce in two rows, one after the other, until the roll is over. */
  private showAnimation(): void {
    this.rollLab.text = '';
    showPart(this.rollGroup, true);
    for (const [index, die] of this.dice.entries()) {
      // Both rows start alike: the six dice wait 0, 250, 500, 0, 250 and 500 ms.
      const delay = 250 * (index % (DICE / 2));
      // The last roll may have stopped it in the air.
      die.anchorY = 0;
      // Each loop lasts 750 ms whatever the delay, since the last wait takes off what the first
      // one added. So the dice keep their distance from one another.
      Tween.get(die, { loop: true })
        .wait(delay)
        .to({ anchorY: 24 }, 125)
        .to({ anchorY: -4 }, 100)
        .to({ anchorY: 0 }, 25)
        .wait(500 - delay);
    }
  }

  private get dice(): DisplayObject[] {
    return this.numbered('rollImg_', DICE);
  }

  /** Parts that the skin counts from 1. */
  private numbered<Part extends DisplayObject>(name: string, count: number): Part[] {
    // The cast hides a part that the skin lacks; it would come out as undefined.
    const parts = this as unknown as Record<string, Part>;
    return Array.from({ length: count }, (_, index) => parts[`${name}${index + 1}`]);
  }
}

/** The stages of a chapter, as many as the road has stops, and its boss. */
function stagesOf(done: number, total: number): RoadStop[] {
  // Index of the first stage on show. With 10 stages and a first index of 3 the road shows stages
  // 4 to 7; near the end there may be fewer than four.
  const first = firstStop(total, done, STAGES);
  const stages = Array.from({ length: Math.min(total - first, STAGES) }, (_, i): RoadStop => {
    const name = String(first + i + 1);
    // `done` counts the cleared stages, so it is also the index of the next one: after 5 the
    // player stands at stage 6.
    if (first + i === done) return { name, state: 'next', figure: ownFigure() };
    return { name, state: first + i < done ? 'passed' : 'locked' };
  });
  const boss = { name: Language.getString('chapter_boss'), relic: 'crossed-swords', state: 'boss' } as const;
  // The boss closes the row, even when no stage is left before it.
  return [...stages, boss];
}

/** A bonus in thousandths is counted in whole numbers, and told beside the sum. */
function outputText(amount: number, rate: number): string {
  // An amount of 2000 with a rate of 150 gives 2000 * 1150 / 1000 = 2300, with 15 told beside it.
  // Fractions are cut off.
  const text = Language.getString('114', Math.trunc((amount * (1000 + rate)) / 1000));
  return rate > 0 ? `${text} (${Language.getString('public068', rate / 10)})` : text;
}
