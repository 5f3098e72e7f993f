/*
 * Draws one mine of a floor from two sources: the template in the item's data gives quality and
 * vein, and the record in App.dragon gives the holder. The records change without the item's data
 * changing, so the item listens for both mine events and has itself drawn again. Whether somebody
 * holds the mine is decided by owntime, and almost every control follows from that.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Group, Image, Label, ProgressBar, Rectangle } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { shrinkToStrip } from '#widgets/base/shrinkToFit';
import { showQuality } from '#widgets/bodies/showQuality';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { SMALLEST_NAME } from '#widgets/look/index';
import { MineState } from '../protocol.ts';
import type { FloorMine } from './DragonCraftView.ts';
import { veinOf } from './veins.ts';

/** Under one line, and under two. */
const [LOW, HIGH] = [22, 36];
const WIDTH = 100;

/** A mine of a floor, and who digs there. */
export class DragonMineItem extends BaseItemRenderer<FloorMine> {
  declare groundRect: Rectangle;
  declare veinView: SubjectView;
  declare quaImg: Image;
  declare effectGroup: Group;
  declare proBar: ProgressBar;
  declare labelBg: DisplayObject;
  declare statusLabel: Label;
  declare capLabel: Label;
  declare protectImg: Image;
  declare familyImg: DisplayObject;
  /**
   * Created once in initView; draw merely shows or hides it.
   */
  private effect: MeanEffect | null = null;

  override initView(): void {
    this.effect = this.effectGroup.addChild(App.uiEffFactory.getUIEffect(EffectData.DRAGON_CRAFT_P_SMALL));
    Object.assign(this.effect, { horizontalCenter: 0, verticalCenter: 0 });
  }

  override initEvent(): void {
    this.listen([GEvent.DRAGON_CRAFT_INFO, GEvent.DRAGON_CRAFT_MINE_INFO], this.dataChanged);
  }

  protected override draw({ dragondata, step }: FloorMine): void {
    // Records are kept by floor and then by the grade of the template, and either level may be
    // missing.
    const record = App.dragon.stepAllInfo[step]?.[UpgradeTemplate.getGradeByTid(dragondata.tid)];
    const hue = GoodsQuality.getColorByQuality(dragondata.qua ?? 1);
    showQuality(this.groundRect, hue);
    this.quaImg.source = IconManager.getQuaIcon(dragondata.qua ?? 1);
    this.veinView.show({ relic: veinOf(dragondata.qua) });
    const isHeld = !!record?.owntime;
    // The defaults let the lines below treat a missing record like an empty one.
    const { name = '', cap = 0, ptype = 0, fid, hp = 0, state } = record ?? {};
    // A held mine has two lines, name and power, and needs the strip of 36; otherwise a single
    // status line fits into 22.
    this.labelBg.height = isHeld ? HIGH : LOW;
    this.capLabel.text = isHeld ? Language.getString('public018', NumberUtil.goodsCount(cap)) : '';
    showPart(this.capLabel, isHeld);
    // The fid must not be empty, or a player without a family would see the mark on mines whose
    // holder has none either.
    this.familyImg.visible = isHeld && !!fid && fid === App.family.info.familyId;
    this.protectImg.source = isHeld && ptype ? IconManager.getProtcedIcon(ptype) : null;
    if (this.effect) this.effect.visible = isHeld && !!ptype;
    // A free or closed mine shows a full bar, whatever hp its record carries.
    this.proBar.value = isHeld ? hp : 100;
    // CLOSED counts only while nobody holds the mine: with an owntime set, the holder's name is
    // shown instead.
    const isClosed = !isHeld && state === MineState.CLOSED;
    this.statusLabel.text = isHeld ? name : Language.getString(isClosed ? 'dragoncraft72' : 'dragoncraft01');
    this.statusLabel.textColor = isClosed ? Color.C : Color.F;
    // Fitting comes last because it depends on the text just set, and names differ in length.
    shrinkToStrip(this.statusLabel, WIDTH, SMALLEST_NAME);
  }
}
