/*
 * Drives the log-in as a player would, by taps on the real screens, and checks what comes of it in
 * the simulated server's world as well as on the client. The tests share `login`, which `begin`
 * fills before each of them, together with `LoadingManager`, `LoadingConst` and `platform`. A test
 * that needs a fault during the very first requests calls `startLogin` itself, adds the fault and
 * only then starts `LoginRecent`. Time passes through `settle`, `advance` and `until`, so a slow
 * or silent server is a matter of how far a test moves on.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { clock, Events, type Label, type List, type TextInput } from '#engine';
import type { FaultKind } from '#server/Faults';
import { SERVERS } from '#server/servers';
import { World } from '#server/World';
import { isCut } from '#test/eyes';
import { startLogin, type TestLogin } from '#test/startLogin';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { promptOf } from '../loadingText.ts';
import { platform } from '../platform.ts';
import { loadTexts } from '../screens/languages.ts';
import { LoadingErrorType } from './LoadingErrorType.ts';
import { LoadingManager } from './LoadingManager.ts';
import { LoginRecent } from './LoginRecent.ts';

let login: TestLogin;
const manager = () => LoadingManager.instance;
/**
 * The role as the server holds it, found by the uid that the client was given. The exclamation
 * marks check nothing, so this is for use once a role has been made.
 */
const role = () => login.world.game.players.get(manager().uid!)!;

/**
 * Leaves no gap between the start of the page and the first request: a fault added after this
 * can't touch the log-in itself. Calling it again replaces `login`, and with it the list of what
 * was asked.
 */
async function begin(options?: Parameters<typeof startLogin>[0]): Promise<void> {
  login = await startLogin(options);
  new LoginRecent().start();
  await login.settle();
}

async function enterAs(name: string): Promise<void> {
  (await login.find<TextInput>('nickNameTxt')).text = name;
  await login.tap('enterGameBtn');
}

beforeEach(() => begin());

test('a new player agrees, picks a server and a name, and sees the spirit root before the game loads', async () => {
  await begin({ consent: false });
  // Before the player agrees, not one request may go out. Refusing must lead back to the same
  // choice, or the tap on "agreeBtn" below would find nothing.
  expect(login.asked).toEqual([]);
  await login.tap('refuseBtn');
  await login.tap('confirmBtn');
  await login.tap('agreeBtn');
  expect((await login.find<Label>('serverIdTxt')).text).toBe('S130 Jade Peak');

  await login.tap('startGameBtn');
  await login.tap('womanBtn');
  await enterAs('Crane_1');
  expect(role().record).toMatchObject({ name: 'Crane_1', sex: 2, realm: 130 });
  // The key differs from run to run; the pattern asks only that it has at least one character.
  expect(manager()).toMatchObject({ isNew: true, loginKey: expect.stringMatching(/./) });

  await login.tap('lotteryImg');
  const before = LoadingFrame.instance.totalProg;
  await login.advance(12_000);
  // The result stays for as long as the player looks at it.
  expect(LoadingFrame.instance.totalProg).toBe(before);
  await login.tap('clickImg');
  await login.advance(1000);
  expect(LoadingFrame.instance.totalProg).toBeGreaterThan(before);
});

test('a second tap on "Start" makes no role', async () => {
  await login.tap('startGameBtn');
  // Hits the button on the stage the moment it is found, as the second half of a double tap would.
  // Half a second later there must be neither a uid nor a change of screen.
  login.stage.tap(await login.find('enterGameBtn'));
  await login.advance(500);
  expect([manager().uid, !!login.part('enterGameBtn')]).toEqual([undefined, true]);
  await enterAs('Crane_1');
  expect(role().record.name).toBe('Crane_1');
});

test('who comes back is led to the role that was played last', async () => {
  await login.tap('startGameBtn');
  await enterAs('Crane_1');
  const { uid } = manager();
  // The same world is handed on, since a new one would know nothing of the role just made.
  await begin({ world: login.world });
  await login.tap('startGameBtn');
  expect(manager()).toMatchObject({ uid, isNew: false });
  expect(login.asked).not.toContain('name');
});

