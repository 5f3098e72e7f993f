import { hasBit } from '#core/hasBit';
import { ChannelType } from '#core/tables/ChannelType';
import { privileges } from '#server/core/records';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = 'startAs=day:5,chapter:20';

const SHARED = 23;

/** Each platform thanks its players for something of its own. What they got once stays taken, wherever they play. */
export default async function perks(visit: Visit): Promise<void> {
  const claims: [zoneKey: string, entry: string, answer: string, field: 'rv' | 'rv1', bit: number][] = [
    [ChannelType.WANBA, 'collection', 'Add it', 'rv', 0],
    [ChannelType.AWY, 'awy_authen', 'I am who I am', 'rv', 8],
    [ChannelType.WEIXIN, 'subscribe', 'Yes, please', 'rv1', 4],
  ];
  for (const [index, [zoneKey, entry, answer, field, bit]] of claims.entries()) {
    await visit.arrive(`?${ROLE}&zoneKey=${zoneKey}`);
    if (!index) await visit.agree();
    await visit.read('headItem', /^/);
    await visit.tap('buttons.allBtns.wanba_all');
    await visit.tap(`buttons.allBtns.${entry}`);
    await visit.tap('getBtn');
    await visit.page.getByRole('button', { name: answer }).click({ force: true });
    const [player] = visit.world.game.players.online();
    await until(() => hasBit(privileges(player)[field], bit), `the gift of ${entry}`);
    // Whoever has shared the game before isn't asked to in the midst of the play.
    privileges(player).rv |= 1 << SHARED;
  }
  await visit.arrive(`?${ROLE}&zoneKey=${ChannelType.WANBA}`);
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.wanba_all');
  await visit.read('buttons.allBtns.wanba_jump', /^/);
  await visit.gone('buttons.allBtns.collection');
  await visit.checkBooks();
}
