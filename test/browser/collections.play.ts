import type { Visit } from './Visit.ts';

/** Four ancestors have no trial left, the next one has one. Somebody's monsters are about to come along the road. */
const LINK = '?startAs=day:10,chapter:204,knights:9,ancestors:4,monsters:9,parade:1';
/** For what is watched, and for all else: time that is moved by hand passes evenly, however busy the machine is. */
const [FAST, PACE] = [10, 2];

/**
 * Watches a parade, gives a knight a star, passes the last trial of an ancestor and sweeps all of his side, and lets in
 * ten monsters. A reload forgets none of it.
 */
export default async function collections(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await watchParade(visit);

  await visit.tap('knightBtn');
  await visit.tap('knightBtn');
  const before = await visit.read('partList.0.noteLab', /★/);
  await visit.tap('partList.0');
  await visit.tap('upBtn');
  await visit.picture('knight');
  await visit.tap('closeBtn');
  const star = `★${Number(before.slice(1)) + 1}`;
  await visit.read('partList.0.noteLab', new RegExp(star));
  await passTrial(visit);
  await letMonstersIn(visit);

  await visit.arrive(LINK);
  await visit.tap('knightBtn');
  await visit.hurry(PACE);
  await visit.tap('knightBtn');
  await visit.read('partList.0.noteLab', new RegExp(star));
  await visit.tap('tabGroup.children.3');
  await visit.read('mopBtn', /Claimed/);
  await visit.tap('closeBtn');
  await openDoor(visit);
  await visit.read(NEWEST, ownLine(visit));
}

async function watchParade(visit: Visit): Promise<void> {
  await visit.read('paradeGp', /^/);
  await visit.type('sendLab', 'Hurray!');
  await visit.tap('sendBtn');
  await visit.picture('parade');
  await visit.hurry(FAST);
  await visit.gone('paradeGp');
  await visit.hurry(PACE);
}

async function passTrial(visit: Visit): Promise<void> {
  await visit.tap('tabGroup.children.3');
  await visit.read('waitLab', /5 ancestors/);
  await visit.tap('cardList.4');
  await visit.tap('challengeBtn');
  await visit.hurry(FAST);
  await visit.read('titleLab', /Victory/);
  await visit.hurry(PACE);
  await visit.tap('confirmBtn');
  await visit.tap('hallBtn');
  await visit.tap('mopBtn');
  await visit.read('mopBtn', /Claimed/);
  await visit.picture('ancestors');
  await visit.tap('closeBtn');
}

async function openDoor(visit: Visit): Promise<void> {
  await visit.tap('knightBtn');
  await visit.tap('monsterBtn');
  await visit.tap('tabGroup.children.1');
}

/** Who came to whom, the latest first. */
const NEWEST = 'recordView.views.0.children.0';

function ownLine(visit: Visit): RegExp {
  const [{ name }] = visit.world.game.players.online();
  return new RegExp(`^${name} summoned`);
}

async function letMonstersIn(visit: Visit): Promise<void> {
  await openDoor(visit);
  await visit.tap('tenBtn.drawBtn');
  await visit.tap('yesBtn');
  await visit.read('guestList.9', /^/);
  await visit.read(NEWEST, ownLine(visit));
  await visit.picture('monsters');
}
