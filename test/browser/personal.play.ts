import type { Visit } from './Visit.ts';

/** From the head at the top of the map to a new name, another face, other words and other colours. */
export default async function personal(visit: Visit): Promise<void> {
  await visit.arrive('?startAs=chapter:5');
  await visit.agree();
  await visit.tap('headItem');
  await visit.type('nameInput', 'SilentRiver');
  await visit.tap('renameBtn');
  await visit.read('renameCarQty', /×200/);
  await visit.tap('bulletinBtn');
  await visit.read('descLab', /quiet/);
  await visit.tap('closeBtn');
  await visit.picture('settings');

  await visit.tap('lookBtn');
  // The third head is the one whose portrait lies in the bag.
  await visit.tap('itemList1.children.2');
  await visit.tap('sureBtn');
  await visit.read('sureBtn', /Use/);
  await visit.tap('sureBtn');
  await visit.tap('HeadFrameViewBtn');
  await visit.tap('flashBtn');
  await visit.read('nameLab', /Fireflies/);
  await visit.tap('ChatBubbleViewBtn');
  await visit.tap('itemList.children.2');
  await visit.tap('sureBtn');
  await visit.read('sureBtn', /Use/);

  // Nothing unlocks the first theme yet, but the shop has it.
  await visit.tap('ThemeViewBtn');
  await visit.read('nameLab', /Clear Morning/);
  await visit.tap('showLink');
  await visit.picture('offer');
  await visit.tap('buyBtn');
  await visit.read('channel_2', /held: 1/);
  await visit.tap('sureBtn');
  await visit.read('sureBtn', /Use/);
  await visit.picture('looks');

  const [player] = visit.world.game.players.online();
  if (player?.name !== 'SilentRiver') throw new Error(`The player is called ${player?.name}`);
}
