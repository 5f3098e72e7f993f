/*
 * Checks App.team from both ends. Three tests feed it server messages and read the state that
 * results, while the last sends requests through TeamMsgProxy and waits until the game's answers
 * show up in that state.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { startGame, type TestGame } from '#test/startGame';
import { TeamType } from './TeamManager.ts';
import { TeamMsgProxy } from './TeamMsgProxy.ts';

let game: TestGame;

beforeEach(() => vi.restoreAllMocks());

it('knows the own team and its captain, and forgets them with the team', async () => {
  game = await startGame();
  const { myTeam } = App.team;
  App.playerVo.uid = 7;
  let told = 0;
  DispatcherManager.addListener(GEvent.MY_TEAM_UPDATE, () => told++);
  game.receive(527, { tid: 3, ps: [{ uid: 5 }, { uid: 7, iscap: true }] });
  expect([myTeam.tid, myTeam.psnum, myTeam.isCaptain]).toEqual([3, 2, true]);
  // This list leaves out player 7 and marks nobody with iscap, yet the captain known from the
  // message before has to stay.
  game.receive(527, { tid: 3, ps: [{ uid: 5 }] });
  expect(myTeam.captainId).toBe(7);
  // A tid of 0 means no team. Each of the three messages fires the event once, so told ends at 3.
  game.receive(527, { tid: 0 });
  expect([myTeam.tid, myTeam.psnum, myTeam.isCaptain, told]).toEqual([0, 0, false, 3]);
});

it('keeps an invitation for a minute, one for each team', async () => {
  game = await startGame();
  const start = 1000;
  const now = vi.spyOn(App.clock, 'serverSecond', 'get').mockReturnValue(start);
  game.receive(3231, { tid: 4, name: 'Old' });
  game.receive(3231, { tid: 4, name: 'New' });
  const names = (second: number) => {
    now.mockReturnValue(second);
    return App.team.invitedList.map(({ name }) => name);
  };
  // The invitations came at 1000: at 1060 one is still listed, at 1061 it is gone. Only New is
  // left because the second message for team 4 replaces the first.
  expect([names(start + 60), names(start + 61)]).toEqual([['New'], []]);
});

it('counts members of the family who fight along, without the player', async () => {
  game = await startGame();
  App.playerVo.uid = 7;
  const kin = { data: { familyid: 9 } };
  game.receive(527, { tid: 3, ps: [{ uid: 7 }, { uid: 5 }, { uid: 6 }] });
  // An own property hides the real family for this test; it has to be configurable, or it couldn't
  // be deleted at the end.
  Object.defineProperty(App, 'family', { value: { info: { familyId: 9 } }, configurable: true });
  expect(App.team.getFamMemberCount()).toBe(0);
  // Only player 5 counts: 6 is of family 1, 7 is the player, and 8 isn't in the team.
  App.team.setRoleDict({ 5: kin, 6: { data: { familyid: 1 } }, 7: kin, 8: kin });
  expect(App.team.getFamMemberCount()).toBe(1);
  Reflect.deleteProperty(App, 'family');
});

it('joins a team, is refused a second one, and leaves', async () => {
  game = await startGame({ startAs: { chapter: 30 } });
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  TeamMsgProxy.sendTeamList(TeamType.PALACE);
  const [first, second] = (await game.until(() => App.team.teamList, 'the teams')) ?? [];
  TeamMsgProxy.sendJoinTeam(TeamType.PALACE, first.tid);
  await game.until(() => App.team.myTeam.tid === first.tid, 'the own team');
  TeamMsgProxy.sendJoinTeam(TeamType.PALACE, second.tid);
  await game.until(() => tips.at(-1) === 'This player already has a team', 'the refusal');
  TeamMsgProxy.sendLeaveTeam();
  await game.until(() => !App.team.myTeam.tid, 'the end');
});
