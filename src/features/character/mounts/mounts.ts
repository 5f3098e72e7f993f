/*
 * Defines once how mounts are read, won, raised, fed and ridden, for the page, the red points and
 * the world's book alike. State comes from App.player at each call, and requests go out through
 * the message names given here. A raise sends the part together with p1 of its template, or 1
 * where that is missing or zero.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { templateOf } from '#core/growth/attributes';
import { type Argument, thePart } from '#core/growth/Growth';
import { defineLook } from '#core/growth/Look';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';

const { PlayerMsgProxy: Ask } = Outgoing;

/** The goods that a raise takes. */
const goodsFor: Argument = (part) => Number(templateOf(mounts.raise, part)?.p1) || 1;

/** What the player rides. */
export const mounts = defineLook({
  master: MasterType.MOUNT,
  state: () => App.player.mountInfo,
  event: GEvent.MOUNT_UPDATE,
  part: AvatarConsts.PART_MOUNT,
  worn: () => App.player.mountUse,
  wear: Ask.sendMountActiveUse,
  send: { 0: Ask.sendMountActive, 1: [Ask.sendMountUpState, thePart, goodsFor] },
  first: () => 1,
  // A p6 of "35|Name" asks for a tower of at least 35 and puts Name into the refusal. Without p6
  // the need is 0.
  gates(who, { p6 = '' }) {
    const [grade, name = ''] = String(p6).split('|');
    const need = Number.parseInt(grade, 10) || 0;
    return [
      { test: () => who.tower() >= need, refuse: () => msgTip(Language.getString('looks_from', name)) },
    ];
  },
  eat: Ask.sendMountPill,
  soulPill: () => StaticData.TID_MOUNT,
  pctPill: {
    tid: () => StaticData.MOUNT_PCTPILL,
    field: 'snumc_1',
    cap: ConfigConst.RIDE_PCTPILL,
    rate: ConfigConst.RIDE_PER,
  },
  wearText: 'mount_ride',
});
