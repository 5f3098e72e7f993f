import { page } from '#engine';
import { msgTip } from '../globals.ts';
import { OldPageError } from '../loadClass.ts';
import { neighbour } from '../neighbours.ts';
import { Language } from '../text/Language.ts';

const alert = neighbour('alert', {
  show2: ({ text }: { text: string; confirmCall: () => void }): void => msgTip(text),
});

/** Tells the player that a screen has not come, and what helps. */
export function tellNotLoaded(error: unknown): void {
  if (error instanceof OldPageError)
    alert.show2({ text: Language.getString('page_too_old'), confirmCall: page.reload });
  else msgTip(Language.getString('screen_not_loaded'));
}
