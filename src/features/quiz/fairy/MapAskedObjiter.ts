import { App } from '#core/App';
import { whenConnected } from '#core/net/whenConnected';
import { Language } from '#core/text/Language';
import type { MapResult } from '#scene/MapResult';
import { MapBattleObiter } from '#scene/observers/MapBattleObiter';
import { AskFairyMsgProxy } from './AskFairyMsgProxy.ts';
import { FairyOp, Meet, meetOf } from './rules.ts';

/** A demon on the way. What its end brings comes with the encounter. */
export class MapAskedObjiter extends MapBattleObiter {
  /** The encounter that is fought here: meanwhile the player can talk to others. */
  private demon = 0;

  protected override init(): void {
    super.init();
    const { askFairy } = App;
    // A new page that is led back here doesn't know yet whom the player has met: there is one demon at a time.
    if (!askFairy.event.includes(askFairy.copyAskId))
      askFairy.copyAskId = askFairy.event.find((id) => meetOf(id) === Meet.FIGHT) ?? 0;
    this.demon = askFairy.copyAskId;
    this._exitBar?.changeAlertTxt(Language.getString('ask_exit_1'));
  }

  override exit(): void {
    this.report(0);
    super.exit();
  }

  protected override __mapResultHandler(result: MapResult): void {
    if (this._isend) return;
    super.__mapResultHandler(result);
    this.report(result.win ? 1 : 0);
  }

  /** The award of the encounter says so, and leads home. */
  protected override showResult(result: MapResult): void {
    if (!result.win) super.showResult(result);
  }

  private report(won: 0 | 1): void {
    App.askFairy.copyAskType = Meet.FIGHT;
    whenConnected(() => AskFairyMsgProxy.sendAskFairy(FairyOp.FIGHT, this.demon, won));
  }
}
