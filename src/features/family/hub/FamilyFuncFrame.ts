import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { TabFrame } from '#widgets/base/TabFrame';

/** The rooms of the family's house. Whoever is sent away has none. */
export class FamilyFuncFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FAMILY_INFO_UPDATE, () => {
      if (!App.family.info.isJoin) App.ui.close(UIConst.FAMILY_FUNC);
    });
  }
}
