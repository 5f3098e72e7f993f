/*
 * Shows the egg, its grade and the wins of others, and runs the draws. A tap goes through play
 * into the shared flow, which sends the request and takes the prizes from the update event; hatch
 * then plays them out and calls done. The score lives in luckyEggsVO and may be new before the
 * rocking ends, so the grade is redrawn only when no draw is playing or when the flow has settled.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { countToEnd } from '#activities/countToEnd';
import { drawTimes } from '#activities/draws/DrawPage';
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Button, Ease, type Group, type Label, type ProgressBar, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { cradle, gradeOf, isRewardWaiting, songOf, today } from './activities.ts';
import { LuckyEggPreviewPopui } from './LuckyEggPreviewPopui.ts';
import { LuckyEggRankPopui } from './LuckyEggRankPopui.ts';
import { LuckyEggRewardPopui } from './LuckyEggRewardPopui.ts';
import type { EggAward } from './LuckyEggsManager.ts';
import { LuckyEggsMsgProxy } from './LuckyEggsMsgProxy.ts';

/** By grades. */
const EGGS = ['bronze-egg', 'silver-egg', 'egg', 'jade-egg'];
/**
 * In the same order as EGGS, so one index serves both.
 */
const NAMES = ['hatch_grade_1', 'hatch_grade_2', 'hatch_grade_3', 'hatch_grade_4'] as const;
/**
 * Angles in degrees. The last is 0, so that the egg stands upright again when the rocking ends.
 */
const SWING = [7, -7, 7, -7, 7, 0];
/**
 * Milliseconds. Six swings of 100, then 400 for the light and 500 to look at it: the prizes open
 * after 1500.
 */
const [STEP, HATCH, LOOK] = [100, 400, 500];
/** So many wins of others pass by. */
const NEWS = 7;

/** An egg in a cradle. Whoever rocks it hears something fall out, and it grows. */
export class LuckyEggsFrame extends BaseUI {
  /**
   * Only declared, because the parts come from the skin by their ids. A real field would be set to
   * undefined when the object is made.
   */
  declare eggGroup: Group;
  declare eggImg: SubjectView;
  declare flashImg: SubjectView;
  declare levelNameLab: Label;
  declare culTxt: Label;
  declare culPro: ProgressBar;
  declare records: WonRecords;
  declare previewRewGroup: PreviewList;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare rankBtn: Button;
  declare boxBtn: Button;
  declare rewardBtn: Button;
  declare helpBtn: Button;
  /**
   * Made in initEvent, so play and the update listener can't be used before that.
   */
  private flow!: PrizeDraw<readonly EggAward[]>;

  override initView(): void {
    this.flashImg.visible = false;
    showPart(this.helpBtn, App.tavrelSDK.is4399Game());
    // Key 83_6, apart from the five qualities of the preview popup. Only the ids are taken, with 0
    // in place of the count.
    this.previewRewGroup.goods = TemplateManager.getPreviewGInfo(83, 6).flatMap(({ tid }) =>
      goodsList(`${tid},0`),
    );
  }

  override initEvent(): void {
    const { oneBtn, tenBtn } = this;
    this.flow = new PrizeDraw<readonly EggAward[]>({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.LUCKY_EGGS_UPDATE,
      // The same event also tells of changes without prizes, such as a claimed reward. A missing
      // or empty list becomes undefined, so that it isn't taken for a draw's result.
      result: (won?: readonly EggAward[]) => (won?.length ? won : undefined),
      reveal: (won, done) => this.hatch(won, done),
      settled: () => this.updateGradeView(),
    });
    // Read once for both buttons. It is 0 if the config names no goods.
    const song = songOf();
    const events = [GEvent.GOODS_UPDATE, GEvent.LUCKY_EGGS_UPDATE];
    for (const [button, count] of [
      [oneBtn, 1],
      [tenBtn, 10],
    ] as const) {
      button.show({
        label: Language.getString('luckyEggs01', count),
        goods: `${song},${count}`,
        draw: (price) => this.play(count, price as string),
      });
      // Each button asks for its own count: with four songs the single draw has a dot and the draw
      // of ten has none.
      dots(this, { on: button.drawBtn, rule: () => heldCount(song) >= count, events });
    }
    dots(this, { on: this.rewardBtn, rule: isRewardWaiting, events });
    this.onTap(this.rankBtn, () => App.ui.popup(null, LuckyEggRankPopui));
    this.onTap(this.boxBtn, () => App.ui.popup(null, LuckyEggPreviewPopui));
    this.onTap(this.rewardBtn, () => App.ui.popup(null, LuckyEggRewardPopui));
    this.onTap(this.helpBtn, () =>
      App.ui.popup(
        null,
        CelebrityPopup,
        Language.getString('hatch_title'),
        Language.getString('hatch_rules'),
      ),
    );
    // During a draw the new score would give away the growth before the egg has rocked, so this
    // waits for settled.
    this.listen(GEvent.LUCKY_EGGS_UPDATE, () => {
      if (!this.flow.isPlay) this.updateGradeView();
    });
    closeWhenOver(this, cradle);
  }

