/*
 * Registers the arena's three part classes with the engine; a kind needs both its entry in
 * `PartKinds` and its `registerPart` call, under the same name.
 */
import { registerPart } from '#engine';
import { CpArenaDanItem } from './CpArenaDanItem.ts';
import { CpArenaItem } from './CpArenaItem.ts';
import { CpArenaStandingView } from './CpArenaStandingView.ts';
import '../tokens/CpTokenItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpArenaDanItem: CpArenaDanItem;
    CpArenaItem: CpArenaItem;
    CpArenaStandingView: CpArenaStandingView;
  }
}

registerPart('CpArenaDanItem', CpArenaDanItem);
registerPart('CpArenaItem', CpArenaItem);
registerPart('CpArenaStandingView', CpArenaStandingView);
