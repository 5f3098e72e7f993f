import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { isGoldRune } from '#core/goods/runes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';
import type { BaseUI } from '#widgets/base/BaseUI';
import { Place, RuneMsgProxy } from './core/RuneMsgProxy.ts';
import { isChip, isLocked } from './core/runes.ts';
import { RuneComposeFrame } from './raise/RuneComposeFrame.ts';
import { RunesIntensifyFrame } from './raise/RunesIntensifyFrame.ts';
import { RunesUpstarFrame } from './raise/RunesUpstarFrame.ts';

// What the bags and the details of a rune lead to.

export const placeOf = ({ btype }: GoodsInfo): number => (btype === Bag.MAIN ? Place.BAG : Place.SLOT);

/** Chips are good for nothing but food. Says so, and answers true. */
export function refusesChip(rune: GoodsInfo, use: keyof TextKeys): boolean {
  if (isChip(rune)) msgTip(Language.getString('rune064', Language.getString(use)));
  return isChip(rune);
}

/** The way to more grades. */
export function openIntensify(rune: GoodsInfo): void {
  if (refusesChip(rune, 'store001')) return;
  App.rune.intensifyGoods = rune;
  App.ui.popup(UIConst.RUNE, RunesIntensifyFrame);
}

/** The way to gold runes, for those who have a slot for them. */
export function openCompose(first?: GoodsInfo): void {
  if (App.rune.openGoldRuneNum <= 0) {
    msgTip(Language.getString('rune092'));
    return;
  }
  App.rune.selectedRunes = first ? { 1: first } : {};
  App.ui.popup(UIConst.RUNE, RuneComposeFrame);
}

/** The way to more stars or, for a gold rune, to a higher factor. */
export function openStars(rune: GoodsInfo): void {
  if (refusesChip(rune, 'store005')) return;
  if (isGoldRune(rune)) openCompose(rune);
  else App.ui.popup(UIConst.RUNE, RunesUpstarFrame, null, rune);
}

/** Locks a rune, which then nobody eats, or unlocks it. */
export function switchLock(view: BaseUI, rune: GoodsInfo): void {
  const send = isLocked(rune) ? RuneMsgProxy.sendUnlocked : RuneMsgProxy.sendBind;
  sendOnce(view, () => send(placeOf(rune), [rune.id]), GEvent.GOODS_UPDATE);
}

export const lockText = (rune: GoodsInfo): string =>
  Language.getString(isLocked(rune) ? 'rune010' : 'rune011');
