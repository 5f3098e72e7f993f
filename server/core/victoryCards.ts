import type { Amount } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import type { Player } from '../Player.ts';
import { give } from './bag.ts';
import { claimByMail } from './mailBook.ts';
import { pledge } from './pledge.ts';
import type { Team } from './teamBook.ts';

/** The cards of one victory. */
interface Deck {
  /** Those for whom they lie there: they see each other's turned. */
  players: Player[];
  /** What those hold that nobody has turned yet, by the ids of the members. */
  cards: Map<number, Amount>;
}

/** Milliseconds until the cards lie there, until the others turn theirs, one by one, and until nobody waits any more. */
const LAID = 2500;
const OTHERS = 1200;
const WAITED = 12_000;

/** Cards at the end of a dungeon, one for each member. Whoever has won sees them all turn. */
export class VictoryCards {
  private readonly luck = freeRolls();
  private readonly decks = new WeakMap<Team, Deck>();
  private readonly hands = new WeakMap<Player, Deck>();
  /** Strikes out what was written down for those who have won. */
  private readonly pledges = new WeakMap<Amount, () => void>();

  constructor(
    private readonly prizes: readonly Amount[],
    /** Tells a player what somebody's card holds. */
    private readonly tell: (player: Player, uid: number, award: Record<number, number>) => void,
  ) {}

  /** A player has won, with a team or alone. */
  deal(player: Player, team?: Team): void {
    const deck = this.deckOf(player, team);
    deck.players.push(player);
    this.hands.set(player, deck);
    const prize = deck.cards.get(player.id);
    if (prize) this.pledges.set(prize, pledge(player, [prize]));
    const { session } = player;
    player.game.clock.after(WAITED, () => {
      const turn = () => this.turn(deck, player.id);
      // Whoever was away, at the end of the fight or since, has no cards before him.
      if (session && player.session === session) turn();
      else claimByMail(player, turn);
    });
  }

  /** A player turns his own. */
  open(player: Player): void {
    const deck = this.hands.get(player);
    if (deck) this.turn(deck, player.id);
  }

  /** The cards of a team's last victory; new ones for whoever has won again. */
  private deckOf(player: Player, team?: Team): Deck {
    const last = team && this.decks.get(team);
    if (last && !last.players.includes(player)) return last;
    const members = team?.members.map(({ uid }) => uid) ?? [player.id];
    const deck: Deck = { players: [], cards: new Map(members.map((uid) => [uid, this.pick()])) };
    if (team) this.decks.set(team, deck);
    const others = members.filter((uid) => !player.game.players.get(uid));
    for (const [index, uid] of others.entries())
      player.game.clock.after(LAID + OTHERS * (index + 1), () => this.turn(deck, uid));
    return deck;
  }

  private pick(): Amount {
    return { ...this.prizes[this.luck.index(this.prizes.length)] };
  }

  private turn(deck: Deck, uid: number): void {
    const prize = deck.cards.get(uid);
    if (!prize) return;
    deck.cards.delete(uid);
    this.pledges.get(prize)?.();
    const owner = deck.players.find(({ id }) => id === uid);
    if (owner) give(owner, [prize]);
    for (const player of deck.players) this.tell(player, uid, { [prize.tid]: prize.count });
  }
}
