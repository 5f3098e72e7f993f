/*
 * Shows the player's own figure together with a title at its top grade, whatever grade the player
 * has. The title's id comes in as the popup's data when it is opened from a row of the list.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** The player under a title as it looks at its highest grade. */
export class AppellPreviewPopui extends PopUI {
  declare ownView: SubjectView;
  declare titleIcon: AppellIcon;
  declare nameLab: Label;

  protected override draw(title: number): void {
    this.ownView.show({ figure: ownFigure() });
    this.titleIcon.setData(title, MaxLevel.BIG_APPELL_MAX_LEVEL);
    // An unknown id leaves the name empty.
    this.nameLab.text = TemplateManager.getAppellTempById(title)?.name ?? '';
  }
}
