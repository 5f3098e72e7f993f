import { App } from '#core/App';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { openSdk, type PlatformTest, type PlatformWord } from '#platform/game/openSdk';
import type { Gift } from '#widgets/gifts/Gift';

/** A gift for something that the player did or is at the platform. One bit keeps that it was taken. */
export interface Perk extends Gift {
  /** Its number in the first set of perks, or in the second. Bit 0 belongs to number 1. */
  type: number;
  set: 1 | 2;
  /** What the platform must say of the player's account before the server pays. */
  needs?: PlatformTest;
  /** The same for the reward in its place that `variant` names. */
  variantNeeds?: PlatformWord;
}

type Own = Partial<Gift> & Pick<Gift, 'preview'> & Pick<Perk, 'needs' | 'variantNeeds'>;

/**
 * The row of a perk, which needs to say little:
 *
 *     QQVipFrame: perk(TYPE_15, {
 *       preview: PRE_REWARD_13,
 *       needs: 'isQQVip',
 *       entry: { type: TopButtonType.QQ_VIP, label: 'perk_vip', show: () => openSdk().isQQVip() },
 *     }),
 */
export const perk = (type: number, row: Own): Perk => ({
  type,
  set: 1,
  isTaken: () => App.privilege.isTaken(type),
  claim: () => PlayerMsgProxy.sendPrivilegeReward(type, ...variantOf(row)),
  ...common(row),
});

/** The same for the second set. */
export const perk2 = (type: number, row: Own): Perk => ({
  type,
  set: 2,
  isTaken: () => App.privilege.isGetReward2(2 ** (type - 1)),
  claim: () => PlayerMsgProxy.sendReciveReward2(type),
  ...common(row),
});

const common = (row: Own) => ({
  events: [GEvent.PRIVILEGE_REWARD_UPDATE],
  isVouched: () => !row.needs || !!openSdk()[row.needs](),
  ...row,
  texts: { taken: 'platform1', thanks: 'platform2', ...row.texts } as const,
});

function variantOf({ variant }: Own): [number?] {
  const number = variant?.();
  return number === undefined ? [] : [number];
}
