/*
 * Plays somebody among other people: the chat yields a friend's name, which the later steps and
 * the second arrival look for. The helpers hand the screen on to each other, so their order
 * matters: the talk leaves the chat open, the red bags are opened from there, and mail and shares
 * begin after it is closed. Several frames have a closeBtn, so the play often waits for a part of
 * the closed frame to be gone before it taps on.
 */
import { friendBook } from '../../src/features/social/friends/sample/book.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=day:3,chapter:90,level:60,vip:5,friends:0';
/**
 * The marks must come back as plain characters, since the line is later compared with these very
 * words.
 */
const WORDS = 'Hello, is anybody <b>here</b>?';
const WHISPER = 'Which boss is "easy"?';

/** Among people: a word in the chat leads to a friend; then a red bag, mail and a share. All of it is still there later. */
export default async function social(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  await visit.hurry(1);
  const friend = await talk(visit);
  await openRedBag(visit);
  await visit.tap('closeBtn');
  await visit.gone('installBtn');
  await claimMail(visit);
  await share(visit);

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.hurry(1);
  await findAll(visit, friend);
}

/** Looks for all that was done. */
async function findAll(visit: Visit, friend: string): Promise<void> {
  // Follows the first arrival's steps without repeating the deeds: the bag, the mail, the whisper
  // and the share must show as done. The friend's name is matched from end to end.
  await visit.tap('chatBtn');
  await lineOf(visit, WORDS);
  await visit.tap('redEnvelopesBtn');
  await visit.read('valueLab', /^9$/);
  await visit.tap('closeBtn');
  await visit.gone('bagList');
  await visit.tap('closeBtn');
  await visit.gone('installBtn');
  await visit.tap('GMemailBtn');
  await visit.openTab('EmailViewBtn');
  await visit.read('mailList.0.receivedImg');
  await visit.tap('closeBtn');
  await visit.gone('mailList');
  await visit.tap('friendBtn');
  await visit.read('friendScroller.viewport.0.nameLab', new RegExp(`^${friend}$`));
  await visit.tap('friendScroller.viewport.0.talkBtn');
  await lineOf(visit, WHISPER);
  await visit.tap('closeBtn');
  await visit.gone('sendLab');
  await visit.tap('closeBtn');
  await visit.gone('friendScroller');
  await openShares(visit);
  await visit.read('valueLab', /^1$/);
}

/** Says something to the world, and makes a friend of whoever answers. */
async function talk(visit: Visit): Promise<string> {
  await visit.tap('chatBtn');
  await visit.tap('sendLab');
  // What a phone's keyboard would lie over comes up above it, and goes down again with it.
  for (const height of [480, 880]) {
    // The function runs in the page and cannot see this loop's variable, so the height is handed
    // over. The property stays configurable, or the second round could not define it again.
    await visit.page.evaluate((height) => {
      Object.defineProperty(window, 'visualViewport', {
        value: { offsetTop: 0, height },
        configurable: true,
      });
    }, height);
    await visit.page.waitForFunction((height) => {
      const [input, canvas] = ['body > input', 'canvas'].map((part) => document.querySelector(part));
      const isInSight = !!input && input.getBoundingClientRect().bottom < height;
      // The comparisons bind before the equality. At 480 the canvas must reach above the top edge,
      // at 880 it must not; both times the input has to end above the given height.
      return isInSight && canvas!.getBoundingClientRect().top < 0 === height < 880;
    }, height);
  }
  await visit.type('sendLab', WORDS);
  await visit.tap('sendBtn');
  // The answer stands in the row after one's own words: with those in row 3, it is chatList.4.
  const answer = `chatList.${(await lineOf(visit, WORDS)) + 1}`;
  const friend = await visit.read(`${answer}.nameLab`);
  await visit.tap(`${answer}.headCell`);
  await visit.read('friendBtn', /Add/);
  await visit.picture('card');
  await visit.tap('friendBtn');
  await visit.read('friendLab', /Your friend/);

  await visit.tap('sendBtn');
  await visit.type('sendLab', WHISPER);
  await visit.tap('sendBtn');
  const own = await lineOf(visit, WHISPER);
  await visit.read(`chatList.${own + 1}.nameLab`, new RegExp(friend));
  await visit.picture('whispers');
  const [player] = visit.world.game.players.online();
  const { friends } = friendBook(player);
  if (friends.length !== 1) throw new Error(`One friend counts as ${friends.length}`);
  await visit.tap('closeBtn');
  // The talk and the card below it both close by closeBtn. Waiting until the card is within reach
  // keeps the second tap from going to the talk.
  await until(() => visit.reaches('attrBtn'), 'the card');
  await visit.tap('closeBtn');
  await visit.gone('attrBtn');
  return friend;
}

/** Waits for a line, and answers its place in the talk. */
async function lineOf({ page }: Visit, words: string): Promise<number> {
  let place = -1;
  // Runs in the page, so the words come as an argument. It compares whole lines in the first 20
  // rows, and gives -1 while none fits, which keeps the wait going.
  const look = (words: string) =>
    Array.from({ length: 20 }, (_, row) => window.eyes.textOf(`chatList.${row}.textLab`)).indexOf(words);
  const isThere = async () => {
    place = await page.evaluate(look, words);
    return place >= 0;
  };
  await until(isThere, words, 30);
  return place;
}

async function claimMail(visit: Visit): Promise<void> {
  await visit.tap('emailBtn');
  await visit.tap('mailList.0.receiveBtn');
  await visit.read('mailList.0.receivedImg');
  await visit.picture('mail');
  await visit.tap('closeBtn');
  await visit.gone('mailList');
}

/**
 * Expects the chat to be open, and leaves it open: its two closings end the opened bag and then
 * the list.
 */
async function openRedBag(visit: Visit): Promise<void> {
  await visit.tap('redEnvelopesBtn');
  await visit.tap('bagList.0.openBtn');
  await visit.tap('refreshBtn');
  await visit.tap('openBtn');
  await visit.read('countLab', /^\+\d/);
  await visit.picture('red-bag');
  await visit.tap('closeBtn');
  await visit.gone('totalLab');
  await visit.tap('closeBtn');
  await visit.gone('bagList');
}

async function openShares(visit: Visit): Promise<void> {
  await visit.tap('buttons.allBtns.wanba_all');
  await visit.tap('buttons.allBtns.invite_friend');
  await visit.openTab('dayShareBtn');
}

/** One share counts once. */
async function share(visit: Visit): Promise<void> {
  await openShares(visit);
  await visit.read('valueLab', /^0$/);
  await visit.tap('shareBtn');
  await visit.page.getByRole('button', { name: 'Pretend to share' }).click({ force: true });
  // Any count but zero will do here; the second arrival insists on exactly 1.
  await visit.read('valueLab', /^[1-9]/);
}
