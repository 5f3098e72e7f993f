/*
 * Runs the furnace tab: it shows the spare gear by quality and smelts it in batches of up to nine.
 * A tap on the button copies the waiting pieces into a queue, and sendBatch sends the first of
 * them. The server's prompt leads to batchDone, which adds up the gains and plans the next batch
 * after a short pause. Once the queue is empty, or no answer comes in time, end resets the run and
 * opens the summary. The field giveUp marks a run in progress and keeps goods updates from
 * redrawing the places meanwhile.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  Events,
  type ItemEvent,
  type Label,
  type List,
  motion,
  parseMarkup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { LevelBar } from '#widgets/growth/LevelBar';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { furnaceProgress } from './furnace.ts';

/** The places around the furnace, and so the most pieces that go in at once. */
const MAX_COUNT = 9;
/**
 * The order counts: the quality strip has one entry more at its front, so entry 3 stands for
 * QUALITIES[2], which is 3.
 */
const QUALITIES = [1, 2, 3, 4, 5] as const;
/** Between one batch and the next, so that the player sees what goes in. */
const BREATH = 350;
/** A batch that nobody has answered by then ends the smelting. */
const PATIENCE = 6000;
const FLARE = { look: { scale: 1.12 }, ms: 300 };

/** What smelting has brought, for its summary. */
export interface SmeltSummary {
  exp: number;
  money: number;
  str: number;
  jade: number;
  limitExp?: number;
}

/**
 * A function and not a constant, because batchDone adds to the object in place and end hands it on
 * to the popup. Each run needs its own.
 */
const nothing = (): SmeltSummary => ({ exp: 0, money: 0, str: 0, jade: 0 });

/** Spare gear goes into the furnace, batch after batch. It brings goods, and the furnace rises. */
export class SmeltingView extends BaseUI {
  declare qualityList: List;
  declare slotList: List;
  declare furnaceView: SubjectView;
  declare gradeLab: Label;
  declare levelBar: LevelBar;
  declare countLab: Label;
  declare nextLab: Label;
  declare smeltBtn: Button;
  private readonly places = new ArrayCollection<CellLook>();
  /** Still to come, and in the furnace now. */
  private allSmeltingEquips: GoodsInfo[] = [];
  private currSmeltingEquips: GoodsInfo[] = [];
  private totals = nothing();
  /**
   * Calls off the step that is pending, be it the wait for an answer or the pause before the next
   * batch. While it is set, the view counts as busy.
   */
  private giveUp: (() => void) | undefined;

  override initView(): void {
    this.slotList.dataProvider = this.places;
    this.qualityList.dataProvider = new ArrayCollection<Choice>([
      { text: Language.getString('public120') },
      ...QUALITIES.map((quality) => ({
        text: Language.getString(`forge_quality_${quality}`),
        colour: GoodsQuality.getColorByQuality(quality),
      })),
    ]);
    this.qualityList.selectedIndex = 0;
    this.furnaceView.show({ relic: 'furnace' });
    // The furnace itself stands among the places.
    setScene(this, { relic: 'flame' });
    this.nextLab.textFlow = parseMarkup(Language.getString('smelting44'));
  }

