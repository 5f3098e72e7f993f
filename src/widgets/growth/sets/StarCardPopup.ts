/*
 * Shows one card that grows in two ways, by levels in `growth` and by stars in `stars`. While it
 * has no star, the main button raises `stars`, which activates it; after that `upBtn` does so and
 * the main button is left as the base class set it. `followGrowth` leads to `updateView`, which
 * redraws everything and ends in `updateStars`; the listener for goods runs `updateStars` alone.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import type { Growth } from '#core/growth/Growth';
import { costOf, headroom, player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { Group, Label } from '#engine';
import type { StarRow } from '../../base/StarRow.ts';
import { OutputAlert } from '../../dialogs/OutputAlert.ts';
import { showPart } from '../../dialogs/showPart.ts';
import { followGrowth } from '../followGrowth.ts';
import type { LevelBar } from '../LevelBar.ts';
import type { NowNextStyle } from '../NowNext.ts';
import type { RaiseButton } from '../RaiseButton.ts';
import { RaisePopup } from '../RaisePopup.ts';

/**
 * One of the `starCards`, which it is opened with. It is activated here, and then raised in level and in stars. Its skin
 * is a `StarCardLook`.
 */
export abstract class StarCardPopup extends RaisePopup {
  declare starView: StarRow;
  declare starGroup: Group;
  declare costTxt2: Label;
  declare upBtn: RaiseButton;
  /** Where levels rise by points. */
  declare levelBar: LevelBar | undefined;
  protected abstract readonly stars: Growth;
  private fed = 0;
  protected override readonly style: NowNextStyle = {
    grade: (level) => Language.getString('public028', level),
    attack: attackMean,
  };

  override initEvent(): void {
    super.initEvent();
    followGrowth(this, this.stars, () => this.updateView());
    this.listen(GEvent.GOODS_UPDATE, this.updateStars);
  }

  /**
   * Read anew from the player's state at each use; 0 means that the card is not activated yet.
   */
  protected get star(): number {
    return this.stars.grade(player.stateOf(this.stars), this.part);
  }

  protected override updateView(): void {
    const { growth, part } = this;
    if (!this.initFinish || !part) return;
    const { grade, limit } = headroom(growth, part);
    // The base draws first, so that the settings below for `nowNext`, the button and the cost line
    // have the last word.
    super.updateView();
    const { upgradeBtn, star, style } = this;
    // There are higher levels, but not for this star.
    if (star && grade >= limit && grade < growth.top(part))
      this.nowNext.follow(growth, part, { ...style, waits: Language.getString('knight024') });
    upgradeBtn.lackFirst = star > 0 && !growth.points;
    upgradeBtn.whenShort = star ? (lack) => this.lookFor(lack.tid, lack.count) : null;
    if (!star) {
      upgradeBtn.raise(this.stars, part);
      upgradeBtn.label = Language.getString('public012');
      this.costLine.cost = costOf(this.stars, part, 0);
    } else upgradeBtn.label = Language.getString('public008');
    showPart(upgradeBtn, grade < growth.top(part));
    if (this.levelBar) {
      // It plays what has been gained since.
      if (this.fed !== part) this.levelBar.follow(growth, part);
      // A falsy part has returned above, so the initial 0 matches no card and the first one is
      // followed, too.
      this.fed = part;
      showPart(this.levelBar, star > 0 && grade < growth.top(part));
    }
    this.updateStars();
  }

  private updateStars(): void {
    const { stars, star, part } = this;
    // Goods can change before the skin or the card is there.
    if (!this.initFinish || !part) return;
    this.starView.stars = star;
    const { is } = this.upBtn.raise(stars, part);
    const [cost] = costOf(stars, part, star);
    // Without a star the main button activates the card, so this group stays away, as it does at
    // the top or where no cost is given.
    const isThere = star > 0 && is !== 'top' && !!cost;
    showPart(this.starGroup, isThere);
    if (!isThere) return;
    const { tid, count } = cost;
    const held = heldCount(tid);
    const { name = '' } = TemplateManager.getGoodsTempsById(tid) ?? {};
    // Holding exactly the count is enough: of 5 needed, 5 give `F_S` and 4 give `C_S`.
    const colour = held >= count ? Color.F_S : Color.C_S;
    this.costTxt2.textFlow = Language.getFlow('knight01', name, count, colour, held, count);
  }

  private lookFor(tid: number, count: number): void {
    OutputAlert.show(tid, count);
    this.__closeHandler();
  }
}
