/*
 * Plays mail through a running game. The first two tests hand over server messages with
 * `game.receive` and look at what was sent; the others start with a new role and let the mail book
 * on the server's side answer. Both ways end in `App.email`, in the parts on the stage or in the
 * bags, and that is where the results are checked.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { MailKind } from '#core/tables/MailKind';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { mailBook, sendMail } from '#server/core/mailBook';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import type { EmailFrame } from './EmailFrame.ts';
import type { EmailGoodsItemRenderer } from './EmailGoodsItemRenderer.ts';
import type { MailMessage } from './protocol.ts';

/**
 * Plain numbers instead of the names in `Incoming` and `Outgoing`, so a change in those tables
 * shows up here.
 */
const [LIST, DETAILS, NEW, DELETED] = [22, 23, 24, 25];
const [ASK, TAKE] = [30, 31];
/**
 * The server finds the bag of goods by dividing the id by 100,000,000 and rounding down: the rune
 * falls to 7, jade to 1, the chest to 5 and the gear to 2.
 */
const [RUNE, JADE, CHEST, GEAR] = [700100001, 101201601, 500100001, 200101010];

/**
 * Goods wait unless a test says otherwise, and a higher eid also means a later time.
 */
const mail = (eid: number, fields: Partial<MailMessage> = {}): MailMessage => ({
  eid,
  send_type: MailKind.SYSTEM,
  title: `Letter ${eid}`,
  time: 1000 + eid,
  hasannex: true,
  ...fields,
});
/**
 * This is the manager's order, the last added first, and not the sorting by time in the view.
 */
const eids = (kind: number) => App.email.emailArray(kind).map(({ eid }) => eid);
const notice = () => App.msgtip.msgTxt.text;

async function openMail(game: TestGame, tab?: number): Promise<List> {
  // Raises a low chapter to 10 and leaves a higher one as it is.
  App.playerVo.chapter = Math.max(App.playerVo.chapter, 10);
  const frame = await game.open<EmailFrame>(UIConst.EMAIL, tab);
  await game.until(() => frame.currView, 'the letters');
  await game.advance(100);
  return (frame.currView as unknown as { mailList: List }).mailList;
}

/**
 * The list is virtual, so its rows depend on the layout; without laying out first, they could
 * still belong to older data.
 */
const rowsOf = (list: List) => {
  list.stage?.layoutNow();
  return list.children as unknown as EmailGoodsItemRenderer[];
};

it('keeps what the server tells of each mail, that of game masters by itself', async () => {
  const game = await startGame();
  const heard: unknown[] = [];
  for (const event of [GEvent.EMAIL_DETAIL_UPDATE, GEvent.DELETE_EMAIL])
    DispatcherManager.addListener(event, (...values: unknown[]) => heard.push(...values));
  // Type 3 is not that of game masters, so mail 2 shares the list with mail 1.
  game.receive(LIST, [mail(1), mail(2, { send_type: 3 })]);
  game.receive(NEW, [mail(3), mail(4)]);
  game.receive(DETAILS, [
    mail(5, { send_type: MailKind.MASTER, hasannex: false }),
    mail(1, { text: 'Hello' }),
  ]);
  // Each new mail goes to the front: 1 and 2, then 3 and 4, give 4, 3, 2, 1. Mail 5 came with its
  // details only and is added all the same.
  expect([eids(1), eids(7)]).toEqual([[4, 3, 2, 1], [5]]);
  // Only eid and time are told. Title and text must survive the merge, while `requested` falls
  // back to false.
  game.receive(LIST, [{ eid: 1, time: 2000 }]);
  expect(App.email.getEmailInfoByEid(1)).toMatchObject({
    title: 'Letter 1',
    text: 'Hello',
    time: 2000,
    requested: false,
  });
  expect(App.email.getEmailInfoByEid(5)?.requested).toBe(true);
  expect([RedPointUtils.checkEmailAnnex(), RedPointUtils.checkEmailAnnex(7)]).toEqual([true, false]);
  // Mail 99 was never known, so the event may name 5 and 3 only.
  game.receive(DELETED, [{ eid: 5 }, { eid: 99 }, { eid: 3 }]);
  expect([eids(1), eids(7), heard]).toEqual([
    [4, 2, 1],
    [],
    [
      [5, 1],
      [5, 3],
    ],
  ]);
});

