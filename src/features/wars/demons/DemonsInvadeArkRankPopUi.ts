/*
 * Opens the ranking of the siege: the labels are set once, and the list is filled when the answer
 * to `askRank` comes in. The collection is bound to the list beforehand, so replacing its content
 * is enough.
 */
import { askRank } from '#core/ranks/askRank';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ARK_RANK } from './rules.ts';

/** Milliseconds. */
const FRESH = 100_000;

/** Who has done how much in this siege. */
export class DemonsInvadeArkRankPopUi extends PopUI {
  declare titleLab: Label;
  declare nameLab: Label;
  declare rankLab: Label;
  declare damageLab: Label;
  declare itemList: List;
  private readonly defenders = new ArrayCollection<RankVO>();

  override initView(): void {
    this.titleLab.text = Language.getString('harry27');
    this.nameLab.text = Language.getString('499');
    this.rankLab.text = Language.getString('harry39');
    this.damageLab.text = Language.getString('demonsinvade9');
    this.itemList.dataProvider = this.defenders;
  }

  override initData(): void {
    // An answer without a ranking empties the list. The age handed over is 100 seconds.
    askRank(this, ARK_RANK, (rank) => this.defenders.replaceAll(rank?.list ?? []), { age: FRESH });
  }
}
