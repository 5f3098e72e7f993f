import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { Turn } from '#widgets/announcements/Announcements';

/** The switch whose grade names the form that the server praises. */
const PRAISED = 6026;
/** Milliseconds after which the defeat is forgotten. */
const PATIENCE = 5000;

export const praisedForm = (): number => TemplateManager.getSwitchObjById(PRAISED)?.grade ?? 0;

/** Once a log-in, whoever has lost a fight hears of the form that the server praises, as long as he hasn't got it. */
export function praiseForm(): void {
  const { flash } = App;
  const form = praisedForm();
  if (!form || flash.isPraised || flash.getUpLv(form) > 0 || !App.player.isOpenFlaash()) return;
  App.announcements.add({
    turn: Turn.CELEBRATION,
    kind: 'form',
    patience: PATIENCE,
    onMap: true,
    async begin(over) {
      flash.isPraised = true;
      const popup = await App.ui.popupByName(null, 'RozErAdPopui');
      if (popup) popup.once(GEvent.DISPOSE, over);
      else over();
    },
  });
}
