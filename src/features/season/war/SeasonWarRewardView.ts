/*
 * Shows the war order of one season, with its points, its track of levels and its quests, and
 * sends off what is bought or claimed there. The season on show is kept as a number and its record
 * is looked up anew each time. Opening the view, switching the season and both update events lead
 * to `updateView`, which redraws all from that record. Taps don't redraw by themselves: a claim or
 * purchase shows once its update event arrives.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import { offerOf } from '../core/prices.ts';
import { type QuestProgress, questTable } from '../core/quests.ts';
import { LEVEL_PRICE, WarOp } from './ops.ts';
import { SeasonWarShowPopUi } from './SeasonWarShowPopUi.ts';
import type { WarQuest } from './SeasonWarTaskItem.ts';
import { claimAll, levelAt, warTrack } from './track.ts';

/** The banner stays below the tabs. */
const SMALL = 0.75;

/** The war order: its levels with what they bring, and the quests whose points lead there. */
export class SeasonWarRewardView extends BaseUI {
  /**
   * `declare` emits no field, so the parts that are filled in from outside this class are not
   * overwritten with undefined.
   */
  declare proLab: Label;
  declare proBar: ProgressBar;
  declare countTimeLab: TimeLabel;
  declare track: RewardTrack;
  declare paidLab: Label;
  declare elevateBtn: Button;
  declare accelerateBtn: Button;
  declare changeSeasonBtn: Button;
  declare oneKeyBtn: Button;
  declare questGroup: DisplayObject;
  declare questList: List;
  /**
   * Bound to the list once in `initView`; later changes replace its contents and not the
   * collection.
   */
  private readonly quests = new ArrayCollection<WarQuest>();
  /**
   * The season on show, which may be the one before the current. It is 0 until `initData` sets it.
   */
  private nowShowSeasonNum = 0;
  /** What the track was built for. */
  private built: unknown;

  override initView(): void {
    this.questList.dataProvider = this.quests;
  }

  override initEvent(): void {
    // The record is looked up when the button is tapped, not when it is wired, so a tap acts on
    // the latest delivery and does nothing without one.
    const on = (button: Button, act: (record: FunnyVo) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => this.record && act(this.record), this);
    on(this.oneKeyBtn, (record) => this.claimAll(record));
    on(this.elevateBtn, (record) => App.ui.popup(UIConst.SEASON_BOSS, SeasonWarShowPopUi, record));
    on(this.accelerateBtn, (record) => this.accelerate(record));
    on(this.changeSeasonBtn, () => this.changeSeason());
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
  }

  override initData(): void {
    // Has to come before the redraw, as `record` depends on it.
    this.nowShowSeasonNum = App.funny.currSeasonNum();
    this.updateView();
  }

  private get record(): FunnyVo | undefined {
    return App.season.warVo(this.nowShowSeasonNum);
  }

  /** The other season whose war order is still there. */
  private get otherSeason(): number | undefined {
    const current = App.funny.currSeasonNum();
    // Toggles between two neighbours: with 3 as the current season, 3 leads to 2 and 2 leads back
    // to 3.
    const other = this.nowShowSeasonNum === current ? current - 1 : current;
    return App.season.warVo(other) && other;
  }

  private changeSeason(): void {
    // Stays where it is if the other season has no war order any more.
    this.nowShowSeasonNum = this.otherSeason ?? this.nowShowSeasonNum;
    this.updateView();
  }

