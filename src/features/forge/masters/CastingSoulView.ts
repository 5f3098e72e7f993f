/*
 * Shows the casting of the chosen slot and lets the player raise it with one of three stones,
 * plainly or with luck. The selected place in the stone list picks the entry in SOUL_STONES,
 * castings and luckyCastings alike, so these three must keep the same order. Each update refreshes
 * the stock, settles which stone is selected and then points gains, bar, costs and buttons at the
 * slot. A tap on a soul opens its own popup.
 */
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { costOf, headroom } from '#core/growth/raiseState';
import { MaxLevel } from '#core/tables/MaxLevel';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type ItemEvent, type Label, type List } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { peakText } from '../core/caps.ts';
import { ForgeView } from '../ForgeView.ts';
import { casting, castings, luckyCastings, SOUL_STONES } from './casting.ts';
import { canCast } from './rules.ts';
import { soulLook } from './soulLook.ts';

const SOULS = [1, 2, 3] as const;

/** Casts the chosen slot with one of three soul stones. Beside them stand the three souls. */
export class CastingSoulView extends ForgeView {
  declare gradeLab: Label;
  declare nowNext: NowNext;
  declare levelBar: LevelBar;
  declare capLab: Label;
  declare stoneList: List;
  declare soulList: List;
  declare luckLine: CostLine;
  declare buildBtn: RaiseButton;
  declare rebuildBtn: RaiseButton;
  private readonly stones = new ArrayCollection<CellLook>();
  private readonly soulLooks = new ArrayCollection<CellLook>();
  /** The player may choose a stone that isn't there, to see where to get it. */
  private isPicked = false;

  override initView(): void {
    this.stoneList.dataProvider = this.stones;
    this.soulList.dataProvider = this.soulLooks;
    // The cells are filled before one of them is selected.
    this.showStones();
    this.stoneList.selectedIndex = this.firstStone;
  }

  override initEvent(): void {
    this.stoneList.addEventListener(Events.CHANGE, () => {
      // Marks the choice as the player's own, so that the redraw doesn't move it away from a stone
      // with no stock. The mark falls once the chosen stone is held, and running out later moves
      // the selection on.
      this.isPicked = true;
      this.redraw();
    });
    // The looks are made from SOULS in order, so the place of the tapped cell gives the soul's
    // number.
    this.soulList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) =>
      App.ui.popupByName(
        UIConst.STORE,
        'CastingSoulItemView',
        SOULS[this.soulLooks.getItemIndex(item as CellLook)],
      ),
    );
  }

  protected override updateView(): void {
    const slot = this.equipType;
    // Stock may have changed since the last update, so the counts on the cells are renewed first.
    this.showStones();
    // A stone that has run out leaves its place to the next one.
    if (heldCount(SOUL_STONES[this.stone])) this.isPicked = false;
    else if (!this.isPicked) this.stoneList.selectedIndex = this.firstStone;
    this.soulLooks.replaceAll(SOULS.map(soulLook));
    this.gradeLab.text = peakText(
      'revivie16',
      casting.grade(App.store, slot),
      MaxLevel.CASTATTR_NORMAL_LEVEL,
    );
    const { grade, limit } = headroom(casting, slot);
    const isCapped = grade >= limit;
    // The waiting text is for a limit that can still rise. At CASTATTR_MAX_LEVEL there is nothing
    // to wait for, and none is passed.
    const waits = isCapped && limit < MaxLevel.CASTATTR_MAX_LEVEL ? Language.getString('528') : undefined;
    this.nowNext.follow(casting, slot, { attack: attackMean, waits });
    this.levelBar.follow(casting, slot);
    // The bar and the cap label take turns: exactly one of them is meant to show, depending on the
    // limit.
    showPart(this.levelBar, !isCapped);
    showPart(this.capLab, isCapped);
    // Both buttons follow the selected stone, so this has to come after the selection is settled
    // above.
    this.buildBtn.raise(castings[this.stone], slot);
    this.rebuildBtn.raise(luckyCastings[this.stone], slot);
    // How many soul stones there are stands on their cells.
    this.luckLine.cost = costOf(luckyCastings[this.stone], slot, grade).slice(1);
    showPart(this.luckLine, !isCapped);
  }

  private get stone(): number {
    // A list without a selection has index -1, which would find no stone. It counts as the first
    // one here.
    return Math.max(this.stoneList.selectedIndex, 0);
  }

  /** The plainest that the player has. */
  private get firstStone(): number {
    // With no stone in stock findIndex gives -1, and the first stone is taken all the same.
    return Math.max(
      SOUL_STONES.findIndex((tid) => heldCount(tid) > 0),
      0,
    );
  }

  private showStones(): void {
    this.stones.replaceAll(
      SOUL_STONES.map((tid) => ({
        icon: IconManager.getGoodsSmallIconSrc(tid),
        quality: 4,
        grade: Language.getString('revivie9', heldCount(tid)),
      })),
    );
  }

  override get power(): number {
    return App.store.soulCap + App.store.soulUpCap;
  }

  /**
   * A slot not yet cast shows an empty grade instead of a 0.
   */
  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    return { grade: casting.grade(App.store, slot) || '', dot: canCast(slot) };
  }
}
