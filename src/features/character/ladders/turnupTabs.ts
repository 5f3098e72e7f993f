/*
 * Describes the hub's five pages apart from their views: place, button, label, red dot and, for
 * two of them, gates. A feature spreads one of these entries into its tabs and adds the id and the
 * view, as the realm's own does. Each dot pairs a rule with the events that can change its answer,
 * so a new rule needs its events here too.
 */
import { isReduced } from '#core/gates/isReduced';
import { gate } from '#core/gates/passes';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';

const sect = neighbour('martialArt', { info: {} as { fid?: number } });
/**
 * Read at each call, so joining or leaving shows at once. An absent fid and a fid of 0 both mean
 * no membership.
 */
const isMember = () => !!sect.info.fid;

/**
 * The pages of the hub, in the order that others name them by. The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.TURNPALL]: [{ ...turnupTabs.revolve, id: 'RevolveLifeView', view: () => import('./RevolveLifeView.ts') }] }
 */
export const turnupTabs = {
  turnup: {
    index: 0,
    button: 'turnupBtn',
    label: 'realm_grades',
    dot: {
      rule: anyRed('checkRewardRedPoint', 'checkTurnupRedPoint', 'checkTurnUpTaskAchieveRedPoint'),
      events: [
        GEvent.TASK_TURNUP_UPDATE,
        GEvent.FCUL_CHANGE,
        GEvent.REWARD_GET_UPDATE,
        GEvent.FUN_OPEN_GET,
        GEvent.TURNUP_GRADE_UPDATE,
      ],
    },
  },
  revolve: {
    index: 1,
    button: 'revolveBtn',
    label: 'revlife2',
    dot: { rule: anyRed('checkRevolveLifeRedPoint'), events: [GEvent.REVOLVELIFE_UPDATE] },
  },
  evday: {
    index: 2,
    button: 'evdayBtn',
    label: 'realm_daily',
    // Neither gate names a text, unlike the one of the prestige page.
    gates: () => [gate(isMember), gate(() => !isReduced())],
    dot: {
      rule: anyRed('checkDayTaskRedPoint'),
      events: [GEvent.TASK_DAY_UPDATE, GEvent.ACVALUE_CHANGE, GEvent.ACVALUE_REWARD_CHANGE],
    },
  },
  findBack: {
    index: 3,
    button: 'findBackBtn',
    label: 'realm_missed',
    dot: { rule: anyRed('checkFindBack'), events: [GEvent.FINDBACK_INFO_UPDATE] },
  },
  prestige: {
    index: 4,
    button: 'prestigeBtn',
    label: 'renown2',
    gates: () => [gate(isMember, 'martialart52')],
    dot: {
      rule: anyRed('checkPrestigeUpRedPoint'),
      events: [GEvent.MARTIALT_INFO, GEvent.MARTIALT_DAY_FEAT],
    },
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
