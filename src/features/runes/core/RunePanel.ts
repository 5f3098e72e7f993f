/*
 * Draws one rune in large from the texts that runeLines prepares for a given style. show() stores
 * rune and style and calls initData(), which fills labels, stars and attribute lines once the view
 * is ready. The lines reach the list through one shared collection, and RuneLineItem draws each of
 * them.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import {
  ArrayCollection,
  type DisplayObject,
  type Group,
  Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import {
  type RuneLine,
  type RuneStars,
  type RuneStyle,
  type RuneTexts,
  runeLines,
  starPicture,
} from './runeLines.ts';

const STAR = 20;

/**
 * A rune in large, with all that a screen says of it: `runePanel.show(rune, 'info')`. Where the part is no higher than its
 * picture, it has no lines.
 */
export class RunePanel extends BaseUI {
  /**
   * These are declared without being defined: a plain class field could overwrite with undefined
   * what the base constructor had already assigned.
   */
  declare goodItem: SubjectView;
  declare nameTxt: Label;
  declare gradeTxt: Label;
  declare cpTxt: Label;
  declare quaTxt: Label;
  declare starGroup: Group;
  declare lockImg: DisplayObject;
  declare attrGroup: DisplayObject;
  declare attrList: List;
  private readonly lines = new ArrayCollection<RuneLine>();
  private shown: { rune: GoodsInfo; style: RuneStyle } | undefined;

  override initView(): void {
    this.attrList.dataProvider = this.lines;
  }

  /** What it says now. A screen may put other texts in their place. */
  show(rune: GoodsInfo, style: RuneStyle): void {
    // Stored before drawing, so that a call which comes before the view is ready is not lost: a
    // later initData() finds it here.
    this.shown = { rune, style };
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.shown) return;
    const { rune, style } = this.shown;
    const texts = runeLines(rune, style);
    this.goodItem.show({ relic: String(rune.icon) });
    this.nameTxt.text = texts.name;
    this.gradeTxt.textFlow = parseMarkup(texts.grade);
    this.cpTxt.textFlow = parseMarkup(texts.power);
    this.quaTxt.text = texts.factor;
    showPart(this.quaTxt, texts.factor !== '');
    this.lockImg.visible = texts.locked;
    this.updateStar(texts.stars);
    this.updateAttrs(texts);
  }

  private updateAttrs({ base, appended, random }: RuneTexts): void {
    const lines = [...base, ...appended, ...random];
    this.lines.replaceAll(lines);
    this.attrGroup.visible = lines.length > 0;
  }

  /**
   * Keeps the images between calls and adds or removes just the difference at the end. With most
   * 10, lit 4 and tier 2, places 0 to 3 take the picture of tier 2 and the other six that of tier
   * 0. Without stars the group is hidden and its images stay.
   */
  private updateStar(stars: RuneStars | undefined): void {
    const { starGroup } = this;
    showPart(starGroup, !!stars);
    if (!stars) return;
    while (starGroup.numChildren > stars.most) starGroup.removeChildAt(starGroup.numChildren - 1)?.dispose();
    while (starGroup.numChildren < stars.most)
      starGroup.addChild(Object.assign(new Image(), { width: STAR, height: STAR }));
    for (const [place, star] of (starGroup.children as Image[]).entries())
      star.source = starPicture(place < stars.lit ? stars.tier : 0, stars.big);
  }
}

/** A line of attributes. */
export class RuneLineItem extends BaseItemRenderer<RuneLine> {
  declare attrTxt: Label;
  private plain = 0;

  override initView(): void {
    // Must be read before the first draw, which overwrites the colour. A renderer may show a
    // coloured line first and a plain one later, and then needs it back.
    this.plain = this.attrTxt.textColor;
  }

  protected override draw(data: RuneLine): void {
    this.attrTxt.textFlow = parseMarkup(data.text);
    // With ?? a colour of 0, which is black, still counts as a colour.
    this.attrTxt.textColor = data.color ?? this.plain;
  }
}
