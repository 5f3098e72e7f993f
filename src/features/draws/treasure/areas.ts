import { amountsOf, type Cost } from '#core/goods/enough';
import type { Ranking } from '#core/ranks/world';
import { seededRandom } from '#core/seededRandom';
import { sendMail } from '#server/core/mailBook';
import type { Player } from '#server/Player';
import { nameOfServer, SERVERS } from '#server/servers';

interface Run {
  start: number;
  end: number;
}

interface Race {
  /** The ranking of a server's players, in a run of the activity. */
  players: (player: Player, run?: Run) => Ranking;
  run: (player: Player) => Run;
  /**
   * What the players of another server bring together in a whole run, for the least and the most eager one. Without it
   * only those count that are played.
   */
  others?: readonly [least: number, most: number];
  places: number;
  /** The points from which on a server is ranked. */
  least: number;
  prize: (place: number) => Cost;
  letter: { title: number; text: number };
}

/** Servers that are about as old race each other. */
const NEIGHBOURS = 12;

/** A ranking of servers by what all of their players have drawn. Its prize goes to everybody there who took part. */
export function areaRace({ players, run: runOf, others, places, least, prize, letter }: Race) {
  /** What the players of another server have together. */
  function sumOf(player: Player, server: number, run: Run): number {
    if (!others) {
      const [someone] = player.game.players.of(server);
      return someone ? (players(someone, run).sum ?? 0) : 0;
    }
    const [lazy, most] = others;
    const eager = lazy + seededRandom(run.end + server).index(most - lazy);
    const passed = (player.game.clock.second() - run.start) / (run.end - run.start);
    return Math.floor(eager * Math.min(Math.max(passed, 0), 1));
  }

  function ranking(player: Player, run: Run = runOf(player)): Ranking {
    const own = player.realm.id;
    const index = SERVERS.findIndex(({ id }) => id === own);
    const first = Math.min(Math.max(index - NEIGHBOURS / 2, 0), SERVERS.length - NEIGHBOURS);
    const servers = SERVERS.slice(first, first + NEIGHBOURS).map((server) => {
      const { id } = server;
      const score = id === own ? (players(player, run).sum ?? 0) : sumOf(player, id, run);
      return { uid: id, name: nameOfServer(server, player.record.language), score };
    });
    const list = servers
      .filter(({ score }) => score >= least)
      .sort((a, b) => b.score - a.score)
      .slice(0, places)
      .map((server, place) => ({ ...server, rank: place + 1, award: amountsOf(prize(place + 1)) }));
    return {
      list,
      place: list.find(({ uid }) => uid === own)?.rank ?? 0,
      score: servers.find(({ uid }) => uid === own)?.score ?? 0,
    };
  }

  return {
    ranking: (player: Player) => ranking(player),
    settled(player: Player, run: Run): void {
      const { place } = ranking(player, run);
      if (!place) return;
      const text = { title: String(letter.title), text: String(letter.text) };
      sendMail(player, { ...text, params: [place], goods: prize(place) });
    },
  };
}
