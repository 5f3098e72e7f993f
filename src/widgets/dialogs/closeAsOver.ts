import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { isFrameOpen } from '#core/gates/frameCheck';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import type { BaseUI } from '../base/BaseUI.ts';
import { TreasureResultFrame } from '../prizes/TreasureResultFrame.ts';
import { Alert } from './Alert.ts';
import { afterDraw } from './afterDraw.ts';

/**
 * Closes a screen whose event has ended while the player looked at it. He reads that, and is led to his letters, which
 * bring what he had reached there and not claimed. What popped up there closes, too. A draw that is under way is seen to
 * its end first, and its prizes are looked at.
 */
export function closeAsOver(screen: BaseUI, isOver: () => boolean = () => true): void {
  if (screen.disposed || !isOver()) return;
  const hasPrizes = () => App.ui.popupsOf(screen.id).some((popup) => popup instanceof TreasureResultFrame);
  const isBusy = () => App.specialTips.pauseCheck || hasPrizes();
  afterDraw(screen, () => isOver() && close(screen), isBusy);
}

function close(screen: BaseUI): void {
  const title = (screen as { titleLab?: Label }).titleLab?.text;
  for (const popup of [...App.ui.popupsOf(screen.id), screen]) GObj.disposeObject(popup);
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
