/** The scores that open the boxes of a round. */
export const TARGETS = [100, 500, 1000, 2000] as const;

/** The race for treasure of a whole server, in waves of several rounds. */
export class TreasureHeavenVO {
  /** Boxes taken are 1, by their round and target: `reward_2_500`. */
  readonly rewardState: Record<string, number | undefined> = {};
  /** The second at which the running round ends. */
  endTime = 0;
  wave = 0;
  rounds = 1;
  /** 1 while a round runs. */
  status?: number;
}

type Race = Pick<TreasureHeavenVO, 'rewardState' | 'rounds'>;

export const rewardKey = (rounds: number, target: number): string => `reward_${rounds}_${target}`;

export const isTaken = ({ rewardState, rounds }: Race, target: number): boolean =>
  rewardState[rewardKey(rounds, target)] === 1;

/** Whether the box of a target waits for a player with this score. */
export const isClaimable = (race: Race, target: number, score: number): boolean =>
  score >= target && !isTaken(race, target);

/** Boxes and prizes differ by the wave. Before the first one they are those of the first. */
export const waveOf = ({ wave }: Pick<TreasureHeavenVO, 'wave'>): number => wave || 1;

/** The number of a box, counted from 1 through all waves. */
export const boxIdOf = (race: Pick<TreasureHeavenVO, 'wave'>, target: number): number =>
  TARGETS.length * (waveOf(race) - 1) + TARGETS.indexOf(target as (typeof TARGETS)[number]) + 1;
