import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { openSdk } from './openSdk.ts';

/** How platforms call the names that players give. */
const NAMES = 1;

/** Asks the platform whether others may read what a player has written. He learns when they may not. */
export function checkWords(
  content: string,
  passed: (content: string) => void,
  refusal: 'rename103' | 'CP30' = 'rename103',
): void {
  openSdk().checkDirty(
    { scene: NAMES, content },
    () => passed(content),
    () => msgTip(Language.getString(refusal)),
  );
}
