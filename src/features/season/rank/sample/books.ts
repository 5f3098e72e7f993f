import { personOf } from '#core/chat/sample/people';
import type { Ranking } from '#core/ranks/world';
import { StaticData } from '#core/tables/StaticData';
import type { ActivityBook } from '#server/core/activityBook';
import { type Contest, contest } from '#server/core/contest';
import { strengthAt } from '#server/core/foes';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { seasonRank } from '../../core/activities.ts';
import { seasonBook, seasonOf } from '../../core/sample.ts';
import { themeOf } from '../../hub/themes.ts';
import { letter, placePrize } from '../sample.ts';
import type { Contender } from '../throne.ts';

const PLACES = StaticData.SEASON_RANK;
/** What the strongest of the made-up players do to the beast in a season, in lives of its kind. */
const MOST = 60;
/** Nobody earns these bags by points. */
const NEVER = 10 ** 9;
/** Likes of made-up people. */
const FANS = 40;

/** The season whose throne is still owed to the player, by its last second; 0 for none. */
const own = slice('seasonThrone', () => ({ owed: 0 }));

/** Who likes whom. */
export const likes = slice('throneLikes', () => ({ of: {} as Record<number, number[]> }));

/** Each place has its bag. The first one is claimed from the throne, the others come by mail. */
export const throneBook: ActivityBook = seasonBook(seasonRank, {
  name: 'season_rank',
  backname: 'season_rank',
  backbanner: 'crown',
  own: (player) => ({ describe: themeOf(seasonOf(player)).name }),
  bags: Array.from({ length: PLACES }, (_, index) => ({ goods: placePrize(index + 1), need: NEVER })),
  claim: (claim) => {
    const { player, place } = claim;
    if (place !== 0 || !own(player).owed) {
      player.notice('funny2');
      return;
    }
    own(player).owed = 0;
    throneBook.take({ ...claim, count: 1 });
    throneBook.change(player, ({ act }) => {
      act.p1 = 1;
    });
  },
});

/** All damage to the beast of a season. */
export const throne: Contest = contest({
  name: 'season_throne',
  book: throneBook,
  places: PLACES,
  rivals: ({ strength }, share, asker) => strength ** 2 * share * MOST * strengthAt(role(asker).chapter).hp,
  prize: (place) => (place === 1 ? undefined : placePrize(place)),
  letter,
  settled: (player, run) => {
    if (throne.ranking(player, run).place === 1) own(player).owed = run.end;
  },
});

/** The prize belongs to whoever sits there when the season is over: until then it counts as taken. */
function tellThrone(player: Player): void {
  const isTaken = own(player).owed ? 0 : 1;
  if (!throneBook.isShown(player) || throneBook.state(player).act.p1 === isTaken) return;
  throneBook.change(player, ({ act }) => {
    act.p1 = isTaken;
  });
}

/** Whoever hasn't come to the throne in time gets its prize by mail. */
export function settleThrone(player: Player): void {
  throne.settle(player);
  tellThrone(player);
  if (!own(player).owed || throneBook.isShown(player)) return;
  own(player).owed = 0;
  const [title, text] = [String(letter.title), String(letter.text)];
  sendMail(player, { title, text, params: [1], goods: placePrize(1) });
}

/** The ranking with what the throne shows of its holder. */
export function throneRanking(player: Player): Ranking {
  const { list, ...rest } = throne.ranking(player);
  const known = likes(player.realm).of;
  return {
    ...rest,
    list: list.map((one, index): Contender => {
      const uid = Number(one.uid);
      if (index) return one;
      return {
        ...one,
        cap: personOf(player, uid)?.power,
        clicklike: (uid % FANS) + (known[uid]?.length ?? 0),
      };
    }),
  };
}
