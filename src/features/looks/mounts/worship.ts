import { App } from '#core/App';

import { msgTip } from '#core/globals';
import type { GreatLook } from '#core/growth/Look';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Owner } from '#core/time/later';
import type { LookOwner } from '../core/greatState.ts';

/** What changes rankings and worships. */
export const WORSHIP_EVENTS = [
  GEvent.NINE_RANK_INFO,
  GEvent.NINE_WORSHIP_INFO,
  GEvent.TENMOUNT_RANK_INFO,
  GEvent.TENMOUNT_WORSHIP_INFO,
];

/** Nobody worships himself. */
export const isOwn = ({ uid }: Pick<LookOwner, 'uid'>): boolean => String(uid) === String(App.playerVo.uid);

/** Whether the player has worshipped a place in the ranking of a look today. */
function isWorshipped(master: number, part: number, place: number): boolean {
  return hasBit(App.skinManager.havedWorship(master)[part] ?? 0, place - 1);
}

/** Whether the player can worship an owner now. */
export function canWorship(master: number, part: number, owner: LookOwner): boolean {
  return App.skinManager.wc(master) > 0 && !isOwn(owner) && !isWorshipped(master, part, owner.rank);
}

/** Worships an owner of a look, or says why not. */
export function worship(view: Owner, { master }: GreatLook, part: number, owner: LookOwner): void {
  const { skinManager } = App;
  if (!skinManager.wc(master)) msgTip(Language.getString('nineimmortal13'));
  else if (isWorshipped(master, part, owner.rank)) msgTip(Language.getString('nineimmortal15'));
  else if (
    sendOnce(view, () => skinManager.sendWorshipInfo(master, part, owner.uid, owner.rank), WORSHIP_EVENTS)
  )
    msgTip(Language.getString('martialart43'));
}
