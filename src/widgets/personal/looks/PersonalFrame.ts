import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** How others see the player. Its pages are tabs, and others may join them. */
export class PersonalFrame extends TabFrame {
  declare titleLab: Label;

  constructor(id = 'PersonalFrame') {
    super(id);
  }

  override initView(): void {
    this.titleLab.text = Language.getString('looks_title');
    super.initView();
  }
}
