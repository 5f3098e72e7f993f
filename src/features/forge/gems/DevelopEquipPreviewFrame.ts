/*
 * Fills a popup that sums up one slot of the gear. The slot and its piece are settled first, then
 * one pass writes the header, the strengthening and stars, the sections and the lists, and only
 * then does the popup open. What belongs to the slot (grades, stars, gems, casting, evolution) is
 * shown even when no piece is worn, while what belongs to the piece is left out. Parts with
 * nothing to show are hidden together with their headings.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { wornBag } from '#core/goods/bags';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import type { AttrDataItem } from '#core/text/AttributeTemplate';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { GeneralStarView } from '#widgets/base/GeneralStarView';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import type { Section } from '#widgets/goods/details/goodsKinds';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { SLOTS, slotName, slotNumber } from '../core/slots.ts';
import { shownAttack, strengthened } from '../strengthen/growth.ts';
import { HOLES } from './gems.ts';
import {
  baseSection,
  castingSection,
  evolutionSection,
  lineRecords,
  smeltSection,
  starPercent,
} from './previewSections.ts';

const STARS = 10;
/**
 * At 36 × 0.52 = 18.72 a star, ten of them take about 187 of the 190 that the skin gives to
 * starGroup.
 */
const STAR = { width: 36, scale: 0.52 };
const litStar = (tier: number) => `game_json.big_star_${tier}_png`;
/**
 * The element's number and _png complete this name, so element 3 needs the frame that ends in
 * title_3_png. The content of the gems lists these frames for elements 1 to 5.
 */
const ELEMENT = 'frametipshd_json.frame_element_tips_title_';

/** All that makes up a slot of the gear: its piece, and what each way of the forge adds to it. */
export class DevelopEquipPreviewFrame extends PopUI {
  /**
   * Apart from titleLab, these names are also the ids in the skin of this popup, so a part has to
   * be renamed in both places.
   */
  declare titleLab: Label;
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare fightView: PowerView;
  declare strengthenGroup: DisplayObject;
  declare strengthenLab: Label;
  declare starLab: Label;
  declare starGroup: DisplayObject & { addChild: (star: DisplayObject) => unknown };
  declare elementImg: DisplayObject & { source: string | null };
  declare baseList: List;
  declare wayList: List;
  declare randomTitle: DisplayObject;
  declare randomList: List;
  declare gemTitle: DisplayObject;
  declare gemList: List;
  declare legendTitle: DisplayObject;
  declare legendList: List;
  declare castTitle: DisplayObject;
  declare castList: List;
  private equipType = 0;
  /**
   * Undefined while the slot is empty; the methods below have to cope with that.
   */
  private piece: GoodsInfo | undefined;

  /** Shows a slot with the piece that is worn there, or with another one. */
  override show(slot = 0, piece?: GoodsInfo | null): void {
    this.equipType = slot;
    // Takes the first piece of the list, or undefined where the list is empty. A null piece counts
    // as none given, so the worn one is looked up.
    [this.piece] = piece ? [piece] : App.goods.getGoodsListByBagAndType(wornBag(slot), slot);
    this.fill();
    super.show();
  }

  /**
   * Reads equipType and piece, so both must be set before it is called.
   */
  private fill(): void {
    const { piece, equipType } = this;
    this.goodsItem.data = piece ?? null;
    this.titleLab.text = slotName(equipType);
    this.nameLab.text = piece?.name ?? slotName(equipType);
    this.fightView.update(piece && App.goods.getEquipTotalFight(piece));
    this.showGrades(equipType);
    // Without a piece the section is undefined, which showSections drops, and the list is hidden.
    showSections(this.baseList, piece && baseSection(piece, starPercent(equipType)));
    showSections(
      this.wayList,
      castingSection(equipType),
      evolutionSection(equipType),
      piece && smeltSection(piece),
    );
    // Gems are looked up by slotNumber and not by the slot itself. An empty hole becomes null
    // instead of being filtered out, so the list keeps one row for each hole.
    const slot = slotNumber(equipType);
    this.gemList.dataProvider = new ArrayCollection(
      HOLES.map((hole) => App.goods.getCurrEquipGem(slot, hole) ?? null),
    );
    // The god suit has no holes.
    for (const part of [this.gemTitle, this.gemList]) showPart(part, SLOTS.includes(equipType));
    this.showRandom(piece);
    showLines(this.legendTitle, this.legendList, lineRecords(piece?.p6));
    showLines(this.castTitle, this.castList, lineRecords(piece?.p7));
  }

