/*
 * Fills one seat with the title of its place and with the name and figure of its holder; a vacant
 * seat gets a substitute text and no figure.
 */
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { SectMember } from '../state/protocol.ts';

/** One of the three seats: who holds it, under the title that comes with it. */
export class LeaderSeat extends BaseUI {
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare titleIcon: AppellIcon;

  show(member: SectMember | null | undefined, title: number): void {
    // The lines below write into parts of the skin, so it has to be complete first.
    this.completeSkin();
    this.titleIcon.setData(title, 1);
    this.nameLab.text = member?.name ?? Language.getString('rank10');
    this.subjectView.show(member ? { figure: figureOfPlayer(member) } : undefined);
  }
}