it('claims no mail before it knows that the bags have room for what is in it', async () => {
  const game = await startGame();
  // Only the bag of type 7 counts as full, so a single rune is enough to stop a claim.
  const full = vi.spyOn(App.player, 'checkBagFullByType').mockImplementation((type) => type === 7);
  game.receive(LIST, [mail(1), mail(2)]);
  const list = await openMail(game);
  // Showing the rows has asked for both mails, the upper one first. `splice(0)` also empties the
  // record, so that later checks see only what follows.
  expect(game.sent.splice(0)).toEqual([
    [ASK, null, 2],
    [ASK, null, 1],
  ]);
  // The latest mail is on top, so the first row holds mail 2.
  const [second, first] = rowsOf(list);
  game.tap(second.receiveBtn);
  game.tap(first.receiveBtn);
  expect(game.sent).toEqual([]);
  // This answer wakes the claim that waits for mail 1, and the rune in it stops that claim. The
  // one for mail 2 goes on waiting.
  game.receive(DETAILS, [mail(1, { annex1: JADE, count1: 5, annex2: RUNE, count2: 1 })]);
  expect([game.sent.length, notice()]).toEqual([0, 'Your rune bag is full']);
  game.receive(DETAILS, [mail(2, { annex1: JADE, count1: 5 })]);
  game.tap(second.receiveBtn);
  // One claim for two taps: the first went out as soon as the details came, and `sendOnce` holds
  // back the second.
  expect(game.sent.splice(0)).toEqual([[TAKE, 3, 2]]);
  // The next mail in the same row has less in it.
  game.receive(DELETED, [{ eid: 2 }]);
  // Zero overwrites the rune told earlier, and `goodsOf` skips an empty slot, so the full rune bag
  // no longer stands in the way.
  game.receive(DETAILS, [mail(1, { annex2: 0 })]);
  game.tap(rowsOf(list)[0].receiveBtn);
  expect(game.sent).toEqual([[TAKE, 3, 1]]);
  full.mockRestore();
});

it('welcomes a new role, and hands everything out once', async () => {
  const game = await startGame({ startAs: {} });
  expect(eids(7)).toHaveLength(1);
  await openMail(game);
  // Counted beforehand, because the checks below are about what is added and not about what the
  // role already has.
  const [jade, chests] = [held(game.player, JADE), held(game.player, CHEST)];
  sendMail(game.player, { title: 'Prize', text: '<b>9000001</b>', goods: `${JADE},7` });
  await game.advance(200);
  game.tap('mailList.0.titleLab');
  await game.advance(100);
  // Tags in a letter's own words appear as written and are not read as markup.
  expect(findPart(game.stage, 'wordsLab')).toMatchObject({ text: '<b>9000001</b>' });
  const receive = findPart(game.stage, 'receiveBtn')!;
  game.tap(receive);
  game.tap(receive);
  await game.advance(100);
  // Two taps hand out 7 jade and not 14.
  expect([held(game.player, JADE) - jade, findPart(game.stage, 'receivedImg')?.visible]).toEqual([7, true]);
  game.tap('closeBtn');
  // Measured now, since the button goes away once everything is claimed.
  const { x, y } = findPart(game.stage, 'claimAllBtn')!.getBoundsIn(game.stage);
  const tapThere = () => {
    game.stage.touch('begin', x + 100, y + 20);
    game.stage.touch('end', x + 100, y + 20);
  };
  tapThere();
  await game.advance(100);
  // The chest comes from the welcome letter, which has exactly one.
  expect([held(game.player, CHEST) - chests, RedPointUtils.checkEmailAnnex()]).toEqual([1, false]);
  // A double tap lands on what lies there now, and throws nothing away.
  await game.advance(100);
  tapThere();
  expect(Alert.instance.parent).toBeNull();

  // The role is greeted only once, so the list has two letters, the welcome and the prize. The
  // masters' letter was not claimed and still waits.
  const again = await startGame({ reload: game });
  expect([eids(1).length, RedPointUtils.checkEmailAnnex(), RedPointUtils.checkEmailAnnex(7)]).toEqual([
    2,
    false,
    true,
  ]);
  await openMail(again);
  again.tap('clearBtn');
  again.tap('yesBtn');
  await again.advance(100);
  // Clearing reaches one kind only, and the masters' letter stays.
  expect([eids(1), eids(7).length]).toEqual([[], 1]);
});

