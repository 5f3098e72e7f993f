import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sumGoods } from '#core/goods/sumGoods';
import type { RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { DragonRankPopUI } from '../ranks/DragonRankPopUI.ts';
import { MINE_EVENTS } from '../redPoints.ts';
import { SCORE_REWARD, scoreTargets } from '../rules.ts';

/** The gates of the mines while they are closed: when they open, and who has dug most. */
export class DragonNoneView extends BaseUI {
  declare timeLabel: TimeLabel;
  declare leaderLabel: Label;
  declare scoreLabel: Label;
  declare prizeList: PreviewList;
  declare rankBtn: Button;
  declare gotoBtn: Button;

  override initView(): void {
    const prizes = scoreTargets().flatMap((score) => TemplateManager.getPreviewGInfo(SCORE_REWARD, score));
    this.prizeList.goods = sumGoods(prizes);
  }

  override initEvent(): void {
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.DRAGON_CRAFT, DragonRankPopUI),
    );
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('DragonArtifactsView'));
    this.listen(GEvent.GENERAL_RANK_UPDATE, this.updateLeader);
    dots(this, { on: this.rankBtn, rule: () => RedPointUtils.checkScoreReward(), events: MINE_EVENTS });
  }

  override initData(): void {
    const [start] = App.dragon.today;
    const opens = start > App.clock.serverSecond ? start : start + DAY_SECONDS;
    this.timeLabel.countTo(opens, { left: 'mines_opens' });
    this.updateLeader();
  }

  private updateLeader(): void {
    const [first] = (App.rank.getGeneralRankByType(RankType.CROSS_DRGRON_WEEK)?.rank ?? []) as RankVO[];
    this.leaderLabel.text = first
      ? Language.getString('public020', first.name)
      : Language.getString('rank10');
    this.scoreLabel.text = first ? Language.getString('dragoncraft23', first.score || 0) : '';
    const scene = { name: Language.getString('mines_closed'), note: '', value: '' };
    setScene(this, first ? { ...scene, figure: figureOfPlayer(first) } : { ...scene, beast: 'dragon' });
  }
}
