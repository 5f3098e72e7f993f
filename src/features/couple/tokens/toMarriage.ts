import { App } from '#core/App';
import { showTab } from '#widgets/base/tabs';

/** Whoever is single begins there, whatever else two can do. */
export function toMarriage(): void {
  if (!App.cp.isMarried) showTab('CpMarriageFrame');
}
