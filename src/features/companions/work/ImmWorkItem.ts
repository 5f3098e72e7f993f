/*
 * Draws one place at work as a gallery card, with a lock and the opening conditions beneath while
 * it is closed. The one at work is looked up from the current data by the worker getter, which
 * serves the card, the red dot and the tap alike, so nothing has to be stored between draws.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Events, type Label, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GalleryCell } from '#widgets/bodies/GalleryCell';
import { plainCard } from '#widgets/growth/looks/lookCard';
import type { WorkSlot } from '../core/work.ts';

/** A place at work: who is there, or what opens it. A tap tells more of the one at work. */
export class ImmWorkItem extends BaseItemRenderer<WorkSlot> {
  declare itemView: GalleryCell;
  declare condLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      if (this.worker) App.goods.showGoodsDetailsTid(Number(this.worker.cost));
    });
  }

  protected override draw(data: WorkSlot): void {
    const { cond, index, mainType } = data;
    const isOpen = App.imm.workCond(cond);
    this.itemView.data = {
      ...plainCard(companionBy(mainType), this.worker),
      locked: !isOpen,
      dot: !!this.worker && RedPointUtils.ImmBattleOneRedPoint(index, mainType),
    };
    // Emptied for an open place, so that no earlier condition stays on the label.
    this.condLab.text = isOpen ? '' : this.conditions();
  }

  private get worker(): UpgradeTemp | undefined {
    const { mainType, sonType } = this.data;
    // Undefined when the type has no info or the place has nobody; then the dot stays off and a
    // tap does nothing.
    return App.imm.getImmInfoByType(mainType)?.stempDict[sonType];
  }

  /** Any of them opens the place. */
  private conditions(): string {
    const { cond = {}, mainType } = this.data;
    if (mainType === MasterType.PARTNER) return Language.getString('immbatt3', cond[1] ?? 0);
    // A condition that is missing or 0 drops out before the join. With cond {1: 5} just the first
    // text remains; with {1: 5, 2: 3} both stand, joined by the text immpet29.
    const either = [
      cond[1] && Language.getString('immpet28', cond[1]),
      cond[2] && Language.getString('immpet27', cond[2]),
    ];
    return Language.getString('immpet30', either.filter(Boolean).join(Language.getString('immpet29')));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmWorkItem: ImmWorkItem;
  }
}

registerPart('ImmWorkItem', ImmWorkItem);
