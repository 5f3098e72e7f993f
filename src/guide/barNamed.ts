import { contributedTable } from '#core/contributions';
import { instanceOf } from '#core/services';
import type { BARS } from '#hud/bars';
import type { BarView } from '#hud/base/BarView';

/** A bar around the map, as far as there is one of this name. */
export function barNamed(name: (typeof BARS)[number]): BarView | null {
  const type = contributedTable('bars')[name];
  return type ? instanceOf(type) : null;
}
