/*
 * Fills a tip with the name, the icon and both effects of the hunt's theme. The theme is taken
 * from currentTheme(), not from the number the popup was opened with.
 */
import { Language } from '#core/text/Language';
import { BaseTipsPopUI } from '#widgets/tips/BaseTipsPopUI';
import { currentTheme } from './themes.ts';

/** What the family's theme does on the hunt, now and next. */
export class FamiyThemePopui extends BaseTipsPopUI<number> {
  override updateView(): void {
    super.updateView();
    this.bottomGroup.visible = this.capLabel.visible = false;
    this.currLab.text = Language.getString('fm_24');
    this.nextLab.text = Language.getString('fm_25');
    const theme = currentTheme();
    // The two headings stand even without a theme.
    if (!theme) return;
    this.skillName.text = theme.name;
    this.currAttrLab.text = theme.effect;
    this.nextAttrLab.text = theme.next;
    this.itemIcon.source = theme.icon;
  }
}
