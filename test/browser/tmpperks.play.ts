/*
 * Opens the perks of a platform with its flags set in the link, and prints what the page knows of
 * them and what each picture returns, for somebody to look at.
 */
import type { Visit } from './Visit.ts';
export default async function tmpperks(visit: Visit): Promise<void> {
  await visit.arrive('?startAs=day:5,chapter:20&zoneKey=tosk_wanba&is=isQQVip,isPC,isTxVideo');
  await visit.tap('agreeBtn');
  await visit.read('headItem', /^/);
  // The code is a string because it runs in the page, whose globalThis is not that of this
  // process.
  console.log(await visit.page.evaluate('JSON.stringify([globalThis.tavrel.urlParam, globalThis.tavrelOpenSdk.isQQVip()])'));
  await new Promise((next) => setTimeout(next, 5000));
  console.log(await visit.picture('vip'));
  await visit.tap('buttons.allBtns.wanba_all');
  await new Promise((next) => setTimeout(next, 1000));
  console.log(await visit.picture('group'));
  await visit.tap('buttons.allBtns.tx_award');
  await visit.read('goMoreGame', /^/);
  console.log(await visit.picture('more'));
}