it('offers to smelt for all mail, also for gear in letters further down the list', async () => {
  const game = await startGame({ startAs: {} });
  // Takes the welcome goods out of the count, so that only the mail sent below waits.
  for (const one of mailBook(game.player).mails) one.claimed = true;
  // One piece for each free place fills the equipment bag exactly.
  give(game.player, { tid: GEAR, count: App.player.emptyEquipBagSize });
  sendMail(game.player, { title: 'Sword', text: '', goods: `${GEAR},1` });
  // These 40 are newer and push the sword to place 41, out of sight but still within the 50 that
  // are asked for.
  for (let i = 0; i < 40; i++) sendMail(game.player, { title: 'Jade', text: '', goods: `${JADE},1` });
  await openMail(game);
  await game.press('claimAllBtn');
  // The question is open and the goods still wait: nothing is claimed before the player agrees.
  expect([Alert.instance.contextLab.text, RedPointUtils.checkEmailAnnex()]).toEqual([
    Language.getString('24'),
    true,
  ]);
  await game.advance(500);
  await game.press('yesBtn');
  expect(RedPointUtils.checkEmailAnnex()).toBe(false);
});

it('asks nothing twice of whoever taps on while his mail is being read, and then claims it', async () => {
  const game = await startGame({ startAs: {} });
  for (const one of mailBook(game.player).mails) one.claimed = true;
  give(game.player, { tid: GEAR, count: App.player.emptyEquipBagSize });
  for (let i = 0; i < 40; i++) sendMail(game.player, { title: 'Jade', text: '', goods: `${JADE},1` });
  await openMail(game);
  // Forgets what opening the list has already asked for.
  game.sent.length = 0;
  for (let i = 0; i < 3; i++) game.tap('claimAllBtn');
  const asked = game.sent.filter(([id]) => id === ASK).map(([, , eid]) => eid);
  // Equal sizes mean that no eid was asked for twice, in spite of three taps.
  expect([asked.length > 20, new Set(asked).size]).toEqual([true, asked.length]);
  await game.advance(500);
  expect(RedPointUtils.checkEmailAnnex()).toBe(false);
});

it('leaves in the mail what finds no room', async () => {
  const game = await startGame({ startAs: {} });
  const { mails } = mailBook(game.player);
  for (const one of mails) one.claimed = true;
  sendMail(game.player, { title: 'Swords', text: '', goods: `${GEAR},60` });
  sendMail(game.player, { title: 'One more', text: '', goods: `${GEAR},1` });
  sendMail(game.player, { title: 'Jade', text: '', goods: `${JADE},1` });
  // Goes straight to the socket, past the checks of the view, so the server alone decides what
  // fits.
  App.socket.sendArgs(TAKE, 4, null, 1);
  await game.advance(100);
  // The 60 swords come first and leave no room for one more. Jade goes into another bag, so a full
  // one does not end the round.
  expect(mails.filter(({ claimed }) => !claimed).map(({ title }) => title)).toEqual(['One more']);
  expect(notice()).toBe('Your equipment bag is full');
});
