import { App } from '#core/App';
import { type Gate, passes } from '#core/gates/passes';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';

interface Entry {
  /** In this order, before anything else. */
  gates?: readonly (Gate | false)[];
  /** The screen that opens again when the player leaves the map, with its parameters: mostly a tab. */
  back?: readonly [screen: string, ...params: unknown[]];
  /** Free cells for gear. Whoever lacks them is asked to smelt first. */
  cells?: number;
  /** Right before the way begins. */
  before?: () => void;
}

/** Leads the player to a map, and afterwards to the screen that he came from. */
export function enterMap(mapId: number, { gates = [], back, cells = 0, before }: Entry = {}): void {
  if (!mapId || !passes(...gates) || !App.scene.isCanSwitc()) return;
  const go = () => {
    before?.();
    App.ui.closeAll();
    if (back) App.ui.enterMapOpenUI(mapId, back[0], null, false, ...back.slice(1));
    App.scene.enter(mapId);
  };
  // Whoever carries more than fits may still go where no gear is to be had.
  if (cells) withBagRoom(cells, go);
  else go();
}
