/*
 * Makes the board view known by name, to skins through registerPart and to the type checker
 * through PartKinds.
 */
import { registerPart } from '#engine';
import { EliminateGridView } from './EliminateGridView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    EliminateGridView: EliminateGridView;
  }
}

registerPart('EliminateGridView', EliminateGridView);
