import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import './ManualPopItem.ts';
import { manualPopVo, rewardLevels, rewardOf, TAKEN, WAITING } from './manualPopVo.ts';

/** The rewards of the manual's levels. What can be taken comes first; nothing moves while the popup is open. */
export class ManualPopUi extends PopUI {
  declare titleLab: Label;
  declare itemList: List;

  override initData(): void {
    this.titleLab.text = Language.getString('godscript_29');
    const rows = rewardLevels().map((lv) => Object.assign(new manualPopVo(), { lv, content: rewardOf(lv) }));
    this.itemList.dataProvider = new ArrayCollection(rows.sort((a, b) => turn(a) - turn(b) || a.lv - b.lv));
  }
}

const turn = ({ status }: manualPopVo): number => [WAITING, 0, TAKEN].indexOf(status as 0);
