/*
 * Draws one page of the armour: a list of pieces, the level of the suit they form, and how many
 * pieces are ready for the next level. Subclasses supply the two growths, the counting rule, the
 * popup and the dot. `initData` fills the list once, and from then on changes of either growth
 * only run `update`, as the list items redraw themselves.
 */
import { App } from '#core/App';
import { HELD_EVENTS } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { headroom } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import { followGrowth } from '#widgets/growth/followGrowth';
import { type ArmourRecord, armourGives, PIECES, SUIT } from './growth.ts';
import type { ArmourPiece } from './HarmonyArmorStepItem.ts';

type EntryButton = Button & { artImg: Image };

/** All pieces around the suit that they make up. */
export abstract class ArmourPage extends BaseUI {
  /**
   * The parts are only declared, since a real field would start as undefined and could wipe out a
   * value already assigned to it.
   */
  declare itemList: List;
  declare suitBtn: Button;
  declare giftBtn: EntryButton;
  declare suitLab: Label;
  declare levelLab: Label;
  /** What its next level takes. */
  declare nextLab: Label;
  /**
   * Subclasses set these as fields, which get their values only after the constructor of this
   * class has finished. Read them in the init hooks or later, never in a constructor here.
   */
  protected abstract readonly pieces: Growth<ArmourRecord>;
  protected abstract readonly suit: Growth<ArmourRecord>;
  protected abstract readonly type: number;
  protected abstract readonly tip: string;
  /** How many pieces are as far as a level of the suit asks for. */
  protected abstract count(level: number): number;
  protected abstract readonly dot: 'checkArmorStepSuitRed' | 'checkArmorGradeSuitRed';

  override initView(): void {
    this.giftBtn.artImg.source = 'icons/sign/present.png';
  }

  override initEvent(): void {
    this.suitBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(UIConst.GOD_WILL, this.tip));
    this.giftBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('HarmonyArmorRewardFrame'));
    // A growth may name one event or several; `flat` makes a plain list of either.
    const events = [this.suit.event].flat();
    dots(
      this,
      { on: this.suitBtn, rule: () => RedPointUtils[this.dot](), events },
      {
        on: this.giftBtn,
        rule: () => RedPointUtils.checkArmorGiftRed(),
        events: [...events, ...HELD_EVENTS, GEvent.HARMONY_ARMOR_GIFT_STATUS],
      },
    );
    // Both growths matter: the suit gives the current level, while the pieces change the count
    // towards the next one.
    for (const growth of [this.suit, this.pieces]) followGrowth(this, growth, () => this.update());
  }

  override initData(): void {
    const { pieces, type } = this;
    // Parts without a template are left out, so the list can be shorter than `partsOf` suggests.
    const shown = partsOf(pieces).flatMap((part): ArmourPiece[] => {
      const temp = templateOf(pieces, part);
      return temp ? [{ temp, type }] : [];
    });
    this.itemList.dataProvider = new ArrayCollection(shown);
    this.update();
  }

  /**
   * Runs after the list is filled and again on each change. The count looks one level ahead: at
   * suit level 2 it shows how many pieces meet level 3, out of `PIECES`. At the top there is no
   * next level to count for, so a fixed text stands there instead.
   */
  private update(): void {
    this.suitLab.text = templateOf(this.suit, SUIT)?.name ?? '';
    const { grade: level } = headroom(this.suit, SUIT);
    const isTop = level >= this.suit.top(SUIT);
    this.levelLab.text = Language.getString('harmony_suit_level', level);
    this.nextLab.text = isTop ? Language.getString('public014') : `${this.count(level + 1)}/${PIECES}`;
    setScene(this, {
      name: Language.getString('harmony_armour_title'),
      note: Language.getString('power_held'),
      value: armourGives(App.harmony).p1 ?? 0,
      relic: 'lamellar',
    });
  }
}
