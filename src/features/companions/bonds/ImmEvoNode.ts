import { canRaise } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label, Rectangle } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { evolution } from '../core/growth/evolution.ts';
import type { ImmotalEvoVo } from '../core/ImmotalEvoVo.ts';

const WAITING = 0.55;

/** A node of an evolution: its name, how far it is, and whether it can go on. A place without one stays empty. */
export class ImmEvoNode extends BaseItemRenderer<ImmotalEvoVo | undefined> {
  declare groundRect: Rectangle;
  declare nameLab: Label;
  declare proLab: Label;
  declare doneImg: DisplayObject;
  declare redImg: DisplayObject;

  override dataChanged(): void {
    const { data: node } = this;
    this.visible = !!node;
    if (!node || !this.initFinish) return;
    const { upgradeTemp, curPro, maxPro, isFinish, preNode, evoId } = node;
    this.nameLab.text = upgradeTemp?.desc ?? '';
    this.proLab.text = isFinish ? '' : Language.getString('public022', curPro, maxPro);
    this.doneImg.visible = isFinish;
    this.alpha = preNode.every((before) => before.isFinish) ? 1 : WAITING;
    this.redImg.visible = canRaise(evolution, evoId);
  }
}
