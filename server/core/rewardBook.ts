import type { Player } from '../Player.ts';
import { give } from './bag.ts';

interface BookOptions<Reward> {
  /** The rewards that wait for the player: the function that the screen and its red dot ask, too. */
  claimable: (player: Player) => readonly Reward[];
  /** What one brings, as a text of goods. */
  goods: (player: Player, reward: Reward) => string;
  /** Writes down that these are claimed, and tells the client. */
  claimed: (player: Player, rewards: readonly Reward[]) => void;
  /** What the player reads when nothing waits: whoever asks waits for an answer. */
  refusal: string;
}

export interface RewardBook<Reward> {
  /** Answers a request: pays what waits and is asked for, all of it when nothing is said, each reward once. */
  claim(player: Player, isAsked?: (reward: Reward) => boolean): void;
  /** Pays all that waits, without a word when there is nothing: before a season ends. */
  settle(player: Player): void;
}

/**
 * Pays rewards that wait along the way, stage by stage. With the steps of `rewardSteps` and a mask of the claimed ones:
 *
 *     const steps = (player: Player) => rewardSteps(NEEDS, family(player).deeds, family(player).mask);
 *     const book = rewardBook<number>({
 *       claimable: (player) => steps(player).claimable,
 *       goods: (_player, step) => goodsOf(step),
 *       claimed: (player, taken) => family.change(player, { mask: withBits(family(player).mask, taken) }),
 *       refusal: 'family12',
 *     });
 *     export default defineWorld({
 *       requests: { [id]: (player, step) => book.claim(player, (one) => one === step) },
 *     });
 */
export function rewardBook<Reward>({
  claimable,
  goods,
  claimed,
  refusal,
}: BookOptions<Reward>): RewardBook<Reward> {
  function pay(player: Player, rewards: readonly Reward[]): void {
    if (!rewards.length) return;
    const given = rewards.map((reward) => goods(player, reward)).filter(Boolean);
    claimed(player, rewards);
    give(player, given.join('|'), { show: true });
  }

  return {
    claim(player, isAsked = () => true) {
      const rewards = claimable(player).filter(isAsked);
      pay(player, rewards);
      if (!rewards.length) player.notice(refusal);
    },
    settle: (player) => pay(player, claimable(player)),
  };
}
