/*
 * Registers the views and rows under the names by which the skins refer to them, and adds these
 * names to PartKinds for the type checker. Importing the module is enough, and each name must be
 * the same in all three places.
 */
import { registerPart } from '#engine';
import { AskFairyEnvoyView } from './AskFairyEnvoyView.ts';
import { AskFairyExpAwardItem } from './AskFairyExpAwardItem.ts';
import { AskFairyItem } from './AskFairyItem.ts';
import { AskFairyView } from './AskFairyView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    AskFairyEnvoyView: AskFairyEnvoyView;
    AskFairyExpAwardItem: AskFairyExpAwardItem;
    AskFairyItem: AskFairyItem;
    AskFairyView: AskFairyView;
  }
}

registerPart('AskFairyEnvoyView', AskFairyEnvoyView);
registerPart('AskFairyExpAwardItem', AskFairyExpAwardItem);
registerPart('AskFairyItem', AskFairyItem);
registerPart('AskFairyView', AskFairyView);
