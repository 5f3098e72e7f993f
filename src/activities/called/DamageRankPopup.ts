import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { Striker } from './DamageRankItem.ts';

/** Who has struck a called boss how hard, in the order of the server. Extend it, and `show` what there is. */
export abstract class DamageRankPopup extends PopUI {
  declare rankList: List;
  declare myRankLab: Label;
  declare myDamageLab: Label;
  private readonly rows = new ArrayCollection<{ rank: number; info: Striker; isOwn: boolean }>();

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  /** With the player's own damage for when he has no place. */
  protected showStrikers(strikers: readonly Striker[] | undefined, ownDamage: number): void {
    const own = (strikers ?? []).findIndex(
      ({ userId }) => Number.parseInt(String(userId), 10) === Number(App.playerVo.uid),
    );
    if (strikers?.length)
      this.rows.replaceAll(strikers.map((info, index) => ({ rank: index + 1, info, isOwn: index === own })));
    const damage = strikers?.length ? (strikers[own]?.damage ?? ownDamage) : 0;
    this.myRankLab.text =
      own >= 0 ? Language.getString('rank0', own + 1) : Language.getString('magic_practice41');
    this.myDamageLab.text = Language.getString('rank48', damage);
  }
}
