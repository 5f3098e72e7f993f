/*
 * Shows the time until the mines open, the rewards to be earned there and last week's ranking. The
 * rewards are worked out once in initView, the ranking is requested in initEvent and shown when it
 * arrives, and initData sets the countdown and the scene.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sumGoods } from '#core/goods/sumGoods';
import { askRank } from '#core/ranks/askRank';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type Button, type DisplayObject, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { LastRound } from '#widgets/goals/LastRound';
import { DragonRankPopUI } from '../ranks/DragonRankPopUI.ts';
import { MINE_EVENTS } from '../redPoints.ts';
import { LAST_WEEK_RANK, SCORE_REWARD, scoreTargets } from '../rules.ts';

/** The gates of the mines while they are closed: when they open, and who has dug most. */
export class DragonNoneView extends BaseUI {
  declare timeLabel: TimeLabel;
  declare lastRound: LastRound;
  /** In its place while nobody has dug. */
  declare wagonImg: DisplayObject;
  declare prizeList: PreviewList;
  declare rankBtn: Button;
  declare gotoBtn: Button;

  override initView(): void {
    // The rewards of every score target are joined into one list, and sumGoods then adds them up,
    // so the player sees the total for reaching all targets.
    const prizes = scoreTargets().flatMap((score) => TemplateManager.getPreviewGInfo(SCORE_REWARD, score));
    this.prizeList.goods = sumGoods(prizes);
  }

  override initEvent(): void {
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.DRAGON_CRAFT, DragonRankPopUI),
    );
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('DragonArtifactsView'));
    askRank(this, LAST_WEEK_RANK, (rank) => {
      // The ranking may be missing, and a row without a score is shown with 0.
      this.lastRound.show(Language.getString('mines_last_week'), rank?.list, ({ score = 0 }) =>
        Language.getString('dragoncraft23', score),
      );
      // This follows show, so that the choice between ranking and wagon rests on the list just
      // given.
      this.lastRound.standInFor(true, this.wagonImg);
    });
    // The ranking button carries the dot for score rewards and is checked again at each of the
    // MINE_EVENTS.
    dots(this, { on: this.rankBtn, rule: () => RedPointUtils.checkScoreReward(), events: MINE_EVENTS });
  }

  override initData(): void {
    const [start] = App.dragon.today;
    // Once today's start has come, the next one is a day later: with a start at 36000 and the
    // clock at 40000, the countdown runs to 122400. The very second of the start already counts as
    // past.
    const opens = start > App.clock.serverSecond ? start : start + DAY_SECONDS;
    this.timeLabel.countTo(opens, { left: 'mines_opens' });
    setScene(this, { name: Language.getString('mines_closed'), note: '', value: '', beast: 'dragon' });
  }
}