  private updateView(): void {
    const { record, nowShowSeasonNum: season, otherSeason } = this;
    // Without a record the view keeps what it last drew.
    if (!record) return;
    const { isExpired, actData, endTime, bagList } = record;
    const points = actData.p1 ?? 0;
    const needs = App.funny.seasonWarGrade(season);
    // The last entry is what the top level needs. An empty list gives 0, which counts as full and
    // so keeps the bar from dividing by zero.
    const currNeedSorce = needs.at(-1) ?? 0;
    const level = levelAt(points, needs);
    const isFull = points >= currNeedSorce;
    const [name, note] = [Language.getString('season_order'), Language.getString('season_order_level')];
    setScene(this, { name, note, value: level, relic: 'banner', scale: SMALL });
    this.proLab.text = isFull ? 'MAX' : Language.getString('season_order_count', points, currNeedSorce);
    // Rounded down, so the bar can't reach 100 early: 350 of 4800 points give 7.
    this.proBar.value = isFull ? 100 : Math.trunc((points * 100) / currNeedSorce);
    this.countTimeLab.countTo(endTime, { left: 'public050', over: 'public035' });
    const isActive = App.funny.seasonIsActive(season);
    this.paidLab.text = Language.getString(isActive ? 'season_order_active' : 'achievement2');
    this.paidLab.textColor = isActive ? Color.B : Color.D;
    // The paid track is offered while it is neither active nor too late, and only if the record
    // has an offer for it.
    showPart(this.elevateBtn, !isActive && !isExpired && !!offerOf(record));
    // Once the season is over, what lacks can still be bought.
    showPart(this.accelerateBtn, isExpired && !isFull);
    showPart(this.changeSeasonBtn, otherSeason !== undefined);
    const isLit = (one: number) =>
      RedPointUtils.CheckSeasonWarReward(one) || RedPointUtils.CheckSeasonFunnyPoint(one);
    // Lights the switch for what waits in the season that is not on show, which would otherwise go
    // unnoticed.
    showDot(this.changeSeasonBtn, otherSeason !== undefined && isLit(otherSeason));
    showDot(this.oneKeyBtn, RedPointUtils.CheckSeasonWarReward(season));
    // Another delivery has other boxes.
    if (this.built === bagList) this.track.update();
    else this.track.show(warTrack(this, record));
    // Compared by identity above: the same array just updates the track, another one, as after a
    // switch of season, builds it anew. It must be stored after that comparison.
    this.built = bagList;
    this.showQuests(record);
  }

  /** What can be handed in comes first. */
  private showQuests({ actData, bagList, isExpired }: FunnyVo): void {
    // Holds progress by quest key. A quest without an entry counts as 0 for both its status and
    // its progress.
    const known = (actData.p5 ?? {}) as Record<string, QuestProgress | undefined>;
    const due = new Set(App.season.getSeasonTaskGetArr(this.nowShowSeasonNum));
    // Starts from the table and not from the progress, so quests nobody has begun are listed too.
    const quests = Object.keys(questTable() ?? {}).map((key): WarQuest => {
      const { status = 0, process = 0 } = known[key] ?? {};
      // The quests share the id of the first box, so the record must have at least one.
      return { key, status, process, id: bagList[0].id, isOver: isExpired };
    });
    // Due quests get 0 and the rest 1. Keys are strings here while the set holds numbers, hence
    // the conversion.
    const order = (quest: WarQuest) => Number(!due.has(Number(quest.key)));
    // The sort is stable, so each group keeps the order of the table: with 5 due, 1, 5, 9 becomes
    // 5, 1, 9.
    this.quests.replaceAll(quests.sort((a, b) => order(a) - order(b)));
  }

  private claimAll(record: FunnyVo): void {
    // The inner call goes to the function from track.ts, not to this method.
    if (RedPointUtils.CheckSeasonWarReward(this.nowShowSeasonNum)) claimAll(this, record);
    else msgTip(Language.getString('apprentice11'));
  }

  private accelerate({ bagList: [box] }: FunnyVo): void {
    // Built here but sent only once the question is confirmed. The points it brings are drawn
    // through the update event that `initEvent` listens to.
    const buy = () => FunnyMsgProxy.sendSeasonWar(box.id, { op: WarOp.POINTS });
    Alert.show2({
      text: Language.getString('season_order_ask', LEVEL_PRICE),
      confirmCall: () => sendOnce(this, buy, GEvent.FUNNY_USER_UPDATE),
    });
  }
}
