/*
 * Runs the season boss page: it picks a season's record, works out whether the beast can be fought
 * now, and leads into its map. Server data goes through updateView, which sets the scene, the
 * tries and the seconds left until the return; tick then turns these and the daily hours into one
 * waiting text. That text is also state: while it isn't empty, the fight is closed, and the
 * buttons and gates go by it. Heartbeats repeat tick between updates.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { askRank } from '#core/ranks/askRank';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button, Label } from '#engine';
import { prepareBy } from '#hud/base/growing';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { buyTry, type Tries } from '#widgets/fights/Tries';
import { type SceneView, setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { LastRound } from '#widgets/goals/LastRound';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { bossHours } from '../core/dots.ts';
import { recordsOf } from '../core/records.ts';
import { SeasonTab } from '../core/tabs.ts';
import { SeasonBossAwardPop } from './SeasonBossAwardPop.ts';

const BOSS = 30516;
/** It fills its lair. */
const LARGE = 1.5;
const { SEASON_BOSS } = UIConst;

/** The beast of the season: when it is there, how often the player may still fight it, and the way to it. */
export class SeasonBossView extends BaseUI {
  declare challengeBtn: Button;
  declare prepareBtn: Button;
  declare rankBtn: Button;
  declare awardBtn: Button;
  declare helpBtn: Button;
  declare addBtn: Button;
  declare changeSeasonBtn: Button;
  declare preGroup1: PreviewList;
  declare ppTxt: Label;
  declare sceneView: SceneView;
  declare lastRound: LastRound;
  declare revivalTxt: Label;
  /**
   * The p1 of the record on show. The record getter looks it up with this number, so a change
   * needs updateView after it.
   */
  private nowShowSeasonNum = 0;
  /** Seconds until the beast comes back. */
  private lastTime = 0;

  override initView(): void {
    this.preGroup1.goods = TemplateManager.getPreviewGInfo(1208, 1);
    this.ask();
  }

