/*
 * Draws one season's climb and starts its fights or asks for its rewards. Every redraw runs
 * through __updateChallengeHandler, which takes the record at index, hands it to App.campaign and
 * after that reads seasonInfo for the road, the progress and the buttons. Taps send a request or
 * enter a map without changing the numbers here; the view catches up when an update event arrives.
 * Levels count through the whole climb in passed, but within the chapter in currLevel.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { howToFight } from '#core/gates/howToFight';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { climb } from '#widgets/bodies/climb';
import { firstStop } from '#widgets/bodies/firstStop';
import { showPart } from '#widgets/dialogs/showPart';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { roadPicture } from '#widgets/look/index';
import { climbsLeft } from '../core/dots.ts';
import { recordsOf } from '../core/records.ts';
import { SeasonTab } from '../core/tabs.ts';
import { STOPS } from './lands.ts';
import { CHAPTER, CopyBag, levelPrize, MORE_CLIMBS, mayGoOn } from './rules.ts';

/**
 * The number under which recordsOf finds the climbs; the tab in feature.ts asks for its record
 * with the same one, so the two must change together.
 */
const COPY = 30515;
/** So many stops at a time have room for their figures. */
const SHOWN = STOPS.length / 2;
/**
 * One land per chapter, in order; showRoad starts again with the first after the last, so chapter
 * 6 would look like chapter 1.
 */
const LANDS = [
  'mist-pine-climb',
  'rain-willow-climb',
  'frost-rock-climb',
  'dusk-gate-climb',
  'aurora-pagoda-climb',
];

/** The climb of a season, a chapter at a time: its road, who waits next, and what that brings. */
export class SeasonCopyView extends BaseUI {
  /**
   * Each of these names is also an id in the skin of this view, so a rename has to be made in both
   * places.
   */
  declare imgBg: Image;
  declare floorList: List;
  declare nameTxt: Label;
  declare challengeTimeTxt: Label;
  declare vipLab: DisplayObject;
  declare progressBar: ProgressBar;
  declare progressTxt: Label;
  declare bigRewardView: BaseItemView;
  declare bigGroup: DisplayObject;
  declare itemGroup: PreviewList;
  declare yiTongGuan: DisplayObject;
  declare challengeBtn: Button;
  declare grindBtn: Button;
  declare nextBtn: Button;
  declare seasonChangeBtn: Button;
  /** Which of two seasons' climbs is on show. */
  private index = 0;

  override initEvent(): void {
    this.onTap(this.challengeBtn, this.challenge);
    this.onTap(this.grindBtn, this.grind);
    this.onTap(this.nextBtn, () => this.ask(CopyBag.CHAPTER));
    this.onTap(this.seasonChangeBtn, this.changeSeason);
    this.onTap(this.vipLab, () => SwitchHelps.openVipView());
    this.floorList.addEventListener(Events.ITEM_TAP, () => this.choose(this.floorList.selectedIndex));
    // challenge, grind and ask don't redraw anything themselves: new numbers reach the screen
    // through these events.
    this.listen([GEvent.UPDATE_ANIMAL_DATAS, GEvent.FUNNY_USER_UPDATE], this.__updateChallengeHandler);
  }

  override initData(): void {
    // Starts with the last record. Without any record the index is -1, record is undefined and the
    // handler returns before it draws.
    this.index = recordsOf(COPY).length - 1;
    this.__updateChallengeHandler();
  }

  /**
   * Looked up anew at each use instead of being kept, so a list that was replaced by an update is
   * seen at once.
   */
  private get record(): FunnyVo | undefined {
    return recordsOf(COPY)[this.index];
  }

  /**
   * Levels cleared since the start of the climb, not of the chapter: 25 means chapter 1 and five
   * levels of chapter 2.
   */
  private get passed(): number {
    return this.record?.actData.p1 ?? 0;
  }

