/*
 * Plays the whole life of a team for each kind that the features in gameFeatures bring along, so a
 * newly registered kind is covered without a change here. The tests share the variables below:
 * play has to come first, because it starts the game and fills what size and pass read.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { TeamPanel } from '#widgets/teams/TeamPanel';
import { membersOf, type TeamKind } from '#widgets/teams/teams';
import { gameFeatures } from '../../../gameFeatures.ts';

/**
 * A feature without teams adds nothing. Each entry is a pair of name and kind, which it.each hands
 * to the title and to the test.
 */
const kinds = Object.values(gameFeatures).flatMap(({ teams = {} }) => Object.entries(teams));

let game: TestGame;
let tips: string[];
let kind: TeamKind;
/** Somebody looks for members there. */
let map: number;

const size = () => membersOf(kind.own()).length;

/**
 * Moves the game on in steps of 200, 100 at most, and stops early once the condition holds.
 */
async function pass(happened: () => boolean, what: string): Promise<void> {
  for (let i = 0; i < 100 && !happened(); i++) await game.advance(200);
  expect(happened(), what).toBe(true);
}

async function play(teams: TeamKind): Promise<void> {
  game = await startGame({ startAs: { chapter: 60, day: 3 } });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  kind = teams;
  kind.ask();
  // Maps have no open teams until ask is answered, so this waits for the first that has one.
  map = await game.until(() => kind.maps().find((one) => kind.open(one).length), 'teams to join');
}

beforeEach(() => vi.restoreAllMocks());

it.each(kinds)(
  'a team for %s is founded, fills, and takes its captain nowhere else until it is left',
  async (_name, teams) => {
    await play(teams);
    const [other] = kind.open(map);
    kind.found(map);
    await game.advance(500);
    // In the palace a team begins with whom one invites.
    if (findPart(game.stage, 'playerList.0.inviteBtn')) game.tap('playerList.0.inviteBtn');
    await pass(() => size() > 0, 'the own team');
    expect(!!kind.own()?.captain).toBe(true);
    await pass(() => size() === kind.size(), 'a full team');
    // Founding may have left tips already, so the refusal is told by a growing count.
    const heard = tips.length;
    kind.join(other);
    await pass(() => tips.length > heard, 'the refusal');
    expect(size()).toBe(kind.size());
    kind.leave();
    await pass(() => !kind.own(), 'the end');
  },
);

it.each(kinds)('a team for %s takes members until it is full', async (_name, teams) => {
  await play(teams);
  const join = (teams: TeamKind) => {
    const panel = new TeamPanel();
    Object.assign(panel, { width: 440, height: 300 });
    game.stage.addChild(panel);
    panel.show(teams, map);
    game.stage.layoutNow();
    game.sent.length = 0;
    game.tap('teamList.0.invitateBtn');
    panel.dispose();
  };
  // Copies that claim to be full come first: the tap must give one tip and send nothing.
  join({ ...kind, open: () => kind.open(map).map((team) => ({ ...team, num: kind.size() })) });
  expect([tips.length, game.sent.length]).toEqual([1, 0]);
  join(kind);
  await pass(() => size() > 1, 'the team');
  expect(!!kind.own()?.captain).toBe(false);
  kind.leave();
  await pass(() => !kind.own(), 'the end');
});
