/*
 * Leads one player from a note on the wall through wedding, suit, tokens and arena, then reloads
 * to see that all of it was kept. After that comes the divorce and a second reload to see that it
 * was kept too. The helpers share no variables but the open screen: marry opens the hub, and those
 * after it go on from there, so they must run in this order.
 */
import { StaticData } from '#core/tables/StaticData';
import { marriage } from '../../src/features/couple/core/sample/couples.ts';
import { PETALS } from '../../src/features/couple/tokens/sample.ts';
import { tokens } from '../../src/features/couple/tokens/world.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const { TID_POINT_ID: GOLD, TID_JADE_ID: JADE } = StaticData;
const ROLE = `?startAs=day:20,chapter:90,vip:3,cpArena:1,goods:${GOLD}x3000|${JADE}x600|${PETALS}x12`;

/** A note on the wall brings a proposal, and that a wedding; suit, tokens and arena come with it. All of it lasts, until a divorce. */
export default async function couple(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  await marry(visit);
  await buySuit(visit);
  await raiseTokens(visit);
  await winFight(visit);

  await visit.arrive(ROLE);
  await openHub(visit);
  await visit.read('timeTxt', /Married for 0 days/);
  await visit.openTab('tokenBtn');
  // Asks for two digits, which fits the level of at least 12 that raiseTokens waits for: 12
  // matches, 9 does not.
  await visit.read('levelLab', /[1-9]\d/);
  await visit.openTab('cpArenaBtn');
  await visit.read('ownScoreLab', /[1-9]/);
  await visit.openTab('marriageBtn');
  await divorce(visit);

  await visit.arrive(ROLE);
  await openHub(visit);
  await visit.read('gotoWallBtn');
  await visit.checkBooks();
}

async function openHub(visit: Visit): Promise<void> {
  await visit.read('headItem', /^/);
  await visit.tap('connectionsBtn');
  await visit.tap('cpBtn');
}

async function marry(visit: Visit): Promise<void> {
  await openHub(visit);
  await visit.tap('gotoWallBtn');
  await visit.read('noteList.0.nameLab');
  await visit.picture('wall');
  await visit.tap('postBtn');
  await visit.read('noteList.0.withdrawBtn');
  // Time runs five times as fast while the answer to the note is awaited, and goes back to normal
  // before the picture of the wedding.
  await visit.hurry(5);
  await visit.tap('noteList.0.acceptBtn');
  await visit.read('timeTxt', /Married/);
  await visit.hurry(1);
  await visit.picture('wedding');
}

async function buySuit(visit: Visit): Promise<void> {
  await visit.tap('cpsuitBtn');
  for (const piece of [0, 1, 2]) await visit.tap(`pieceList.${piece}`);
  await visit.tap('buyBtn');
  await visit.read('upstarBtn');
  await visit.picture('suit');
  await visit.tap('closeBtn');
  // The next helper opens a tab of the hub, so the suit's screen has to be gone first.
  await visit.gone('upstarBtn');
}

async function raiseTokens(visit: Visit): Promise<void> {
  const [player] = visit.world.game.players.online();
  await visit.openTab('tokenBtn');
  await visit.tap('activateBtn');
  await visit.tap('yesBtn');
  // Foes have left some more petals.
  await visit.press('autoBtn', () => tokens(player).level >= 12);
  await visit.picture('tokens');
}

async function winFight(visit: Visit): Promise<void> {
  await visit.openTab('cpArenaBtn');
  await visit.tap('goBtn');
  // The last of the list are the weakest.
  await visit.tap('rivalList.4');
  await visit.tap('fightBtn');
  await visit.read('roleList.0.nameLab');
  await visit.picture('fight');
  await visit.hurry(8);
  // The plus sign is part of the pattern, so a text like Couple score 120 (+20) passes, while a
  // loss or a missing gain does not.
  await visit.read('descLab', /Couple score \d+ \(\+\d+\)/);
  await visit.hurry(1);
  await visit.picture('won');
  await visit.tap('confirmBtn');
  await visit.read('rivalList.0.nameLab');
}

async function divorce(visit: Visit): Promise<void> {
  const [player] = visit.world.game.players.online();
  await visit.tap('divorceBtn');
  await visit.read('descLab2', /luck/);
  // The same name is tapped twice: the first tap leads to the warning about luck, and the second,
  // once that text can be read, goes on to the question that yesBtn answers.
  await visit.tap('divorceBtn');
  await visit.tap('yesBtn');
  // Looks at the server's state, so the reload that follows can't come before the divorce has
  // taken effect.
  await until(() => !marriage(player).partner, 'the divorce');
}
