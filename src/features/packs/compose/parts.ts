/*
 * Registers the smithy's three row classes under the names that the skins give as `itemRenderer`,
 * and adds the same names to the engine's type of part kinds.
 */
import { registerPart } from '#engine';
import { ComposeNoticeItem } from './ComposeNoticeItem.ts';
import { ComposeSignFunnyItem } from './ComposeSignFunnyItem.ts';
import { ComposeTargetItem } from './ComposeTargetItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ComposeNoticeItem: ComposeNoticeItem;
    ComposeSignFunnyItem: ComposeSignFunnyItem;
    ComposeTargetItem: ComposeTargetItem;
  }
}

registerPart('ComposeNoticeItem', ComposeNoticeItem);
registerPart('ComposeSignFunnyItem', ComposeSignFunnyItem);
registerPart('ComposeTargetItem', ComposeTargetItem);
