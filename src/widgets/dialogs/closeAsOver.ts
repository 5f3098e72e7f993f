import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { isFrameOpen } from '#core/gates/frameCheck';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { Label } from '#engine';
import type { BaseUI } from '../base/BaseUI.ts';
import { Alert } from './Alert.ts';

/** Between two looks at whether a draw is still under way. */
const PATIENCE = 500;

/**
 * Closes a screen whose event has ended while the player looked at it. He reads that, and is led to his letters, which
 * bring what he had reached there and not claimed. A draw that is under way is seen to its end first.
 */
export function closeAsOver(screen: BaseUI, isOver: () => boolean = () => true): void {
  if (screen.disposed || !isOver()) return;
  if (App.specialTips.pauseCheck) {
    later(screen, PATIENCE, () => closeAsOver(screen, isOver));
    return;
  }
  const title = (screen as { titleLab?: Label }).titleLab?.text;
  GObj.disposeObject(screen);
  const hasMail = isFrameOpen(UIConst.EMAIL);
  Alert.show2({
    title,
    text: Language.getString(hasMail ? 'event_over_mail' : 'public035'),
    flag: hasMail ? undefined : Alert.YES,
    yesText: hasMail ? Language.getString('event_to_mail') : undefined,
    noText: Language.getString('event_close'),
    confirmCall: hasMail ? () => App.ui.openMain(UIConst.EMAIL) : undefined,
  });
}