  override initEvent(): void {
    this.qualityList.addEventListener(Events.CHANGE, this.initData, this);
    this.smeltBtn.addEventListener(Events.TOUCH_TAP, this.smelt, this);
    this.slotList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      // Place and piece share an index, as showPieces fills the places in the order of the waiting
      // list. An empty place past its end finds no piece.
      const piece = this.waiting[this.places.getItemIndex(item as CellLook)];
      if (piece) App.goods.showGoodsDetails(piece, false);
    });
    this.nextLab.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.SMELTING, 'SmeltPrePopui', App.player.furnaceGrade),
    );
    this.listen(GEvent.GOODS_UPDATE, this.initData);
    this.listen(GEvent.FURNACE_UPDATE, this.showFurnace);
    this.listen(GEvent.SMELTING_PROMPT, this.batchDone);
  }

  override initData(): void {
    // During a run the places show the queue, not the bag, so updates are skipped here. The call
    // in end catches up on them.
    if (!this.initFinish || this.isBusy) return;
    this.showFurnace();
    this.showPieces(this.waiting);
    App.guide.execute(GuideConst.TYPE_SMELTING, GuideConst.STEP_1, this.smeltBtn);
  }

  override removeEvent(): void {
    App.guide.execute(GuideConst.TYPE_SMELTING, GuideConst.STEP_2);
  }

  private get isBusy(): boolean {
    return !!this.giveUp;
  }

  /** No quality chosen means all. */
  private get selectedQualityArray(): readonly number[] {
    // Entry 0 reads QUALITIES[-1], which is undefined, and so gives the empty list that lets all
    // qualities through.
    const quality = QUALITIES[this.qualityList.selectedIndex - 1];
    return quality ? [quality] : [];
  }

  private get waiting(): GoodsInfo[] {
    const chosen = this.selectedQualityArray;
    return App.goods
      .getCanSmeltingEquip()
      .filter(({ quality }) => !chosen.length || chosen.includes(quality));
  }

  private showFurnace(): void {
    const { player } = App;
    this.gradeLab.text = Language.getString('public013', player.furnaceGrade);
    // The bar gets a function so that it can ask for other grades too; furnaceProgress counts 0
    // points for a grade that is not the present one.
    this.levelBar.play(player.furnaceGrade, (grade) => furnaceProgress(player, grade));
    showPart(this.nextLab, furnaceProgress(player).need > 0);
  }

  private showPieces(pieces: readonly GoodsInfo[]): void {
    // There are always nine looks, so places that have become empty are cleared. With 4 pieces,
    // places 4 to 8 get an empty look.
    const looks = Array.from({ length: MAX_COUNT }, (_, place): CellLook => {
      const piece = pieces[place];
      if (!piece) return {};
      const { revgp = 0 } = piece.templateInfo ?? {};
      return {
        icon: IconManager.getGoodsIconURL(piece.icon),
        quality: piece.quality,
        grade: revgp ? `+${revgp}` : '',
      };
    });
    this.places.replaceAll(looks);
    // Counts the whole list, not just what fits: 19 pieces fill nine places, and the label says
    // 19.
    this.countLab.text = Language.getString('forge_smelt_count', pieces.length);
    const isFull = App.player.emptyEquipBagSize <= StaticData.CHECK_BAG_SIZE;
    showDot(this.smeltBtn, isFull && pieces.length > 0);
  }

  private smelt(): void {
    if (this.isBusy) return;
    this.allSmeltingEquips = this.waiting;
    if (this.allSmeltingEquips.length) this.sendBatch();
    else msgTip(Language.getString('nothing_to_smelt'));
  }

  private sendBatch(): void {
    // Takes the batch off the front of the queue. 19 pieces go as 9, 9 and 1. The queue is a
    // filtered copy, so the splice leaves the bag's own list alone.
    this.currSmeltingEquips = this.allSmeltingEquips.splice(0, MAX_COUNT);
    this.showPieces([...this.currSmeltingEquips, ...this.allSmeltingEquips]);
    // Set before the message goes out, so that the answer finds the view busy. If none comes, end
    // drops the rest of the queue.
    this.giveUp = later(this, PATIENCE, () => this.end());
    GoodsMsgProxy.sendSmeltingEquip(this.currSmeltingEquips.map(({ id, count }) => ({ [id]: count })));
    motion.pulse(this.furnaceView, FLARE.look, FLARE);
  }

  private batchDone(): void {
    // A prompt outside a run, such as one that comes after the wait is over, adds nothing.
    if (!this.isBusy) return;
    // Stops the wait for this batch. Left running, it would end the run in the middle of a later
    // one.
    this.giveUp?.();
    // The prompt brings no amounts to this method, so the gains are read from the templates of the
    // pieces sent. A piece without a template adds 0.
    for (const { templateInfo } of this.currSmeltingEquips) {
      this.totals.exp += templateInfo?.revexp ?? 0;
      this.totals.money += templateInfo?.revGold ?? 0;
      this.totals.str += templateInfo?.revStone ?? 0;
      this.totals.jade += templateInfo?.revjade ?? 0;
    }
    this.currSmeltingEquips = [];
    // Some may have been worn or taken apart since.
    const spare = new Set(App.goods.getCanSmeltingEquip());
    // The set compares objects, not ids, so a piece stays queued only while the bag still lists
    // the same GoodsInfo.
    this.allSmeltingEquips = this.allSmeltingEquips.filter((piece) => spare.has(piece));
    // The pause is kept in giveUp as well, so a tap between two batches cannot start a second run.
    if (this.allSmeltingEquips.length) this.giveUp = later(this, BREATH, () => this.sendBatch());
    else this.end();
  }

  private end(): void {
    const { totals } = this;
    // Must be cleared before initData is called, which returns at once while the view is busy.
    this.giveUp = undefined;
    this.allSmeltingEquips = [];
    this.currSmeltingEquips = [];
    this.totals = nothing();
    this.initData();
    // Nobody may have answered.
    if (Object.values(totals).some((count) => count > 0))
      App.ui.popupByName(UIConst.SMELTING, 'SmeltingPopup', totals);
  }
}
