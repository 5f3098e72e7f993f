import type { Visit } from './Visit.ts';

const MISTYPED = '110105194912310021';
/** Of a grown-up. */
const NUMBER = '11010519491231002X';

/** Where the law limits play: nobody goes on without a name, and a child is told to rest and pays only so much. */
export default async function minor(visit: Visit): Promise<void> {
  await visit.arrive('?startAs=chapter:32,minor:0');
  await visit.agree();
  await visit.type('nameInput', 'Li Wei');
  await visit.type('numberInput', MISTYPED);
  await visit.tap('sendBtn');
  await visit.read('faultLab');
  await visit.type('numberInput', NUMBER);
  await visit.tap('sendBtn');
  await visit.gone('numberInput');

  await visit.arrive('?startAs=chapter:32,minor:3');
  // Buttons of the bars have a time, too.
  await visit.tap('timeTxt.parent.titleTxt');
  await visit.read('tipsLab', /rest/);
  await visit.tap('closeBtn');
  await visit.page.evaluate(() => window.eyes.order(98));
  await visit.read('contextLab', /50/);
  await visit.tap('yesBtn');
  await visit.page.evaluate(() => window.eyes.order(30));
  await visit.page.getByRole('button', { name: 'Pretend to pay' }).click({ force: true });
  await visit.read('msgTxt', /successful/);
}
