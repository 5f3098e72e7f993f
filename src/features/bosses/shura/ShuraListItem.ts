/*
 * Draws one fighter of the chosen group as a button that says how hard he is, with a red dot while
 * he can be fought.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { isDue } from './dues.ts';
import { groupOf } from './rules.ts';

/** How hard a boss of a group is, one of which is chosen. */
export class ShuraListItem extends BaseItemRenderer<CampVO> {
  declare nameLab: Label;
  declare redPointImg: DisplayObject;

  protected override draw(data: CampVO): void {
    const { tid } = data;
    const group = App.shura.subBossList.filter((boss) => groupOf(boss.tid) === groupOf(tid));
    // Index 0 reads as the usual one, any other as the hard one. indexOf compares objects, so data
    // must come from subBossList itself; a copy would give -1 and read as hard.
    this.nameLab.text = Language.getString(group.indexOf(data) ? 'shura_hard' : 'shura_usual');
    this.redPointImg.visible = isDue(data);
  }
}
