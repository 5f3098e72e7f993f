import type { Cost } from '#core/goods/enough';
import { slice, type WorldFeature } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { give } from './bag.ts';
import { isBossDeed } from './deed.ts';

interface Finds {
  /** Names what is counted. */
  name: string;
  /** One boss of so many leaves the goods. */
  every: number;
  goods: Cost;
  isOn: (player: Player) => boolean;
}

/** While something runs, some of the bosses that a player defeats leave what it takes: `deeds: bossFinds({ … })`. */
export function bossFinds({ name, every, goods, isOn }: Finds): NonNullable<WorldFeature['deeds']> {
  const road = slice(name, () => ({ bosses: 0 }));
  return (player, kind, count) => {
    if (!isBossDeed(kind) || !isOn(player)) return;
    const own = road(player);
    own.bosses += count;
    const times = Math.floor(own.bosses / every);
    own.bosses %= every;
    if (times) give(player, goods, { show: true, times });
  };
}