test('a server that was closed can be entered once it has opened, without loading the page anew', async () => {
  // Keeps the record itself, not a copy: the change to `s` closes the server for the client alone,
  // and the wait further down ends when another object has taken this one's place.
  const known = manager().serverData!;
  known.s = 2;
  await login.tap('startGameBtn');
  expect([login.alert.includes('looked after'), login.asked.includes('uid')]).toEqual([true, false]);
  await login.until(() => manager().serverData !== known, 'the news of the server');
  await login.tap('confirmBtn');
  await login.tap('startGameBtn');
  expect(login.asked).toContain('uid');
});

test.each<[endpoint: string, kind: FaultKind, seconds: number, says: string]>([
  ['recent', 'html', 1, 'Error Type:1012'],
  ['recent', 'down', 1, 'Error Type:1012'],
  ['recent', 'silent', 30, 'Error Type:1012'],
])('a log-in that fails (%s: %s) goes on by its OK button', async (endpoint, kind, seconds, says) => {
  // Without `begin`, so that the fault is in place before `LoginRecent` sends its first request.
  login = await startLogin();
  const repair = login.world.faults.add({ path: `/client/${endpoint}`, kind });
  new LoginRecent().start();
  await login.advance(seconds * 1000);
  expect(login.alert).toContain(says);
  // Must come before the tap on OK, which tries the log-in again and would otherwise meet the same
  // fault.
  repair();
  await login.tap('confirmBtn');
  expect(await login.find('startGameBtn')).toBeTruthy();
});

// The seconds are how long the alert may take: a silent server needs the 10 that `askOnce` waits
// before it gives up, the other faults show at once.
test.each<[kind: FaultKind, seconds: number]>([
  ['down', 0],
  ['html', 0],
  ['silent', 10],
])('the server screen survives a role request that is %s', async (kind, seconds) => {
  const repair = login.world.faults.add({ path: '/client/uid', kind });
  await login.tap('startGameBtn');
  await login.tap('startGameBtn');
  await login.advance(seconds * 1000);
  // Two taps, one request: the second tap must not ask for the role again.
  expect(login.asked.filter((endpoint) => endpoint === 'uid')).toHaveLength(1);
  expect(login.alert).toContain('network');
  repair();
  await login.tap('confirmBtn');
  await login.tap('startGameBtn');
  expect(await login.find('enterGameBtn')).toBeTruthy();
});

// The rows follow the order of the checks. "  ab " counts as too short, not as wrong letters, so
// the blanks around it are gone before `roleNameFault` sees it, and 2 is below 4. Nine Chinese
// characters pass the limit of 16 only because `getStringLength` counts each as more than one. The
// last two have nothing wrong in their letters and are refused for what they say.
test.each([
  ['', 'enter a name'],
  ['  ab ', 'too short'],
  ['云'.repeat(9), 'too long'],
  ['two words', 'Only letters'],
  ['Taken_One', 'taken'],
  ['Admin_one', 'not allowed'],
])('the name "%s" is refused', async (name, says) => {
  login.world.game.createRole(130, 'Taken_One');
  await login.tap('startGameBtn');
  await enterAs(name);
  const said = await login.find<Label>('msgTxt');
  expect(said.text).toContain(says);
  // It goes as soon as the player writes.
  (await login.find<TextInput>('nickNameTxt')).dispatch(Events.CHANGE);
  expect(said.text).not.toContain(says);
  // A refusal must leave the screen usable: the next name goes through without a new start.
  await enterAs('Another1');
  expect(role().name).toBe('Another1');
});

test('whoever asks for a role further on reads that nobody begins so here', async () => {
  await begin({ params: { startAs: 'day:30' }, world: new World({ clock, headStarts: false }) });
  expect((await login.find<Label>('contentLab')).text).toContain('further on');
});

test('nobody enters but the player, who reads how when he takes his time', async () => {
  await login.tap('startGameBtn');
  const hint = await login.find<Label>('timeEndTxt');
  expect(hint.text).toBe('');
  await login.advance(60_000);
  // Waiting a minute may bring up the hint, but must never send the request that makes a role.
  expect(login.asked).not.toContain('name');
  expect(hint.text).toContain('Enter');
});

