/*
 * Keeps one race on show: header, countdown, the next stage with its claim button, and the rank
 * board. Subclasses supply the race, the stage popup and the help; `race` is a getter read anew at
 * each use, so the page can pass from one race to another without being rebuilt. The header comes
 * from `race.record()`, the reward from `stageOf`, and the ranking from the store in `App.rank`,
 * which `ask` requests and GENERAL_RANK_UPDATE announces. The first race found builds the board,
 * and later ones only request their ranking.
 */
import { bannerOf } from '#activities/banner';
import { words } from '#activities/words';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { HELD_EVENTS } from '#core/goods/held';
import { askIfOlder } from '#core/net/askIfOlder';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot, showDue } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { CLOSED } from './activities.ts';
import { isStageDue, prizesOf, type Race, stageOf } from './races.ts';
import type { SoaringRewView } from './SoaringRewView.ts';
import { claimStage, showProgress } from './stageParts.ts';

/** A race: who leads, what counts, how long it lasts, and the next reward along the player's own way. */
export abstract class RacePage extends BaseUI {
  /**
   * `declare` creates no field, so construction can't overwrite these parts with undefined. Their
   * names are the ids in the skin and have to change together with them.
   */
  declare board: RankBoard;
  declare nextTitleTxt: Label;
  /** Which goods count, and since when the ranking stands so. */
  declare updateTxt: Label;
  declare timeTxt2: Label;
  declare timeTxt: TimeLabel;
  declare soarDayItemImg: ImageIcon;
  declare targetTxt: Label;
  declare rewardGroup: List;
  declare receiveBtn: Button;
  declare receivedImg: DisplayObject;
  declare descBtn: Button;
  declare refreshBtn: Button;
  declare boxBtn: Button;
  /** The least milliseconds between two requests of the ranking. */
  protected readonly pause: number = 60_000;
  /** The race that is on show, and its end: at midnight another one may take its place. */
  private shown = '';
  /**
   * Set once a race has been found; from then on a new race asks for its ranking instead of
   * building the board again.
   */
  private isAsked = false;
  /** `GApp.timer` when the player last asked by hand. */
  private refreshed = Number.NEGATIVE_INFINITY;

  protected abstract get race(): Race;
  protected abstract get stagePopup(): new () => SoaringRewView;
  protected abstract help(): void;

  /**
   * Requests of this page's ranking go through here, so a subclass can swap the message in one
   * place.
   */
  protected ask(): void {
    RankMsgProxy.sendGeneralRank(this.race.rank);
  }

  private get ranked(): number | undefined {
    // The ranking may stand under another record than the one that names goods and time: the day
    // race has its own `ranked`, the others fall back to `record`.
    return (this.race.ranked ?? this.race.record)()?.id;
  }

  private get standing() {
    return App.rank.getGeneralRankByType(this.race.rank, this.ranked);
  }

