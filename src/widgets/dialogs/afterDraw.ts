import { App } from '#core/App';
import { later, type Owner } from '#core/time/later';

/** Between two looks at whether a draw is still under way. */
const PATIENCE = 500;

/** Acts once the draw that the player looks at, if there is one, has shown what it brings. `isBusy` may wait for more. */
export function afterDraw(
  owner: Owner,
  act: () => void,
  isBusy: () => boolean = () => App.specialTips.pauseCheck,
): void {
  if (owner.disposed) return;
  if (isBusy()) later(owner, PATIENCE, () => afterDraw(owner, act, isBusy));
  else act();
}