  override initData(): void {
    this.updateGradeView();
    this.records.show({
      lines: () => this.news,
      none: Language.getString('draw_nobody'),
      event: GEvent.LUCKY_EGGS_UPDATE,
    });
    const tell = (note: string) => setScene(this, { note });
    // The end is looked up through a function, and is undefined on a day without an egg. The first
    // text shows the time left, the second that it is over.
    countToEnd(
      this,
      () => today(cradle)?.endTime,
      (left) => tell(Language.getString('public050', DateUtil.formatDateBySec4(left))),
      () => tell(Language.getString('public035')),
    );
  }

  private get news(): string[] {
    // Cut to seven before the empty places are dropped: two empty ones among the first seven leave
    // five lines, and the eighth notice doesn't move up.
    return App.luckyEggs.luckyEggsVO.notices.slice(0, NEWS).flatMap((notice) => {
      const [goods] = notice?.gid ? goodsList(`${notice.gid},1`) : [];
      if (!notice || !goods?.templateInfo) return [];
      const colour = GoodsQuality.getColorStringByQuality(goods.quality);
      // The name is a player's own text, so quoted escapes it before it goes into a line with
      // markup.
      return Language.getString('luckyEggs07', quoted(notice.name), colour, goods.name);
    });
  }

  private updateGradeView(): void {
    const { score } = App.luckyEggs.luckyEggsVO;
    const { grade, target } = gradeOf(score);
    // Grades count from 1, so grade 3 takes index 2. A grade outside the table falls back to the
    // first name and the first egg.
    const name = NAMES[grade - 1] ?? NAMES[0];
    this.eggImg.show({ relic: EGGS[grade - 1] ?? EGGS[0] });
    this.levelNameLab.text = Language.getString(name);
    this.culTxt.text = Language.getString('public022', score, target);
    // Rounded down, so 199 of 200 shows 99 and the bar isn't full too early. Beyond the target it
    // stays at 100, and a target of 0 gives 0 instead of a division by zero.
    this.culPro.value = target ? Math.min(100, Math.floor((score / target) * 100)) : 0;
  }

  private play(count: number, price: string): void {
    // Without an egg today there are no gates to ask, but the proxy then sends nothing either.
    const egg = today(cradle);
    this.flow.start({
      gates: egg ? drawTimes(egg) : [],
      price,
      prizes: StaticData.CHECK_BAG_SIZE,
      send: () => LuckyEggsMsgProxy.sendLuckyEggs(count),
    });
  }

  /** It rocks, and a light comes out of it. */
  private hatch(won: readonly EggAward[], done: () => void): void {
    const goods = won.flatMap(({ tid, count }) => goodsList(`${tid},${count}`));
    const { eggGroup, flashImg } = this;
    // The steps are queued on the tween of the group, not of the egg inside it, so updateGradeView
    // can change the egg without touching the rocking.
    const swing = Tween.get(eggGroup);
    for (const rotation of SWING) swing.to({ rotation }, STEP, Ease.backOut);
    swing
      .call(() => {
        flashImg.visible = true;
        // Set back for every draw, since the last one left the light at 1.2.
        flashImg.scaleX = flashImg.scaleY = 0.2;
        // The light grows on a tween of its own, so the queue has to wait just as long before it
        // goes on.
        Tween.get(flashImg).to({ scaleX: 1.2, scaleY: 1.2 }, HATCH, Ease.backOut);
      })
      .wait(HATCH)
      .call(() => tellWon(goods))
      .wait(LOOK)
      .call(() => {
        // The light goes first, then done gives control back to the flow, and the prizes open
        // last. Without done the draw would never be reported as finished.
        flashImg.visible = false;
        done();
        showPrizes(goods);
      });
  }

  override removeEvent(): void {
    // Both parts have tweens of their own. Left running, they would go on to call done and open
    // the prizes after the window has closed.
    for (const part of [this.eggGroup, this.flashImg]) Tween.removeTweens(part);
  }
}