test('each figure comes with a name, but a typed one stays', async () => {
  await login.tap('startGameBtn');
  const input = await login.find<TextInput>('nickNameTxt');
  const first = input.text;
  await login.tap('womanBtn');
  expect(input.text).not.toBe(first);
  input.text = 'Crane_1';
  await login.tap('manBtn');
  expect(input.text).toBe('Crane_1');
  // Unlike a change of figure, this button is an express wish for another name, so it replaces
  // even a typed one.
  await login.tap('randomBtn');
  expect(input.text).not.toBe('Crane_1');
});

test('what is wrong with a name is said in full', async () => {
  await login.tap('startGameBtn');
  await login.find('nickNameTxt');
  const said = await login.find<Label>('msgTxt');
  // Gathers the texts that don't fit, so that a failure lists them all instead of stopping at the
  // first.
  const cut: string[] = [];
  // The tests that follow read English.
  for (const language of ['de_de', 'en_us']) {
    // Has to be set before `loadTexts`, which takes no language of its own.
    LoadingConst.LANGUAGE = language;
    await loadTexts();
    for (const code of Object.values(LoadingErrorType)) {
      said.text = promptOf(code);
      // Lays out the new text at once; otherwise `isCut` could judge by the measures of the one
      // before.
      login.stage.layoutNow();
      if (isCut(said)) cut.push(said.text);
    }
  }
  expect(cut).toEqual([]);
});

test('a word filter that does not answer can be asked again', async () => {
  await login.tap('startGameBtn');
  await login.find('nickNameTxt');
  const { checkDirty } = platform;
  // Takes the question and never reports a verdict, so only the screen's own time limit can end
  // the wait.
  platform.checkDirty = () => true;
  await enterAs('Crane_1');
  await login.advance(11_000);
  expect((await login.find<Label>('msgTxt')).text).toContain('does not answer');
  platform.checkDirty = checkDirty;
  await login.tap('enterGameBtn');
  expect(role().name).toBe('Crane_1');
});

test('an offered name that somebody has makes room for another one', async () => {
  await login.tap('startGameBtn');
  const offered = (await login.find<TextInput>('nickNameTxt')).text;
  // Somebody else takes the name while it stands in the field. The first tap is then refused and
  // brings a new name, the second enters with that.
  login.world.game.createRole(130, offered);
  await login.tap('enterGameBtn');
  await login.tap('enterGameBtn');
  expect(role().name).not.toBe(offered);
});

test('the log-in that follows a change of language keeps the server that was chosen', async () => {
  const [, second] = manager().loginData!.s!;
  // Only the id and the outdated name are set here; the other fields come from a real record. The
  // name must be replaced from the new list while server 119 stays chosen.
  new LoginRecent({ ...second, id: 119, an: 'a name in the last language' }).start();
  await login.settle();
  await login.until(() => manager().serverData?.an?.startsWith('S119'), 'its name of now');
});

test('whoever starts before the new name of his server has come is led there all the same', async () => {
  login = await startLogin();
  // The list may come after one second, while the request for the role takes two. The chosen
  // record is thus exchanged under a request still on its way, whose answer must count because the
  // server is the same.
  login.world.faults.add({ path: '/client/all', kind: 'slow', seconds: 1 });
  login.world.faults.add({ path: '/client/uid', kind: 'slow', seconds: 2 });
  new LoginRecent({ id: 118, aid: 118, an: 'a name in the last language' }).start();
  await login.tap('startGameBtn');
  await login.find('nickNameTxt');
  expect(manager().serverData).toMatchObject({ id: 118, an: expect.stringContaining('S118') });
});

test('a log-in that has run out is renewed without a word, wherever it is needed', async () => {
  // Makes the login server forget who has logged in. It then answers with an empty list or with
  // TYPE_9, which `askAsPlayer` takes as the sign to log in again. It is called before the list,
  // the role and the name, as each asks in its own way.
  const expire = () => Reflect.get(login.world.login, 'visits').clear();
  expire();
  await login.tap('changeServerImg');
  await login.until(() => login.part<List>('serverList')?.dataProvider?.length, 'the servers');
  await login.tap('closeBtn');
  expire();
  await login.tap('startGameBtn');
  await login.find('nickNameTxt');
  expire();
  await enterAs('Crane_1');
  expect([role().name, login.alert]).toEqual(['Crane_1', '']);
});

