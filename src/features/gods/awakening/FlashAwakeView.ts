/*
 * Shows the awakening of the chosen form: its parts in a list, its level, what the next level
 * gives and the button that raises it. showForm fills all of this from App.flash, while the cells
 * of the list keep themselves up to date. cardOf and powerOf give the gallery and the power their
 * numbers, counted in awakenings.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { zup } from '#core/zup';
import { ArrayCollection, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { awakeningParts } from '../core/forms.ts';
import { awakened, awakenings, partsReady } from '../core/growth/awakening.ts';
import { FormView } from '../FormView.ts';
import './FlashPartItem.ts';
import { partsCall } from './rules.ts';

/** Where forms awaken: their four parts lead, and the form follows. */
export class FlashAwakeView extends FormView {
  declare partList: List;
  declare lvLab: Label;
  declare tipLabel: Label;
  declare nowNext: NowNext;
  declare awakeBtn: RaiseButton;
  declare maxGradeLab: Label;
  private readonly parts = new ArrayCollection<number>([]);

  override initView(): void {
    this.partList.dataProvider = this.parts;
  }

  override initEvent(): void {
    super.initEvent();
    // A new level of a form or a part changes the grades and dots on the cards.
    this.listen([GEvent.FLASH_GOD, GEvent.FLASH_GOD_ITEM], () => this.itemList.update());
  }

  protected override cardOf({ subType, grade }: LookRecord): Partial<GalleryLook> {
    return {
      grade: grade ? App.flash.getGodLv(subType) : '',
      dot: RedPointUtils.checkAwakeRedPoint(subType) || partsCall(subType),
    };
  }

  /** Of the awakening with its parts. Before it has begun, it counts as it will then. */
  protected override powerOf(form: number): number {
    const { flash } = App;
    // Takes either growth, for the form and its parts rise by different ones. Where there are no
    // attributes or no p1, it adds 0.
    const power = (growth: unknown, part: number, level: number) =>
      attributesAt(growth as Growth, part, level)?.p1 ?? 0;
    // The form's own level counts as at least 1, but its parts count at the level they have. An
    // unbegun form thus shows a preview.
    return awakeningParts(form).reduce(
      (sum, part) => sum + power(awakenings, part, flash.getGodItemLv(part)),
      power(awakened, form, Math.max(flash.getGodLv(form), 1)),
    );
  }

  protected override showForm(form: number): void {
    // Leaves before anything is drawn, so the view keeps what it showed.
    if (!templateOf(awakened, form)) {
      zup.warn(`The form ${form} has no awakening.`);
      return;
    }
    // The cards count awakenings here, and not the levels of the form.
    const level = App.flash.getGodLv(form);
    setScene(this, { note: Language.getString(level ? 'power_held' : 'power_preview') });
    const parts = awakeningParts(form);
    // The first part is enough to tell whether the form has changed. As long as it is the same,
    // the list is left alone and its cells refresh by their own events.
    if (this.parts.getItemAt(0) !== parts[0]) this.parts.replaceAll(parts);
    this.lvLab.text = Language.getString('flash45', level);
    this.nowNext.follow(awakened, form, { lines: 4 });
    const { is } = this.awakeBtn.raise(awakened, form);
    const isTop = is === 'top';
    for (const part of [this.tipLabel, this.awakeBtn]) showPart(part, !isTop);
    showPart(this.maxGradeLab, isTop);
    // At the top the tip is hidden, and there is no next level whose parts could be counted.
    if (isTop) return;
    const { have, need, all } = partsReady(App.flash, form);
    this.tipLabel.textFlow = Language.getFlow(all ? 'flash36' : 'flash37', have, need);
  }
}
