/*
 * Plays a golden rune through its whole life on the role's screen, while the bag and the rune book
 * are reached directly on the server. Twice the screen foretells a result, which is kept and
 * compared with what comes of it. The grade in the last promise is also what the slot must show
 * after a second arrival.
 */
import { Bag } from '#core/goods/bags';
import { goldFormOf } from '#core/goods/runes';
import { StaticData } from '#core/tables/StaticData';
import { stacksOf } from '#server/core/bag';
import { runes, tellRunes } from '../../src/features/runes/core/sample/runeBook.ts';
import { runeId } from '../../src/features/runes/core/sample/runes.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

/**
 * Two kinds in their golden form. The link below hands out both, with twelve plain runes as food.
 */
const [LOTUS, RIVER] = [2, 11].map((kind) => goldFormOf(runeId(kind, 3)));
/** One golden slot holds a rune already. */
const ROLE = `?startAs=chapter:60,goods:${LOTUS}|${RIVER}|${runeId(3, 2)}x12|${StaticData.TID_GOODS_17}x2`;

/** Inlays a golden rune, strengthens it with ten others, finds it safe behind its lock, and composes it anew. */
export default async function engrave(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  // The next one opens, and is free.
  runes(player).gold = 2;
  // The line above changes the server's book directly, so the client has to be told before the
  // screen is opened.
  tellRunes(player);
  await visit.tap('roleBtn');
  await visit.tap('runeBtn');
  const bag = () => stacksOf(player, Bag.MAIN).map(({ id }) => id);

  await visit.tap('momentBtn2');
  // The stronger one comes first.
  await visit.read('runePanel.nameTxt', /River/);
  await visit.tap('changeBtn');
  await visit.read('momentBtn2.nameLab', /^0$/);

  await visit.tap('momentBtn2');
  await visit.tap('intensifyBtn');
  await visit.tap('addBtn');
  const foretold = await visit.read('gradeTxt', /Grade [1-9]/);
  const before = bag();
  await visit.picture('strengthen');
  await visit.tap('intensifyBtn');
  // Counts the ids that have vanished, not the size of the bag, so goods that arrive meanwhile do
  // not disturb the ten.
  await until(() => before.filter((id) => !bag().includes(id)).length === 10, 'ten runes to be eaten');
  if ((await visit.read('gradeTxt')) !== foretold) throw new Error(`${foretold} was foretold`);
  await visit.tap('closeBtn');

  // Locked, it is no material.
  await visit.tap('lockBtn');
  // The label names what a tap would do next, so "Unlock" means that the rune is locked now.
  await visit.read('lockBtn', /Unlock/);
  await visit.tap('upstarBtn');
  await visit.tap('wheelItem_2');
  await visit.tap('selectBtn');
  await visit.tap('composeBtn');
  await visit.read('msgTxt', /cannot be used as material/);
  await visit.tap('closeBtn');
  await visit.tap('lockBtn');
  await visit.read('lockBtn', /^Lock/);

  await visit.tap('upstarBtn');
  await visit.tap('wheelItem_2');
  await visit.tap('selectBtn');
  // Read before composing, as the same label is read again for the result.
  const promise = await visit.read('nameLab0');
  await visit.picture('promise');
  await visit.tap('composeBtn');
  await visit.read('sureBtn');
  await visit.picture('composed');
  if ((await visit.read('nameLab0')) !== promise) throw new Error(`${promise} was foretold`);
  await visit.read('quaNewTxt', /1\.0[234]/);
  await visit.tap('sureBtn');

  await visit.arrive(ROLE);
  await visit.tap('roleBtn');
  await visit.tap('runeBtn');
  // Takes the digits at the end of the promise: a name ending in 12 gives "12". Without digits the
  // pattern becomes "^undefined$", which no grade fits, so the play fails.
  const [, grade] = /(\d+)$/.exec(promise) ?? [];
  await visit.read('momentBtn2.nameLab', new RegExp(`^${grade}$`));
}
