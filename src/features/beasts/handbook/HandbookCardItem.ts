/*
 * Draws one page of the handbook and opens its popup on a tap. `draw` sets what depends on the
 * card alone, such as name, picture, paper and effect, and then calls `updateState` for what
 * changes with the player's progress. News about goods or the handbook runs only that second part.
 * The effect is held by the page itself, which has to take it down when it is disposed.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { isReduced } from '#core/gates/isReduced';
import { toChars } from '#core/globals';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Group, type Label, type Rectangle, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import type { HandBookVo } from './HandBookVo.ts';
import { HandbookCardPopUI } from './HandbookCardPopUI.ts';

const SHADE = 0x8d8371;

/** The best plants are pressed on night-blue paper, on which their light can be seen. */
const PAPER = { color: 0xfbf2d9, colorTo: 0xe6d2a4, ink: 0x4a2f12 };
const NIGHT = { color: 0x4a3f78, colorTo: 0x1f1b38, ink: 0xf3e3b4 };

/**
 * The keys do two jobs: a quality that is listed here gets its effect and also the night-blue
 * paper.
 */
const EFFECTS: Record<number, string | undefined> = {
  [GoodsQuality.QUALITY_7]: EffectData.HANDBOOK_GOD1,
  [GoodsQuality.QUALITY_8]: EffectData.HANDBOOK_GOD2,
};

/** A page of the handbook: the plant that is pressed there, or where it grows. */
export class HandbookCardItem extends BaseItemRenderer<HandBookVo> {
  declare pageRect: Rectangle;
  declare effectGroup: Group;
  declare headIcon: ImageIcon;
  declare nameLab: Label;
  declare gradeGroup: DisplayObject;
  declare gradeLab: Label;
  declare awakenLab: Label;
  declare lockImg: DisplayObject;
  declare sourceLab: Label;
  declare redPointImg: DisplayObject;
  private effect: MeanEffect | null = null;
  /**
   * The name of the effect now playing, empty for none.
   */
  private shown = '';

  override initEvent(): void {
    // Reads the data at the moment of the tap, so a page that has been given another card opens
    // the right one.
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, HandbookCardPopUI, null, this.data));
    this.listen([GEvent.GOODS_UPDATE, GEvent.HANDBOOK_UPDATE], this.updateState);
  }

  protected override draw(data: HandBookVo): void {
    const { tid, name = '', qua = 1, cost } = data.temp;
    this.nameLab.text = name;
    this.headIcon.source = IconManager.getHandbookIcon(tid);
    // Qualities 7 and 8 are keys of `EFFECTS` and get the dark paper with light ink. Any other
    // gets the pale one.
    const { color, colorTo, ink } = qua in EFFECTS ? NIGHT : PAPER;
    Object.assign(this.pageRect, { color, colorTo, lineColor: GoodsQuality.getColorByQuality(qua) });
    this.nameLab.textColor = this.sourceLab.textColor = ink;
    // The cost begins with the id of the goods, and `parseInt` stops at the first character that
    // is not a digit, so a count behind it does no harm.
    this.sourceLab.text = sourceOf(Number.parseInt(String(cost), 10));
    this.playEffect(EFFECTS[qua] ?? '');
    this.updateState();
  }

  override dispose(): void {
    // An empty name stops and frees the running effect without starting another.
    this.playEffect('');
    super.dispose();
  }

  private updateState(): void {
    // News can come in before the skin is ready or a card is set.
    if (!this.initFinish || !this.data) return;
    const { grade, awaken, isRed } = this.data;
    this.gradeLab.text = grade > 0 ? toChars(grade) : '';
    showPart(this.gradeGroup, grade > 0);
    this.awakenLab.text = awaken > 0 ? `✦${awaken}` : '';
    // The lock and the place of growth belong to a missing card, the grade to one that is owned.
    this.lockImg.visible = this.sourceLab.visible = grade <= 0;
    // White leaves the colours of the picture as they are. A missing plant is dulled and nearly
    // see-through.
    this.headIcon.tint = grade > 0 ? 0xffffff : SHADE;
    this.headIcon.alpha = grade > 0 ? 1 : 0.3;
    this.redPointImg.visible = isRed;
  }

  /** The best pages shine. */
  private playEffect(name: string): void {
    // A redraw with the same quality must not start the effect anew.
    if (name === this.shown) return;
    this.shown = name;
    // The old effect is stopped and freed before the field is overwritten, as nothing else here
    // refers to it.
    this.effect?.stop();
    GObj.disposeObject(this.effect);
    this.effect = name ? App.uiEffFactory.getUIEffect(name) : null;
    if (this.effect) this.effectGroup.addChild(this.effect);
  }
}

/** Where a plant grows. */
function sourceOf(goods: number): string {
  const template = TemplateManager.getGoodsTempsById(goods);
  // Without a template there is no place to tell, and two switches of the app can hide it as well.
  if (!template || isReduced() || App.funny.hideAll()) return '';
  return Language.getString('knight13', template.outsrc ?? '');
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    HandbookCardItem: HandbookCardItem;
  }
}

registerPart('HandbookCardItem', HandbookCardItem);
