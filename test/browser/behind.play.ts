import { strictEqual } from 'node:assert/strict';
import { role } from '#server/core/records';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

/** Somebody reads another page for a while. Foes fall behind it, as they would if the game were closed. */
export default async function behind(visit: Visit): Promise<void> {
  await visit.arrive('?startAs=day:12,chapter:80');
  await visit.agree();
  await visit.read('immBtn', /^/);
  // Back from elsewhere, the page asks anew for a screen that stays lit: nobody touches a battle that goes by itself.
  const isKeptLit = await visit.page.evaluate(() => {
    let isAsked = false;
    navigator.wakeLock.request = async () => {
      isAsked = true;
      throw new Error('The battery runs low.');
    };
    document.dispatchEvent(new Event('visibilitychange'));
    return isAsked;
  });
  strictEqual(isKeptLit, true);
  // A browser without a window hides no page by itself.
  await visit.page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { value: true });
    window.requestAnimationFrame = () => 0;
    document.dispatchEvent(new Event('visibilitychange'));
  });
  // What was sent before has arrived.
  await visit.page.waitForTimeout(1000);
  const learnt = () => role(visit.world.game.players.online()[0]).gp;
  const before = learnt();
  await until(() => learnt() > before, 'the fall of a foe', 40);
}
