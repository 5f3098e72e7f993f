import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** For players without a family: those that there are, and a way to found another one. */
export class FamilySelectFrame extends TabFrame {
  declare listBtn: ToggleButton;
  declare createBtn: ToggleButton;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.__infoHandler);
  }

  private __infoHandler(): void {
    const { isJoin, bossName } = App.family.info;
    if (!isJoin) return;
    App.ui.close(UIConst.FAMILY_SELECT);
    App.ui.open(UIConst.FAMILY);
    msgTip(Language.getString(App.playerVo.name === bossName ? 'famSel20' : 'famSel17'));
  }
}
