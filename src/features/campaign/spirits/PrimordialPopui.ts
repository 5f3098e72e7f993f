import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const MOST_HORNS = 999;

/** The world's chat over a page of teams, for those who look for company. */
export class PrimordialPopui extends PopUI {
  declare hornLab: Label;

  override initEvent(): void {
    this.listen(GEvent.CHAT_HORN, this.showHorns);
    this.listen(GEvent.SCENE_SWITCH, this.__closeHandler);
  }

  override initData(): void {
    this.showHorns();
  }

  private showHorns(): void {
    this.hornLab.text = Language.getString('spirit_horns', Math.min(MOST_HORNS, App.chat.horn || 0));
  }
}
