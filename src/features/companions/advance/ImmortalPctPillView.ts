import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { SHARED } from '#core/growth/Look';
import { headroom } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { PillView } from '#widgets/growth/looks/PillView';
import { pillStars } from '../core/growth/lines.ts';

/** Figures of `getPctPillInfo`: so many stars raise the limit, up to a total of so many. */
const STEP = 0;
const LAST = 1;

/** Pills that strengthen a companion in percent. The more stars all of its skins have, the more of them it may eat. */
export class ImmortalPctPillView extends PillView {
  declare starlvLab: Label;
  declare limitLab1: Label;

  /** Takes the companion type. */
  protected override draw(type: number): void {
    const row = companionBy(type);
    if (!row) return;
    this.offer(row.pctPills, SHARED, { text: 'looks_pills_all', inPercent: true });
    this.descTxt.text = Language.getString('imm59', Language.getString(row.name));
    for (const button of [this.useBtn, this.allUseBtn])
      button.whenShort = ({ tid, count }) => {
        OutputAlert.show(tid, count);
        this.dispose();
      };
    this.listen(row.raise.event as string, () => this.showLimit(row));
    this.showLimit(row);
  }

  /** With how many stars it may eat more. */
  private showLimit({ type, pctPills }: Companion): void {
    const stars = pillStars(type, App.imm.getImmInfoByType(type)?.sgradeDict ?? {});
    const step = App.imm.getPctPillInfo(type, STEP);
    const next = (Math.floor(stars / step) + 1) * step;
    const { limit } = headroom(pctPills, SHARED);
    const isLast = stars >= App.imm.getPctPillInfo(type, LAST) || limit >= pctPills.top(SHARED);
    this.starlvLab.text = Language.getString(`immpctprll${type}`, stars);
    this.limitLab1.text = isLast
      ? Language.getString('public014')
      : Language.getString('companions_more_pills', next);
  }
}