  private get bosses(): Record<number, BossTemp> {
    const { campaign } = App;
    // The levels are known once their list was read.
    return (campaign.seasonCopyList.length && campaign.seasonCopyBossDict[0]) || {};
  }

  /**
   * Keyed by the level's number, so 19 cleared levels give the boss of level 20; undefined when
   * the table has no such level.
   */
  private get next(): BossTemp | undefined {
    return this.bosses[this.passed + 1];
  }

  private __updateChallengeHandler(): void {
    const { record, passed } = this;
    if (!record) return;
    const { campaign } = App;
    // The record goes to App.campaign before seasonInfo is read below, so that both belong to the
    // season on show after changeSeason.
    campaign.seasonCopyFunnyVo = record;
    campaign.seasonCopyFunnyId = record.id;
    const { currLevel, chapter, AllLevel, MaxChapter } = campaign.seasonInfo;
    this.showRoad(currLevel, chapter);
    // The bar runs to the end of the current chapter but counts from the first level: 25 cleared
    // in chapter 2 is 25 of 40, or 62.5 percent.
    const target = Math.min(chapter * CHAPTER, AllLevel);
    this.progressTxt.text = Language.getString('public022', passed, target);
    this.progressBar.value = (passed * 100) / target;
    const [great] = TemplateManager.getPreviewGInfoByKey(levelPrize(target));
    this.bigRewardView.data = great ?? null;
    showPart(this.bigGroup, !!great);
    this.showTries(record);
    const isOver = passed >= AllLevel;
    const isNext = mayGoOn(passed, chapter, MaxChapter);
    showPart(this.yiTongGuan, isOver);
    showPart(this.itemGroup, !isOver);
    showPart(this.nextBtn, isNext);
    showDot(this.nextBtn, isNext);
    this.select();
    // No fight is offered when everything is cleared, when the next chapter has to be opened
    // first, or when the season's record has expired.
    this.showFights(!isOver && !isNext && !record.isExpired);
    // The other season's button gets a dot while climbs are left there and its cleared levels are
    // below AllLevel.
    const others = recordsOf(COPY).filter((other) => other !== record);
    showPart(this.seasonChangeBtn, others.length > 0);
    showDot(
      this.seasonChangeBtn,
      others.some((other) => climbsLeft(other) > 0 && (other.actData.p1 ?? 0) < AllLevel),
    );
  }

  /** The first level on the road. */
  private get first(): number {
    // Turns places in the chapter into places in the list: choose and select subtract it. With a
    // first of 8, the current level 11 sits at place 3.
    return firstStop(CHAPTER, App.campaign.seasonInfo.currLevel, SHOWN);
  }

  /**
   * Lays out the whole chapter and then shows only a part. The player's own figure stands at the
   * current level; the others show their boss, found by its overall number: index 4 in chapter 2
   * is level 1 * 20 + 4 + 1 = 25.
   */
  private showRoad(currLevel: number, chapter: number): void {
    const { bosses } = this;
    this.imgBg.source = roadPicture('battle', LANDS[(chapter - 1) % LANDS.length], STOPS);
    const stops = climb(CHAPTER, currLevel, (index) => {
      const name = String(index + 1);
      if (index === currLevel) return { name, figure: ownFigure() };
      const beast = String(bosses[(chapter - 1) * CHAPTER + index + 1]?.res ?? '');
      return { name, beast };
    });
    this.floorList.dataProvider = new ArrayCollection(stops.slice(this.first, this.first + SHOWN));
  }

  /**
   * The privilege's extra climbs are part of the total and get a second line of their own, which
   * is left out when there are none.
   */
  private showTries(record: FunnyVo): void {
    const more = App.vip.getPrivilegeByVipGrade(App.vip.vipInfo.vipGrade)[MORE_CLIMBS] ?? 0;
    const left = climbsLeft(record);
    const { challenge } = App.campaign.seasonInfo;
    const color = left > 0 ? Color.B_S : Color.C_S;
    const text = Language.getString('martialart27', color, left, challenge + more);
    const bonus = more ? `\n${Language.getString('campaign73', more)}` : '';
    this.challengeTimeTxt.textFlow = parseMarkup(text + bonus);
  }

