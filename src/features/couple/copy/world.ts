import type { MapData } from '#content/define';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { type Run, usedToday } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { WAVE } from '../../campaign/teamcopy/scene.ts';
import { marriage, marriedDays, partnerOf } from '../core/sample/couples.ts';
import { addLuck } from '../ring/world.ts';
import { prizesAt } from './prizes.ts';
import { waves } from './sample.ts';
import { BRIDGE_CALL, CP_COPY_MAP, DAILY_TRIES, LASTS, MORE_TRIES, tryPrice } from './scene.ts';

const { TeamCopyMsgProxy: Tell } = Incoming;

/** The first waves are for players of so many chapters before, and each further one for those of some more. */
const [BEFORE, STEP] = [12, 4];
/** Luck for the ring: for a run, and for each wave of it. */
const LUCK = { run: 10, wave: 2 };
/** What couples have reached after as many days, and the most that days alone bring. */
const [A_DAY, FURTHEST] = [0.5, 20];
/** Of the image of a partner whom somebody plays. */
const AWAY = { strength: 0.8 };

export const copies = slice('coupleCopy', () => ({ left: DAILY_TRIES, bought: 0, record: 0 }));

function tell(player: Player): void {
  const { left, bought, record } = copies(player);
  player.send(Tell.cpCopyFrequency, { canChallenge: left, canBuy: MORE_TRIES - bought, topLevel: record });
}

/** The partner's image comes along. A partner whom somebody plays takes its place once he is there. */
function company(player: Player): MadeUpPlayer[] {
  const partner = partnerOf(player);
  if (!partner) return [];
  const { id, name, sex, vip, madeUp } = partner;
  return [madeUp ?? { id, name, sex, vip, ...AWAY }];
}

/** Whoever is there hears that the partner has gone ahead. */
function call(player: Player): void {
  const partner = partnerOf(player)?.role;
  if (partner && roomOf(partner) !== roomOf(player)) partner.send(BRIDGE_CALL, { name: player.name });
}

const tellWave = (player: Player, { pass }: Run): void => player.send(Tell.teamPass, { le: pass });

function end(player: Player, _map: MapData, run: Run): void {
  const { pass } = run;
  const own = copies(player);
  own.left = Math.max(0, own.left - usedToday(player, run));
  own.record = Math.max(own.record, pass);
  tell(player);
  addLuck(player, LUCK.run + LUCK.wave * pass);
  deed(player, Deed.BOSS);
}

export default defineWorld({
  login: { counters: tell },
  newDay: (player) => {
    Object.assign(copies(player), { left: DAILY_TRIES, bought: 0 });
    tell(player);
  },
  coupled: (player) => {
    const days = marriage(player).partner ? marriedDays(player) : 0;
    const own = copies(player);
    own.record = Math.max(own.record, Math.min(FURTHEST, Math.floor(days * A_DAY)));
    tell(player);
  },

  requests: {
    [Outgoing.CpMsgProxy.sendCopyTry]: (player) => {
      const own = copies(player);
      if (own.left >= DAILY_TRIES) player.notice('arena7');
      else if (own.bought >= MORE_TRIES) player.notice('arena8');
      else if (!pay(player, tryPrice(own.bought))) player.notice('moneyType6');
      else {
        own.left++;
        own.bought++;
        tell(player);
      }
    },
  },

  rooms: {
    [CP_COPY_MAP]: {
      refusal: (player) => {
        if (!marriage(player).partner) return 'CP55';
        return copies(player).left > 0 ? undefined : 'campaign5';
      },
      foes: (player, _map, pass) => {
        const [name, res] = waves[(pass - 1) % waves.length];
        return [foeOf({ name, res }, Math.max(1, role(player).chapter - BEFORE) + STEP * (pass - 1))];
      },
      passes: true,
      passLasts: WAVE,
      passed: (player, _map, run) => tellWave(player, run),
      // Whoever comes later, or comes back, finds them at a later wave.
      isThere: (player, _map, run) => {
        if (run.seconds) tellWave(player, run);
      },
      lasts: () => LASTS,
      shared: (player) => Math.min(player.id, marriage(player).partner),
      equal: true,
      company,
      playsOn: true,
      came: call,
      reward: (_player, _map, _place, { pass }) => prizesAt(pass),
      won: (player, map, run) => {
        player.send(Tell.cpResults, {});
        end(player, map, run);
      },
      lost: (player, map, run) => {
        // Whoever leaves in the middle keeps what the waves behind him are worth.
        if (run.pass > 1) give(player, prizesAt(run.pass), { show: true });
        end(player, map, run);
      },
    },
  },
});
