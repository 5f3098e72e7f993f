import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';

/** Copies a text to the clipboard, and says so where the platform could. */
export function copyText(text: string): void {
  App.tavrelSDK.setClipboardData(text, () => msgTip(Language.getString('rechargeguide5')));
}