  // The next level is the only one to choose

  private choose(place: number): void {
    const currLevel = App.campaign.seasonInfo.currLevel - this.first;
    if (place > currLevel) msgTip(Language.getString('animal4'));
    else if (place < currLevel) msgTip(Language.getString('campaign67'));
    // The list has already moved its selection to the tapped stop; this puts it back on the
    // current level.
    this.select();
  }

  private select(): void {
    const { currLevel, chapter, AllLevel } = App.campaign.seasonInfo;
    // Once the chapter is cleared, currLevel equals CHAPTER and no stop is selected, while the
    // name below stays at the last level.
    this.floorList.selectedIndex = currLevel < CHAPTER ? currLevel - this.first : -1;
    this.nameTxt.text = Language.getString('543', chapter, Math.min(currLevel + 1, CHAPTER));
    // After the last level there is no next one, so the prizes stay those of the last.
    const level = Math.min(this.passed + 1, AllLevel);
    this.itemGroup.goods = TemplateManager.getPreviewGInfoByKey(levelPrize(level));
  }

  /** Whoever is far stronger needn't go there. */
  private showFights(mayFight: boolean): void {
    // Either the fight or the duel is offered, never both, since the two buttons share one place
    // in the skin.
    const isDuel = howToFight({ power: powerOf(this.next) }) === 'duel';
    showPart(this.challengeBtn, mayFight && !isDuel);
    showPart(this.grindBtn, mayFight && isDuel);
    const isDue = !!this.record && climbsLeft(this.record) > 0;
    for (const button of [this.challengeBtn, this.grindBtn]) showDot(button, isDue);
  }

  /**
   * Besides answering, it tells the player when no climbs are left, so call it only in response to
   * a tap.
   */
  private mayFight(): boolean {
    const may = !!this.record && climbsLeft(this.record) > 0;
    if (!may) msgTip(Language.getString('animal6'));
    return may;
  }

  private challenge(): void {
    if (this.mayFight()) enterMap(this.next?.mapid ?? 0, { back: [UIConst.SEASON_BOSS, SeasonTab.COPY] });
  }

  private grind(): void {
    const { next } = this;
    // On a slow line the last victory doesn't count yet, and the next fight would be for the same prizes.
    if (isWaiting(this) || !this.mayFight() || !App.scene.isCanSwitc() || !next) return;
    // The animation needs the life, power and prizes of the next level up front, because passed
    // rises only after the server has answered.
    const hp = Number(TemplateManager.getAttriTempsById(next.attrid ?? 0)?.hp);
    const reward = TemplateManager.getPreviewByKey(levelPrize(this.passed + 1)) ?? '';
    // Sends only the request for the duel's bag; the server checks strength and climbs again
    // before it gives anything.
    const won = () => this.ask(CopyBag.DUEL);
    FightAnimationFrame.show(
      next.name,
      powerOf(next),
      hp,
      reward,
      won,
      this,
      undefined,
      String(next.res ?? ''),
    );
  }

  /**
   * Requests go by the id of the bag at this place, and nothing is sent while there is no record.
   * The view itself is the key for sendOnce, the same one that grind passes to isWaiting.
   */
  private ask(place: number): void {
    const bag = this.record?.bagList[place]?.id;
    if (bag) sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(bag), GEvent.FUNNY_USER_UPDATE);
  }

  private changeSeason(): void {
    this.index = (this.index + 1) % recordsOf(COPY).length;
    this.__updateChallengeHandler();
  }
}

/**
 * The power is p1 of the boss's attribute row; a missing boss or row counts as 0.
 */
const powerOf = (boss: BossTemp | undefined): number =>
  Number(TemplateManager.getAttriTempsById(boss?.attrid ?? 0)?.p1) || 0;
