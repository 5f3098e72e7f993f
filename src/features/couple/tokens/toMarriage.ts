import { App } from '#core/App';

/** Whoever is single begins there, whatever else two can do. */
export function toMarriage(): void {
  if (!App.cp.isMarried) App.ui.open('CpMarriageFrame');
}