  override initEvent(): void {
    this.onTap(this.descBtn, this.help);
    this.onTap(this.refreshBtn, this.refresh);
    this.onTap(this.boxBtn, () => GObj.create(this.stagePopup).show());
    this.onTap(this.receiveBtn, () => {
      // Looked up at the tap, not at the last drawing, because the next stage may have moved on
      // since then.
      const stage = stageOf(this.race);
      if (stage) claimStage(this, this.race, stage);
    });
    this.listen(GEvent.FUNNY_USER_UPDATE, this.draw);
    // New records can mean another race, so this goes through `initData`; progress of the player
    // alone needs just `draw`.
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.initData);
    this.listen(HELD_EVENTS, this.updateDot);
    this.listen(KsEvent.HEARTBEAT, this.renew);
  }

  override initData(): void {
    const record = this.race.record();
    if (!record) return;
    this.draw();
    // The drawing is renewed each time, but countdown and ranking only for a new pair of id and
    // end. Record 7 ending at 5000 gives "7_5000"; an update with the same pair stops here, so it
    // neither restarts the clock nor sends a request.
    const race = `${record.id}_${record.endTime}`;
    if (race === this.shown) return;
    this.shown = race;
    this.timeTxt.textColor = Color.B;
    // Counts to the close of the ranking, not of the activity: an end at 90000 gives 86400.
    this.timeTxt.countTo(record.endTime - CLOSED, { left: 'public072', over: 'public073' });
    if (this.isAsked) this.ask();
    else this.showBoard();
    this.isAsked = true;
  }

  private showBoard(): void {
    // The callbacks read `this.race` and `this.standing` when they run, so the board built for the
    // first race also serves the next one.
    this.board.show(this.race.rank, {
      value: (score) => Language.getString('soaring1', score),
      goods: (place) => prizesOf(this.race, place),
      ask: (view, _rank, take) => {
        const show = () => {
          const { rank: list = [], myrank: place, myscore: score } = this.standing ?? {};
          take({ list, place, score });
          this.drawTime();
        };
        const ask = () => void askIfOlder(this.standing?.rtime, () => this.ask(), this.pause - 1);
        // The event carries the ranking that changed; others are ignored.
        view.listen(GEvent.GENERAL_RANK_UPDATE, (changed) => changed === this.race.rank && show());
        ask();
        keepNew(view, ask);
        // What is stored already appears at once, and the answer to the request follows through
        // the event. Without a stored ranking the list is empty.
        show();
      },
    });
  }

  /** Title, goods, and the player's own way. */
  private draw(): void {
    const record = this.race.record();
    if (!this.initFinish || !record) return;
    const { p1, p4 } = record;
    // A missing or non-numeric `p1` becomes 0, and the lookups below then fall back to empty
    // values.
    const goods = Number(p1) || 0;
    this.nextTitleTxt.text = p4 ? words(p4) : '';
    this.soarDayItemImg.source = IconManager.getGoodsIconURL(TemplateManager.getGoodsTempsById(goods)?.icon);
    this.updateTxt.text = Language.getString(
      'togethergift9',
      TemplateManager.getGoodsTempsById(goods)?.name ?? '',
    );
    setScene(this, { name: words(record.describe), relic: bannerOf(record) });
    this.drawTime();
    const stage = stageOf(this.race);
    // The header is complete by now; only the reward parts need a stage.
    if (!stage) return;
    showProgress(this.targetTxt, stage);
    this.rewardGroup.dataProvider = new ArrayCollection(stage.bag.getGoods());
    showPart(this.receiveBtn, !stage.isTaken);
    showPart(this.receivedImg, stage.isTaken);
    showDue(this.receiveBtn, stage.isReached);
    this.updateDot();
  }

  private drawTime(): void {
    const { standing } = this;
    const { endTime = 0 } = this.race.record() ?? {};
    if (!this.initFinish || !standing) return;
    const { utime = 0 } = standing;
    // The time shown never lies past the end: a ranking of 5100 in a race ending at 5000 shows
    // 5000. Without a `utime` the label stays empty.
    const time = DateUtil.formatDateBySec1(Math.min(utime, endTime));
    this.timeTxt2.text = utime ? Language.getString('togethergift7', time) : '';
  }

  private updateDot(): void {
    if (this.initFinish) showDot(this.boxBtn, isStageDue(this.race));
  }

  /** While somebody looks at it, the ranking stays young. */
  private renew(): void {
    const { standing } = this;
    // Stamping the stored ranking as soon as a request goes out keeps the following heartbeats
    // from asking again before the answer is there.
    if (this.stage && standing && askIfOlder(standing.rtime, () => this.ask(), this.pause - 1))
      standing.rtime = GApp.timer;
  }

  private refresh(): void {
    // The first tap is due because `refreshed` starts at minus infinity. With a pause of 60000,
    // after a tap at 100000 one at 150000 is refused and one at 160000 passes; a refused tap
    // doesn't lengthen the wait.
    const isDue = GApp.timer - this.refreshed >= this.pause;
    msgTip(Language.getString(isDue ? 'togethergift11' : 'togethergift10'));
    if (!isDue) return;
    this.refreshed = GApp.timer;
    this.ask();
  }
}
