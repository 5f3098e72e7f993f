import { TemplateManager } from '../data/TemplateManager.ts';
import { msgTip } from '../globals.ts';
import { Language } from '../text/Language.ts';
import { ClockManager } from '../time/ClockManager.ts';

/** This switch has refusals name a level that nobody reaches soon, instead of speaking of a closed feature. */
const REFUSE_BY_LEVEL = 6017;
const FAR_LEVEL = 500;

/** Whether the server has the function switched on, now. With `notify` the player reads when it isn't. */
export function isopen(id: number, notify = false): boolean {
  const record = TemplateManager.getSwitchObjById(id);
  const now = ClockManager.instance.serverSecond;
  const open = !!record && (!record.start || now >= record.start) && (!record.end || now < record.end);
  if (!open && notify) refuseClosed();
  return open;
}

/** Whether the server has the function switched on at all. Some things go on when its hours are over. */
export function isSwitchedOn(id: number): boolean {
  return !!TemplateManager.getSwitchObjById(id);
}

export function refuseClosed(text: 'public066' | 'public032' = 'public066'): void {
  msgTip(isopen(REFUSE_BY_LEVEL) ? Language.getString('9', FAR_LEVEL) : Language.getString(text));
}
