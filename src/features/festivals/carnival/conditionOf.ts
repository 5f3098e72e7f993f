import { Language } from '#core/text/Language';
import type { CampVO } from '../../campaign/state/CampVO.ts';

const LEVEL = 1;
const REBIRTH = 4;
/** A rebirth has so many grades. */
const GRADES = 3;

/** What a boss asks of its fighters, in words. */
export function conditionOf({ templateInfo }: CampVO): string | undefined {
  const { con, conval = 0 } = templateInfo ?? {};
  if (con === LEVEL) return Language.getString('revelry4', conval);
  return con === REBIRTH ? Language.getString('revelry5', Math.ceil(conval / GRADES)) : undefined;
}
