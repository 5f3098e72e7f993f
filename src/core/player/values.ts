/*
 * Carries values of the player out of a message body into the objects of the features that own
 * them, then raises the events of those features. Rows in two tables pair an owner with its field
 * rules, and `forward` works through a table from top to bottom. `forwardValues` fixes the order:
 * first table, shared dogz values, boxes, last table.
 */
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { applyFields, type FieldRules } from '../net/applyFields.ts';
import { GEvent } from '../tables/GEvent.ts';
import type { PlayerVO } from './PlayerVO.ts';

/** A value of the player that lives with another feature. */
interface Forward {
  /**
   * A function, because some rows write to the player, who is known only when a body arrives.
   */
  owner: (player: PlayerVO) => object;
  fields: FieldRules;
  events?: readonly string[];
  /** Whether the value counts here at all. */
  when?: () => boolean;
}

const revelry = neighbour('revelry', { martailState: 0, harryState: 0 });
const chat = neighbour('chat', { horn: 0 });
const share = neighbour('share', { dogzShareVo: { in: 0, ind: 0 } });
const sound = neighbour('sound', { soundSwitch: 1 });
const monsterCamp = neighbour('monsterCamp', { senior_vip_times: 0 });
const campaign = neighbour('campaign', { taleNum: 0, taleTime: 0 });
const platform = neighbour('tavrelSDK', { is4399Game: (): boolean => false });

const forwards: readonly Forward[] = [
  {
    owner: () => revelry,
    fields: { first_fction: { to: 'martailState', except: 'zero' } },
    events: [GEvent.MARTAIL_FRISTWIN_UPDATE, GEvent.REVELRY_REDPOINT_UPDATE],
  },
  {
    owner: () => revelry,
    fields: { san_jie: { to: 'harryState', except: 'zero' } },
    events: [GEvent.HARRY_FRISTWIN_UPDATE, GEvent.REVELRY_REDPOINT_UPDATE],
  },
  {
    owner: (player) => player,
    fields: { skill_spirit_stone: { except: 'zero' } },
    events: [GEvent.FAMILYLAR_INFO_UPDATE],
  },
  { owner: (player) => player, fields: { lastWeekCharmValue: { to: 'allCharm', except: 'zero' } } },
  { owner: () => chat, fields: { lfct: 'horn' }, when: () => platform.is4399Game() },
];

/** Told after the boxes of staged rewards. */
const lastForwards: readonly Forward[] = [
  {
    owner: () => sound,
    fields: { is_music: { to: 'soundSwitch', except: 'zero' } },
    events: [GEvent.SONUD_SWITCH],
  },
  {
    owner: () => monsterCamp,
    fields: { high_count: 'senior_vip_times' },
    events: [GEvent.SENIOR_VIP_BOSS_TIMES],
  },
  {
    owner: () => campaign,
    fields: { mbt: 'taleTime', mbc: 'taleNum' },
    events: [GEvent.TALE_INFO_UPDATE],
  },
];

/** Hands on what the player's values bring for other features. `tellBoxes` tells of boxes that came with them. */
export function forwardValues(body: Record<string, unknown>, player: PlayerVO, tellBoxes: () => void): void {
  forward(forwards, body, player);
  // A missing or zero `in` leaves the shared values as they are. With `in` 3 and no `ind` they
  // become 3 and 0, so no older `ind` stays beside a new `in`.
  if (body.in) {
    Object.assign(share.dogzShareVo, { in: body.in, ind: body.ind ?? 0 });
    DispatcherManager.dispatch(GEvent.SHARE_DOGZ_UPDATE);
  }
  tellBoxes();
  forward(lastForwards, body, player);
}

function forward(rows: readonly Forward[], body: Record<string, unknown>, player: PlayerVO): void {
  for (const { owner, fields, events = [], when } of rows) {
    // Asked for each body and before the owner is touched, so a row that doesn't count writes
    // nothing and raises nothing.
    if (when && !when()) continue;
    // The events wait until the whole row is applied: whoever hears TALE_INFO_UPDATE finds
    // `taleTime` and `taleNum` both up to date.
    if (!applyFields(body, owner(player), fields).length) continue;
    for (const event of events) DispatcherManager.dispatch(event);
  }
}
