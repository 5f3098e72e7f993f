/*
 * Draws one ancestor's portrait with its gauze, dot and trial count, and opens that ancestor on a
 * tap. Its draw method ties the item to a record through follow and sets picture and name, while
 * updateView paints what can change later. That second step also runs by itself, on global events
 * and through the record's Fun.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import type { AncestorVo } from './AncestorVo.ts';
import { waits } from './dots.ts';
import { stagesOfAll } from './rules.ts';

/** For the name. */
const ROOM = 134;

/** The portrait of an ancestor. Gauze hangs before those who sleep. */
export class AncestorCollectionItem extends BaseItemRenderer<AncestorVo> {
  declare iconView: Image;
  declare maskImg: Image;
  declare actImg: Image;
  declare nameLab: Label;
  declare stageGroup: DisplayObject;
  declare stageLab: Label;
  declare redPointImg: DisplayObject;
  private currVo: AncestorVo | null = null;

  override initEvent(): void {
    // The record is read at the moment of the tap, so an item that was given another record opens
    // the new one.
    this.addEventListener(Events.TOUCH_TAP, () => {
      if (this.currVo) SwitchHelps.openAncestorFrame(this.currVo.sonType);
    });
    this.listen([GEvent.ANCESTOR_INFO, GEvent.KNIGHT_STAR_UPDATE], this.updateView);
  }

  protected override draw(data: AncestorVo): void {
    // This has to come before updateView, which reads currVo and not the argument.
    this.follow(data);
    const { temp } = data;
    this.iconView.source = IconManager.getAncestorIcon(`show_${UpgradeTemplate.getIconIdByTid(temp.tid)}`);
    this.nameLab.text = temp.name ?? '';
    shrinkToFit(this.nameLab, ROOM);
    this.updateView();
  }

  override dispose(): void {
    if (this.destory) return;
    // Lets go of the record first, so that it can't call into an item that is gone.
    this.follow(null);
    super.dispose();
  }

  /** Hears of each change of its record, and of no other. */
  private follow(record: AncestorVo | null): void {
    // Fun holds a single listener. It is cleared only while it is still this item's own, because
    // another item may have taken the same record over since.
    if (this.currVo?.Fun === this.updateView) this.currVo.Fun = null;
    this.currVo = record;
    if (record) record.Fun = this.updateView;
  }

  /**
   * An arrow field keeps `this` when the record calls it, and stays one and the same function,
   * which the comparison in follow needs.
   */
  private readonly updateView = (): void => {
    const { currVo } = this;
    if (!currVo || !this.initFinish) return;
    const { isAct, isCanAct, isTas, custom } = currVo;
    // Picks the pictures of a sleeper: 2 when it can be woken, giving knight_act_bg2_png,
    // otherwise 1.
    const state = isCanAct ? 2 : 1;
    this.redPointImg.visible = waits(currVo);
    this.maskImg.visible = this.actImg.visible = !isAct;
    this.maskImg.source = `knight_json.knight_act_bg${state}_png`;
    this.actImg.source = `knight_json.knight_act${state}_png`;
    // The count of trials shows only for those awake whose isTas isn't set yet.
    const isTested = isAct && !isTas;
    this.stageGroup.visible = isTested;
    this.stageLab.text = Language.getString('ancestors_trials', custom, stagesOfAll());
  };
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    AncestorCollectionItem: AncestorCollectionItem;
  }
}

registerPart('AncestorCollectionItem', AncestorCollectionItem);
