/*
 * Explains one master of the forge: its power, what it gives now and what comes next. The key from
 * the tip's data picks the master, and row pairs it with forgeMasters, ready to be spread into
 * headroom and masterTexts. An unknown key gives no row, and the tip then stays unfilled.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { headroom } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { Language } from '#core/text/Language';
import { parseMarkup } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { masterTexts } from '#widgets/growth/masterTexts';
import { MasterTips } from '#widgets/tips/MasterTips';
import { forgeMasters } from '../core/masters.ts';

/** A master of the forge, for screens that explain by tips. It opens with the master's key. */
export class MasterTipPopUi extends MasterTips<{ immType: string }> {
  protected override get row() {
    const master = UpgradeAttrSonType.ICON_TYPE_Obj[this.key];
    return master ? ([forgeMasters, master] as const) : undefined;
  }

  /** Beyond the normal phases, the gems that led there no longer count. */
  private get gemsBefore(): number {
    const { gemMasterphase } = App.store;
    const isPast = this.key === UpgradeAttrSonType.GEM_MASTER && gemMasterphase >= MaxLevel.GEMSTONE_NORMAL;
    // With 500 grades in all and a second total of 120, 380 are passed on as gone before.
    return isPast ? App.store.getGemTotalGrade() - App.store.getGemTotalGrade2() : 0;
  }

  private get key(): string {
    return String(this._skillVo?.immType ?? '');
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.STORE_MASTER_UPDATE, () => {
      const { row } = this;
      // Without a row, grade and limit are both undefined and so equal. The check of shut is what
      // keeps the message from appearing then.
      const { grade, limit, shut } = row ? headroom(...row) : {};
      if (grade === limit && shut === 'closed') msgTip(Language.getString('528'));
    });
  }

  override updateData(): void {
    const { key, row } = this;
    if (!row) return;
    const { title, power, now, next } = masterTexts(key, ...row, this.gemsBefore);
    const isMortal = UpgradeAttrSonType.MORTAL_TYPE_ARRAY.includes(key);
    // The mortal masters have their icons on another sheet than the rest.
    this.itemIcon.source = isMortal ? `roleii_json.role_icon_${key}_png` : `store_json.store_icon_${key}_png`;
    this.skillName.text = title;
    this.capLabel.text = power;
    // Before the first phase there is no present gain: the group hides, and its labels are emptied
    // so that no former text remains.
    showPart(this.currGroup, !!now);
    this.currLab.textFlow = parseMarkup(now?.heading ?? '');
    this.currAttrLab.text = now?.gives ?? '';
    this.nextLab.textFlow = parseMarkup(next?.heading ?? '');
    this.nextAttrLab.textFlow = parseMarkup(next?.gives ?? '');
  }
}
