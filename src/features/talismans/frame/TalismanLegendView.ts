/*
 * Shows the legends as a list, with the details of the chosen one and a button to wake it. The
 * array shown is built once in initView, and the choice is read as an index into it, so the list
 * and the array must keep the same order. showLegend redraws the details on a new choice, on a
 * change of the legends and when the page opens.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { onRise } from '#widgets/base/onRise';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { legendSkill } from './legendSkill.ts';
import { legends } from './legends.ts';
import './TalismanLegendItem.ts';
import { TalismanLegendSkillDesView } from './TalismanLegendSkillDesView.ts';

const { getSubTypeByTid } = UpgradeTemplate;

/** The talismans of legend: what the chosen one does, and the button that wakes it once it has waited long enough. */
export class TalismanLegendView extends BaseUI {
  declare legendList: List;
  declare skillBtn: Button & { artImg: Image };
  declare activeBtn: RaiseButton;
  declare awakeLab: Label;
  private shown: UpgradeTemp[] = [];

  override initView(): void {
    // A legend without a template turns into an empty array and drops out, so each entry of shown
    // can be drawn.
    this.shown = partsOf(legends).flatMap((legend) => templateOf(legends, legend) ?? []);
    this.legendList.dataProvider = new ArrayCollection<UpgradeTemp>(this.shown);
    this.skillBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    this.legendList.addEventListener(Events.CHANGE, this.showLegend, this);
    // The chosen legend is read at the tap, not when the listener is added.
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.TALISMAN, TalismanLegendSkillDesView, null, this.chosen),
    );
    this.listen(GEvent.TALISMAN_LEGEND_INFO_UPDATE, this.showLegend);
    onRise(
      this,
      GEvent.TALISMAN_LEGEND_INFO_UPDATE,
      () => this.shown.filter((legend) => this.isAwake(legend)).length,
      () => App.uiEffFactory.showEffect(EffectData.APERTURE_MC),
    );
  }

  /** Opens on one that can wake. */
  override initData(): void {
    const ready = this.shown.findIndex(({ tid }) => canRaise(legends, getSubTypeByTid(tid)));
    // findIndex gives -1 when none can wake, and Math.max turns that into the first row.
    this.legendList.selectedIndex = Math.max(ready, 0);
    // Called outright, so the first drawing doesn't depend on the list sending CHANGE for an index
    // set in code.
    this.showLegend();
  }

  private get chosen(): UpgradeTemp | undefined {
    return this.shown[this.legendList.selectedIndex];
  }

  private isAwake({ tid }: UpgradeTemp): boolean {
    return legends.grade(legends.state(), getSubTypeByTid(tid)) > 0;
  }

  private showLegend(): void {
    const { chosen } = this;
    if (!chosen) return;
    const legend = getSubTypeByTid(chosen.tid);
    const isAwake = this.isAwake(chosen);
    // The power is read at grade 1 even for a sleeping legend, so the number is the same before
    // and after waking; only the note beside it differs.
    setScene(this, {
      name: chosen.name,
      note: Language.getString(isAwake ? 'power_held' : 'power_preview'),
      value: attributesAt(legends, legend, 1)?.p1 ?? 0,
      relic: IconManager.getLegendImgById(legendSkill(chosen).picture),
    });
    this.activeBtn.raise(legends, legend);
    showPart(this.activeBtn, !isAwake);
    showPart(this.awakeLab, isAwake);
  }
}
