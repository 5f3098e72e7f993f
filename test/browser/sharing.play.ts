import { sharing } from '../../src/features/sharing/hub/sample/book.ts';
import type { Visit } from './Visit.ts';

/** Sharing by the platform: only what really went out counts, once. The cash envelopes are play money, and say so. */
export default async function sharings(visit: Visit): Promise<void> {
  await visit.arrive('?startAs=day:3,chapter:90,level:60,cash:1');
  await visit.agree();
  await visit.read('headItem', /^/);
  await visit.hurry(1);

  await visit.tap('buttons.allBtns.wanba_all');
  await visit.tap('buttons.allBtns.invite_friend');
  await visit.openTab('dayShareBtn');
  await share(visit, 'Cancel');
  await visit.read('contextLab', /Please try again/);
  await visit.tap('yesBtn');
  await share(visit, 'Pretend to share');
  // The thanks come a moment later, and would take the place of the next notice.
  await visit.read('msgTxt', /^Thank you/);
  await visit.tap('goalList.0.actionBtn');
  await visit.read('goalList.0.getImg', /Claimed/);
  const [player] = visit.world.game.players.online();
  const { today } = sharing(player);
  if (today !== 1) throw new Error(`One share counts as ${today}`);
  await visit.picture('shared');
  await visit.tap('closeBtn');

  await visit.tap('buttons.allBtns.wanba_all');
  await visit.tap('buttons.allBtns.qq_red_bag');
  await visit.tap('firstList.2');
  await visit.tap('hintLab');
  await visit.read('stateLab', /Today/);
  await visit.tap('closeBtn');
  await visit.gone('stateLab');
  await visit.tap('getBtn');
  await visit.read('msgTxt', /play money/);
}

async function share(visit: Visit, answer: string): Promise<void> {
  await visit.tap('shareBtn');
  await visit.page.getByRole('button', { name: answer }).click({ force: true });
}
