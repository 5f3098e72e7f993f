/*
 * Shows the result of the siege, counts down and then leads the player out. The button, the
 * countdown or anything else that closes it ends in `dispose`, where the siege is marked as ended
 * for him and the way home is taken.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { Defender } from './DemonsInvadeManager.ts';
import { commons } from './rules.ts';

const PATIENCE = 10;

/** How the siege has ended. Whatever closes it leads home. */
export class DemonsInvadeOverPopUi extends PopUI {
  declare nameLab: Label;
  declare rankLab: Label;
  declare damageLab: Label;
  declare countLab: Label;
  declare timeLab: Label;
  declare itemList: List;
  private readonly defenders = new ArrayCollection<Defender>();
  /**
   * Fetched when the popup is built and called only when it closes.
   */
  private readonly wayHome = App.scene.wayHome();
  private seconds = PATIENCE;

  override initView(): void {
    this.nameLab.text = Language.getString('499');
    this.rankLab.text = Language.getString('harry39');
    this.damageLab.text = Language.getString('demonsinvade9');
    this.itemList.dataProvider = this.defenders;
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.tick);
  }

  override initData(): void {
    const { pveInfo, pveRank } = App.demonsInvade;
    const { curLevel } = pveInfo;
    // Below the last wave, the current one was not held: with 20 waves, ending in wave 7 counts 6,
    // while ending in wave 20 counts all 20.
    const cleared = curLevel < commons().lastWave ? curLevel - 1 : curLevel;
    this.countLab.text = Language.getString('demonsinvade10', cleared);
    this.defenders.replaceAll([...pveRank]);
    this.timeLab.text = Language.getString('public029', this.seconds);
  }

  private tick(): void {
    // Ten beats bring the display from 10 down to 0, and the eleventh closes the popup.
    if (this.seconds <= 0) GObj.disposeObject(this);
    else this.timeLab.text = Language.getString('public029', --this.seconds);
  }

  override dispose(): void {
    // A second call must not lead home again.
    if (this.disposed) return;
    super.dispose();
    App.demonsInvade.info.status2 = 1;
    this.wayHome();
  }
}