  override initEvent(): void {
    this.onTap(this.challengeBtn, this.challenge);
    prepareBy(this.prepareBtn);
    this.onTap(this.addBtn, () => buyTry(this, this.tries));
    this.onTap(this.awardBtn, () => App.ui.popup(SEASON_BOSS, SeasonBossAwardPop));
    this.onTap(this.rankBtn, () => App.ui.openObiterClose('SeasonRankFrame', 'SeasonBossView'));
    this.onTap(this.changeSeasonBtn, this.changeSeason);
    this.onTap(this.helpBtn, () => {
      const [title, text] = [Language.getString('season_boss'), Language.getString('season_boss_help')];
      App.ui.popup(SEASON_BOSS, CelebrityPopup, title, text);
    });
    // These go to updateView and not to initData, which would throw the player back to the last
    // record after a switch of season.
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateView);
    // Each tick takes one second off lastTime, so the countdown relies on one heartbeat a second.
    this.listen(KsEvent.HEARTBEAT, this.tick);
    // A team meets the beast of its leader.
    this.listen(GEvent.MY_TEAM_UPDATE, this.ask);
    askRank(this, RankType.rank_cross_four_boss, (rank) =>
      this.lastRound.show(Language.getString('season_boss_best'), rank?.list),
    );
  }

  override initData(): void {
    // The page opens on the last record in the list; with none, or with a p1 that is no number, it
    // is 0.
    this.nowShowSeasonNum = Number(recordsOf(BOSS).at(-1)?.p1) || 0;
    this.updateView();
  }

  private ask(): void {
    CommonMsgProxy.getUiData('season_boss');
  }

  private get record(): FunnyVo | undefined {
    return App.funny.getCurrSeasnFunnyByType(BOSS, this.nowShowSeasonNum);
  }

  /** The other season whose beast is still there. */
  private get other(): FunnyVo | undefined {
    return recordsOf(BOSS).find((record) => record !== this.record);
  }

  private get tries(): Tries {
    // The record's p4 holds three numbers in this order: tries at most, tries for sale, and the
    // price of one. Missing ones count as 0, so without a record nothing can be bought.
    const [most = 0, buys = 0, price = 0] = parseNotation(this.record?.p4, 'numbers');
    // Here p1 is the tries left and p3 those already bought: with 5 for sale and 2 bought, 3
    // remain.
    const { p1 = 0, p3 = 0 } = this.record?.actData ?? {};
    return {
      left: () => p1,
      most: () => most,
      buyable: () => buys - p3,
      buys: () => buys,
      price: () => ({ tid: StaticData.TID_POINT_ID, count: price }),
      buy: () => FunnyMsgProxy.sendReceiveReward(this.record?.bagList[0]?.id ?? 0),
      events: [GEvent.FUNNY_USER_UPDATE],
      full: 'season_boss_4',
      soldOut: '304',
      // What nobody can use today is gone tomorrow.
      gates: [{ test: () => !!this.record && !this.isOver, refuse: () => msgTip(this.revivalTxt.text) }],
    };
  }

  private changeSeason(): void {
    // After the switch, other finds the season just left, so the same button leads back. Without
    // another record the number stays as it is.
    this.nowShowSeasonNum = Number(this.other?.p1 ?? this.nowShowSeasonNum);
    this.updateView();
  }

  private updateView(): void {
    const { record, other, tries } = this;
    if (!record) return;
    // In actData, p2 is the server second at which the beast returns and p4 tells whether it
    // lives.
    const { p1: left = 0, p2: back = 0, p4: lives } = record.actData;
    const isAlive = Number(lives) > 0;
    // A return at second 1300, seen at 1000, gives 300. A moment already past gives a negative
    // number, which tick takes as no wait and sets to 0.
    this.lastTime = isAlive ? 0 : back - App.clock.serverSecond;
    // The beast is found by the map that the record names in p2; with no match, the scene falls
    // back to the default figure without a name.
    const { name, res } =
      App.campaign.seasonBossList.find(({ templateInfo }) => templateInfo?.mapid === Number(record.p2))
        ?.templateInfo ?? {};
    setScene(this, { name, beast: String(res || StaticData.BOSS_DEF_ID), scale: LARGE });
    const color = left > 0 ? Color.B : Color.C;
    this.ppTxt.textFlow = Language.getFlow('teamcopy32', color, `${left}/${tries.most()}`);
    showPart(this.addBtn, !record.isExpired);
    showPart(this.changeSeasonBtn, !!other);
    showDot(this.changeSeasonBtn, !!other && App.funny.checkSeasonBtnRedPoint(other));
    // Must come after lastTime is set, since the waiting text and the buttons follow from it.
    this.tick();
  }

  /** Today it doesn't come any more. */
  private get isOver(): boolean {
    // A beast that would return only at or after closing counts as gone for today: with 200
    // seconds left and a return in 300, it is over.
    const { end } = bossHours();
    const now = App.clock.serverSecond;
    return !!this.record?.isExpired || now >= end || (this.lastTime > 0 && now + this.lastTime >= end);
  }

  /** Outside its hours the beast comes at the next opening; within them it comes back after each fall. */
  private tick(): void {
    const { record } = this;
    if (!record) return;
    const { start } = bossHours();
    const now = App.clock.serverSecond;
    // Before the hours this is today's start, after them the start a day later, and 0 while the
    // beast can be met or is about to return. The test for the start comes first, so that an early
    // look isn't sent on to tomorrow.
    const opening = now < start ? start : this.isOver ? start + DAY_SECONDS : 0;
    // The order matters: an expired record, or one that ends before the next opening, must not
    // promise a time. Only then come the wait for the opening and the shorter wait for the return.
    if (record.isExpired || opening > record.endTime) this.wait(Language.getString('public035'));
    else if (opening)
      this.wait(Language.getString('season_boss_time', DateUtil.formatDateBySec5(opening - now)));
    else if (this.lastTime > 0)
      this.wait(Language.getString('turnupboss10', DateUtil.formatDateBySec5(this.lastTime)));
    else this.wait('');
    showDot(this.challengeBtn, RedPointUtils.CheckSeasonBossFightPoint(this.nowShowSeasonNum));
    // Counted down after the text was set, so a fresh 300 is shown as 300 first and as 299 on the
    // next tick.
    this.lastTime = Math.max(0, this.lastTime - 1);
  }

  private wait(text: string): void {
    // The gates of challenge and of tries read this label, so a text here closes the fight and an
    // empty one opens it. Don't use it for other notes.
    this.revivalTxt.text = text;
    showPart(this.challengeBtn, !text);
    this.lastRound.standInFor(!!text, this.sceneView);
    // It needs a text where the challenge button needs none, so the two are never shown together.
    // An expired record shows neither.
    showPart(this.prepareBtn, !!text && !this.record?.isExpired);
  }

  private get gates(): Gate[] {
    const { checkTime } = App.season;
    // Worked out anew for each tap on the challenge button. MapSeasonBossObiter sets checkTime
    // when the player leaves the map: 1030 at second 1000 refuses with 30, and a checkTime of 0
    // lets the player through.
    const wait = checkTime - App.clock.serverSecond;
    return [
      gate(() => this.tries.left() > 0, 'boss4'),
      gate(() => !this.revivalTxt.text, 'turnupboss03'),
      { test: () => wait <= 0, refuse: () => msgTip(Language.getString('moncamp42', wait)) },
    ];
  }

  private challenge(): void {
    const { record } = this;
    if (!record) return;
    enterMap(Number(record.p2), {
      gates: this.gates,
      back: [SEASON_BOSS, SeasonTab.BOSS],
      // The record kept here is the one whose p2 SeasonBossStageItem sends along with a claim, so
      // it has to be the record of the map being entered.
      before: () => {
        this.ask();
        App.campaign.seasonBossFunnyVo = record;
      },
    });
  }
}
