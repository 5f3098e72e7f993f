import type { TextKey } from '#core/text/TextTable';
import type { Player } from '../Player.ts';
import { give } from './bag.ts';
import { sendLeft } from './mailBook.ts';

interface BookOptions<Reward> {
  /** The rewards that wait for the player: the function that the screen and its red dot ask, too. */
  claimable: (player: Player) => readonly Reward[];
  /** What one brings, as a text of goods. */
  goods: (player: Player, reward: Reward) => string;
  /** Writes down that these are claimed, and tells the client. */
  claimed: (player: Player, rewards: readonly Reward[]) => void;
  /** What the player reads when nothing waits: whoever asks waits for an answer. */
  refusal: TextKey;
}

export interface RewardBook<Reward> {
  /** Answers a request: pays what waits and is asked for, all of it when nothing is said, each reward once. */
  claim(player: Player, isAsked?: (reward: Reward) => boolean): void;
  /** Sends all that waits, or what is asked for, before it ends. */
  settle(player: Player, isAsked?: (reward: Reward) => boolean): void;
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
  /** Marks them as claimed, and answers what they bring. */
  function take(player: Player, rewards: readonly Reward[]): string {
    const given = rewards.map((reward) => goods(player, reward)).filter(Boolean);
    if (rewards.length) claimed(player, rewards);
    return given.join('|');
  }

  return {
    claim(player, isAsked = () => true) {
      const rewards = claimable(player).filter(isAsked);
      if (rewards.length) give(player, take(player, rewards), { show: true });
      else player.notice(refusal);
    },
    settle: (player, isAsked = () => true) =>
      sendLeft(player, take(player, claimable(player).filter(isAsked))),
  };
}
