/*
 * Lists the tabs of the role screen with their place, button, label and dot, and with gates for
 * the two that are not open to everybody. The rows lack `id` and `view`, which the feature that
 * owns a page adds. The first tab takes its dot from the doors of its page; the others with a dot
 * pair a rule with the events after which it is checked again. The ring has gates but no dot.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { anyRed } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';
import { WAR_ORDER_EVENTS } from '#widgets/growth/WarOrderButton';
import { roleDot } from './roleDoors.ts';

/**
 * The switch for the ring by server days; noble players get in without it.
 */
const RING = 1151;

/**
 * What most dots below listen to. Each of them adds the events of its own feature, since a rule
 * alone would not notice a change.
 */
const events = [GEvent.GOODS_UPDATE, GEvent.FAIRY_UPDATE, ...WAR_ORDER_EVENTS];
/** Groups rise without goods, once their members do. */
const armsEvents = [
  ...events,
  GEvent.IMM_INFO_UPDATE,
  GEvent.TREASURE_WEAP,
  GEvent.TREASURE_WING,
  GEvent.MOUNT_GROUP_UPDATE,
];

const darkFive = neighbour('darkFive', { isShow: (): boolean => false });

/** The magic ring comes with the server's days, and to noble players at once. */
function hasRing(): boolean {
  // The configured day comes as text in the game's notation and is turned into a number before it
  // is compared.
  const day = parseNotation(TemplateManager.getConfigValue(ConfigConst.RING_OPEN_TIME), 'number');
  // The switch and the day are both needed, and the configured day itself already counts.
  const isDue = isopen(RING) && DateUtil.getDayNumber2() >= day;
  // Either way is enough: a player at `MAGIC_RING_VIP` or above has the ring even on an early day
  // with the switch off.
  return isDue || standing.vip() >= StaticData.MAGIC_RING_VIP;
}

/**
 * The pages of the role screen, in the order that others name them by. The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.ROLE]: [{ ...roleTabs.wing, id: 'WingView', view: () => import('./WingView.ts') }] }
 */
export const roleTabs = {
  role: { index: 0, button: 'roleBtn', label: 'role_gear', dot: roleDot },
  soldier: {
    index: 1,
    button: 'soldierBtn',
    label: 'role_weapon',
    dot: {
      rule: anyRed(['checkArtifact', 41], ['checkPctPill', 41], ['allPinionRedHandler', 54], 'treasureWeap', [
        'checkAdvanceStatusByType',
        5,
      ]),
      events: armsEvents,
    },
  },
  wing: {
    index: 2,
    button: 'wingBtn',
    label: 'role_wings',
    dot: {
      rule: anyRed(['checkArtifact', 45], ['allPinionRedHandler', 55], ['checkPctPill', 45], 'treasureWing', [
        'checkAdvanceStatusByType',
        6,
      ]),
      events: armsEvents,
    },
  },
  fashion: {
    index: 3,
    button: 'fashionBtn',
    label: 'role_fashion',
    dot: {
      rule: anyRed(
        'checkFashionRedPoint',
        ['checkFashionAndMountPctRedPoint', 24],
        ['checkAdvanceStatusByType', 7],
      ),
      events: [...events, GEvent.FASHION_UPDATE],
    },
  },
  spirit: {
    index: 4,
    button: 'spiritBtn',
    label: 'role_spirit',
    dot: {
      rule: anyRed('checkSpiritRedpoint'),
      events: [...events, GEvent.IMM_INFO_UPDATE, GEvent.SPIRI_EQUIP_ACTIVATE, GEvent.SPIRI_SUIT_ACTIVATE],
    },
  },
  ring: { index: 5, button: 'ringBtn', label: 'role_ring', gates: () => [gate(hasRing)] },
  darkFive: {
    index: 6,
    button: 'darkFiveBtn',
    label: 'role_dark_five',
    // Hands over the function itself, uncalled, and only when the gates are asked for. The answer
    // is therefore not fixed while the table loads.
    gates: () => [gate(darkFive.isShow)],
    dot: { rule: anyRed('checkDarkFiveRed'), events: [...events, GEvent.DARK_FIVE_UPDATE] },
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
