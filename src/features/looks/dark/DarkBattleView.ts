/*
 * Shows the figure of the dark form, the seats of the suits that fight and a label with the number
 * of filled seats. The scene and the seats are set up once in initData; news of the suits then
 * runs updateView, which rewrites only the label.
 */
import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { BattleSeats } from '#widgets/growth/seats/BattleSeats';
import { formOf } from './form.ts';
import { darkSeats } from './seats.ts';

/** The suits that fight: each lends the player a skill of the dark form. */
export class DarkBattleView extends BaseUI {
  declare battleGroup: BattleSeats;
  declare battleLabel: Label;

  override initEvent(): void {
    this.listen(GEvent.DARK_SUIT_RETURN, this.updateView);
  }

  override initData(): void {
    setScene(this, {
      name: Language.getString('dark_form'),
      note: Language.getString('dark_form_note'),
      value: '',
      figure: { [AvatarConsts.PART_BODY]: `${formOf(App.playerVo.sex)}1` },
      scale: 1.3,
    });
    this.battleGroup.follow(darkSeats);
    this.updateView();
  }

  private updateView(): void {
    const { darkSeries } = App;
    // Free seats are in this list as 0, so its length is the number of all seats: with 4, 0, 0 the
    // label gets 1 and 3.
    const places = darkSeries.getBattleInfoArr().length;
    this.battleLabel.text = Language.getString('godwill22', darkSeries.getBattleCount(), places);
  }
}
