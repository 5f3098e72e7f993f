/*
 * Pages through the levels of a god's form in a popup. draw finds the form and starts at level 1;
 * from then on both arrows go through showLevel, which fills the scene and decides which arrows
 * remain.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { bodyOf, formTemplate } from '../core/forms.ts';

/** The form that belongs to a god, level by level. */
export class GodWillPreviewFrame extends PopUI {
  declare btn_left: Button;
  declare btn_right: Button;
  private form = 0;
  private level = 1;

  override initEvent(): void {
    this.btn_left.addEventListener(Events.TOUCH_TAP, () => this.showLevel(this.level - 1));
    this.btn_right.addEventListener(Events.TOUCH_TAP, () => this.showLevel(this.level + 1));
  }

  protected override draw(god: number): void {
    // Without a form for the god this becomes 0, and the lookup by level decides whether there is
    // anything to draw.
    this.form = TemplateManager.upgradeTempCate?.get209SubType(god) ?? 0;
    this.showLevel(1);
  }

  private templateAt(level: number) {
    return formTemplate(MasterType.FLASH_COMPANION, this.form, level);
  }

  private showLevel(level: number): void {
    const template = this.templateAt(level);
    // level is stored only after a template was found, so a step past either end leaves picture
    // and level as they were.
    if (!template) return;
    this.level = level;
    setScene(this, {
      name: template.name,
      note: Language.getString('godwill05', level),
      value: TemplateManager.getAttriTempsById(template.attrid ?? 0)?.p1 ?? '',
      figure: { [AvatarConsts.PART_BODY]: bodyOf(template) },
    });
    showPart(this.btn_left, level > 1);
    // The end is found by looking one level ahead: with templates for 1 to 3, level 3 finds no 4
    // and the right arrow goes.
    showPart(this.btn_right, !!this.templateAt(level + 1));
  }
}
