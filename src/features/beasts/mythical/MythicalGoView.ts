/*
 * Shows the animals that go along, with the number of places taken and their power together.
 * initData ties the seats to their display and draws once; afterwards the events of the seats
 * redraw the text and the power.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { BattleSeats } from '#widgets/growth/seats/BattleSeats';
import { places } from './growth.ts';
import { animalSeats } from './seats.ts';

/** Who comes along when the animals are called. */
export class MythicalGoView extends PopUI {
  declare descLab: Label;
  declare fightView: PowerView;
  declare battleGroup: BattleSeats;

  override initEvent(): void {
    // Flattened so that the event may be one name or a list of them.
    this.listen([animalSeats.event].flat(), this.updateView);
  }

  override initData(): void {
    this.battleGroup.follow(animalSeats);
    this.updateView();
  }

  private updateView(): void {
    this.descLab.text = Language.getString('godwill22', App.ma.getAniGoNuM(), places());
    this.fightView.update(App.ma.goPower);
  }
}
