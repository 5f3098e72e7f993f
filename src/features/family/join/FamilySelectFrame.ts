import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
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
  /** The player has a family now. */
  private isIn = false;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.__infoHandler);
  }

  /** Whoever is taken in while he waited may be reading: his page stays, and shows the way. */
  private __infoHandler(): void {
    const { isJoin, bossName } = App.family.info;
    if (isJoin === this.isIn) return;
    this.isIn = isJoin;
    // One of them has a member more now, or he is out again and can choose anew.
    CommonMsgProxy.getUiData('family_list');
    if (!isJoin) return;
    const isOwn = App.playerVo.name === bossName;
    if (isOwn || !App.family.applyList.some(({ isAsked }) => isAsked)) App.ui.open(UIConst.FAMILY);
    msgTip(Language.getString(isOwn ? 'famSel20' : 'famSel17'));
  }
}