  /**
   * Grades and stars are read from the store by slot, with 0 for a slot that has no entry yet.
   * They don't depend on the piece.
   */
  private showGrades(slot: number): void {
    const grade = App.store.intensifyInfo[slot] ?? 0;
    const { key, value } = strengthened(slot, grade);
    // An attack value is converted for display first; values of other keys are shown as they come.
    const added = key === 'atk' ? shownAttack(value) : value;
    this.strengthenLab.text = Language.getString('role60', added);
    showPart(this.strengthenGroup, grade > 0);
    const star = App.store.upstarInfo[slot] ?? 0;
    this.starLab.text = star > 0 ? Language.getString('public068', starPercent(slot)) : '+0%';
    this.starLab.textColor = star > 0 ? Color.B : 0x0dbafa;
    const stars = new GeneralStarView();
    // The three open keys are the colours of the tiers. For 14 stars, ceil(14 / 10) - 1 = 1, so
    // unlit places take the first colour; for 21 they take the second. Exactly 10 stars still use
    // the grey one.
    Object.assign(stars, {
      open_star_key: [1, 2, 3].map(litStar),
      // Beyond ten stars those of the former colour stay lit.
      close_star_key: star > STARS ? litStar(Math.ceil(star / STARS) - 1) : 'game_json.store_star_off_png',
      star_width: STAR.width,
      scaleX: STAR.scale,
      scaleY: STAR.scale,
      maxStar: STARS,
    });
    // Gets the full count, such as 14, and not the 4 that remain within the tier.
    stars.currStar = star;
    this.starGroup.addChild(stars);
  }

  /**
   * Random attributes and the element both come from p8. A piece without an element clears the
   * image, so that none is left from an earlier piece.
   */
  private showRandom(piece: GoodsInfo | undefined): void {
    const entries = StringUtil.getObjByEqSplit(String(piece?.p8 ?? '')).sort(
      AttributeUtil.sortEquipP8Handler,
    );
    const element = App.goods.getEquipElement(piece?.p8);
    this.elementImg.source = element > 0 ? `${ELEMENT}${element}_png` : null;
    if (element > 0) this.goodsItem.addChild(elementEffect(element));
    showPart(this.randomTitle, entries.length > 0);
    showPart(this.randomList, entries.length > 0);
    // Numbers in the entries become strings, so a row gets an array of texts.
    this.randomList.dataProvider = new ArrayCollection(entries.map((entry) => entry.map(String)));
  }
}

/**
 * Drawn at double size over the item. It takes no touches, so that it doesn't catch taps meant for
 * what lies under it.
 */
function elementEffect(element: number): DisplayObject {
  const effect = UIEffectFactory.instance.getUIEffect(EffectData.TIPS_EFFECT + element);
  return Object.assign(effect, { scaleX: 2, scaleY: 2, touchEnabled: false });
}

/**
 * Callers may pass undefined for a section that doesn't apply. Order is kept, and a list with no
 * section left is hidden.
 */
function showSections(list: List, ...sections: readonly (Section | undefined)[]): void {
  const own = sections.filter((section) => !!section);
  showPart(list, own.length > 0);
  list.dataProvider = new ArrayCollection(own);
}

/**
 * Title and list appear or vanish together, so no heading stands over an empty list. The records
 * are read-only, hence the copy for the collection.
 */
function showLines(title: DisplayObject, list: List, records: readonly AttrDataItem[]): void {
  showPart(title, records.length > 0);
  showPart(list, records.length > 0);
  list.dataProvider = new ArrayCollection([...records]);
}