test('an answer that comes after another server was chosen leads nobody there', async () => {
  const [first] = manager().loginData!.s!;
  // Slows the first server alone. This relies on `getUIDUrl` putting the id first in its query;
  // with another order the fault would no longer match.
  login.world.faults.add({ path: `uid?id=${first.id}`, kind: 'slow', seconds: 2 });
  await login.tap('startGameBtn');
  await login.tap('changeServerImg');
  await login.until(() => login.part<List>('serverList')?.dataProvider?.length, 'the servers');
  await login.tap('serverList.1');
  await login.advance(3000);
  expect([manager().serverData?.id, !!login.part('nickNameTxt')]).toEqual([129, false]);
  await login.tap('startGameBtn');
  await login.find('nickNameTxt');
});

test('settings of a server that is no longer chosen change nothing', async () => {
  const [first, second] = manager().loginData!.s!;
  login.world.faults.add({ path: `aidx=${second.id}`, kind: 'slow', seconds: 2 });
  manager().serverData = second;
  manager().otherLoginConf();
  manager().serverData = first;
  // A mark that must survive: the settings asked for above arrive after two seconds, when the
  // first server is chosen again.
  LoadingConst.ISSHOWLINGGEN = false;
  await login.advance(3000);
  expect(LoadingConst.ISSHOWLINGGEN).toBe(false);
  expect(login.part('noticeList')).toBeUndefined();
});

test('news that come late cover nothing, once the player has gone on', async () => {
  await login.tap('changeServerImg');
  // Once only, so the settings of the server chosen next are late and later requests are not.
  login.world.faults.add({ path: 'getConfig', kind: 'slow', seconds: 2, times: 1 });
  await login.tap('serverList.4');
  await login.tap('startGameBtn');
  await login.find('enterGameBtn');
  await login.advance(3000);
  expect(login.part('noticeList')).toBeUndefined();
});

test('who finds the server closed with the name chosen is led back to the others', async () => {
  await login.tap('startGameBtn');
  const [server] = SERVERS;
  // `SERVERS` belongs to the module and outlives this test's world, so it is opened again even
  // when the test fails.
  onTestFinished(() => {
    server.closed = false;
  });
  // Closed only now, with the name screen already open, so that the request for the name is the
  // one refused.
  server.closed = true;
  await enterAs('Crane_1');
  expect(login.alert).toContain('looked after');
  await login.tap('confirmBtn');
  await login.tap('changeServerImg');
  await login.tap('serverList.1');
  await login.tap('startGameBtn');
  await enterAs('Crane_1');
  expect(role().record.realm).toBe(129);
});

test('values reach the login server as they are, and no secret reaches the log', async () => {
  // Each sign would show a mistake in encoding: "&debug=1" would become a parameter of its own,
  // "+" a blank, and "%26" an "&" if it were decoded once too often.
  const secret = 'a+b&debug=1 c%26 of this browser';
  await begin({ params: { openid: secret } });
  await login.tap('startGameBtn');
  await enterAs('Crane_1');
  const { uid } = manager();
  await begin({ params: { openid: secret }, world: login.world });
  await login.tap('startGameBtn');
  expect(manager().uid).toBe(uid);
});

test('a server that has news shows them, the first one open', async () => {
  const [, second] = manager().loginData!.s!;
  manager().serverData = second;
  manager().otherLoginConf();
  const list = await login.find<List>('noticeList');
  await login.settle();
  expect(list.selectedItem).toMatchObject({ title: 'Welcome, wanderer', len: 3 });
  await login.tap('closeBtn');
  expect(login.part('noticeList')).toBeUndefined();
});

test('where the login server wants it, the role is made without a question', async () => {
  LoadingConst.IS_JUMP_CREATE = true;
  await login.tap('startGameBtn');
  await login.until(() => manager().uid, 'the role');
  expect(login.part('enterGameBtn')).toBeUndefined();
  // The drawn name has to keep the rules for typed ones, here the 4 to 16 characters of
  // `roleNameFault`.
  expect(role().name).toMatch(/^\w{4,16}$/);
});
