import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** The player's character. Its pages are tabs of the features that they belong to. */
export class RoleFrame extends TabFrame {
  declare titleLab: Label;

  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('role_title');
  }
}
