/*
 * Shows a challenge whose outcome is already known: both sides start with equal bars, and after
 * CLASH the loser's bar drops to 0 and the result is named. The static show packs its arguments
 * into one Battle, which draw keeps for as long as the frame lives, so that dispose can still find
 * the closed callback in it.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';

/**
 * Here life fills both bars and won says which of them empties, while head and hfrm belong to the
 * opponent's picture. The player's own side is read from App.playerVo instead.
 */
interface Battle {
  name: string;
  cap: number;
  life: number;
  won: boolean;
  head?: number | string;
  hfrm?: number;
  closed?: () => void;
}

/** Milliseconds until one of them has fallen. */
const CLASH = 900;

/** How the challenge of whoever holds the area has ended. */
export class HarmonyBattleFrame extends PopUI {
  declare ownHead: HeadCell;
  declare kingHead: HeadCell;
  declare ownBar: ProgressBar;
  declare kingBar: ProgressBar;
  declare ownPower: PowerView;
  declare kingPower: PowerView;
  declare nameLab: Label;
  declare resultLab: Label;
  declare confirmBtn: Button;
  private battle: Battle | null = null;

  static show(
    name: string,
    cap: number,
    life: number,
    won: boolean,
    head?: number | string,
    hfrm?: number,
    closed?: () => void,
  ): void {
    App.ui.popup(null, HarmonyBattleFrame, { name, cap, life, won, head, hfrm, closed });
  }

  protected override draw(battle: Battle): void {
    // Kept before the check, because dispose reads it later; without a battle the rest of the
    // drawing is skipped.
    this.battle = battle;
    if (!battle) return;
    const { sex, currentHead, currentFrame } = App.playerVo;
    this.ownHead.setData(Number(currentHead), 0, Number(currentFrame), 0, sex);
    this.kingHead.showPlayer({ head: battle.head, hfrm: battle.hfrm });
    this.nameLab.text = battle.name;
    this.ownPower.update(standing.power());
    this.kingPower.update(battle.cap);
    this.ownBar.value = this.kingBar.value = battle.life;
    // Emptied first, so that a redraw does not show the former result during the 900 milliseconds
    // before the new one.
    this.resultLab.text = '';
    later(this, CLASH, () => {
      const loser = battle.won ? this.kingBar : this.ownBar;
      loser.value = 0;
      this.resultLab.text = Language.getString(battle.won ? 'dsa_won' : 'fight_lost');
    });
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override dispose(): void {
    // A second call must not run closed again.
    if (this.destory) return;
    // Taken out before the frame is torn down and called afterwards, so the callback runs when the
    // disposal is done.
    const { closed } = this.battle ?? {};
    super.dispose();
    closed?.();
  }
}
