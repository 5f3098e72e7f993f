import { App } from '#core/App';
import { CondHelp } from '#core/gates/CondHelp';
import { membersAbove } from '#core/growth/membersAbove';
import { hasBit } from '#core/hasBit';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { UIConst } from '#core/tables/UIConst';
import { isTabOpen, tabsOf } from '#widgets/base/tabs';

/** The boss of the area, as the server last told of it. */
export interface HarmonyBoss {
  id: number;
  hp: number;
  initHp: number;
  /** The second of its next refresh; while it is dead that of its return. */
  x?: number;
  /** Attacks left, and bought today. */
  count?: number;
  buy_count?: number;
  /** Who leads, and with how much damage. */
  name?: string;
  damage?: number;
}

/** Who holds the area. */
export interface HarmonyKing {
  uid: number;
  name: string;
  head?: number | string;
  hfrm?: number;
  sex?: number;
  vip?: number;
  cap?: number;
}

/** The area of the dark shadow, and who holds it. */
class DarkShadowInfo {
  /** The second from which the next challenge of the king is waited for. */
  ct = 0;
  count = 0;
  /** 1 once the player has entered. */
  io = 0;
  /** 0 while he has not taken the king's red bag. */
  isGet = 0;
  kingInfo: HarmonyKing | null = null;
  /** The parts of the area that the player has been to, as bits. */
  areas = 0;
  /** 1 while something waits that the area has brought by itself. */
  offline = 0;
}

/** The steps to a perfect sound, of which each draw may take one. */
export interface HarmonyDraw {
  /** The tier whose prizes are on the strings now, from 1. */
  step?: number;
  /** The tier and place of each prize of a draw. */
  won?: readonly (readonly [tier: number, place: number])[];
}

/** Conditions by their kinds: the day of the server, the rebirth, and another way to it. */
const [DAY, REBIRTH, OTHER] = [6, 4, 5];

/** All that belongs to harmony: its area, boss, armour and treasure. `App.harmony` */
export class HarmonyManager {
  readonly dsaInfo = new DarkShadowInfo();
  isSendRedBag = 0;
  kingUid: number | string = 0;
  /** Who has sent the red bag, as JSON. */
  sender = '';
  bossInfo: HarmonyBoss | undefined;
  /** Claimed stages of damage, a bit each. */
  bossstage = 0;
  /** What the player has done to the boss today, and how much of that in the fight that goes on. */
  damage = 0;
  counted = 0;
  /** What the map of the boss knows of itself. */
  readonly harmonyBossInfo = { roll: 0 };
  /** The second at which the fight on that map ends. */
  mapTime = 0;
  readonly stepInfo: Record<number, number> = {};
  readonly gradeInfo: Record<number, number> = {};
  readonly stepSuitInfo: Record<number, number> = {};
  readonly gradeSuitInfo: Record<number, number> = {};
  readonly armorGiftStatus: Record<string, number> = {};
  /** 1 once the player has looked at the gifts. */
  armorGiftRed = 0;
  readonly hmtreasureInfo: Record<string, number> = {};
  readonly drawInfo: HarmonyDraw = {};

  /** The switches of the seven parts of the area, and the tabs of the camps that some of them lead to. */
  readonly opTypeDir: Readonly<Record<number, number>> = {
    1: 6060,
    2: 6059,
    3: 6061,
    4: 1049,
    5: 1049,
    6: 1049,
    7: 1049,
  };
  readonly mapDir: Readonly<Record<number, number>> = { 4: 0, 5: 1, 6: 2, 7: 3 };

  static get instance(): HarmonyManager {
    return instanceOf(HarmonyManager);
  }

  /** How many pieces of the armour have reached a step, or a grade. */
  getSuitStep(step: number): number {
    return membersAbove(Object.values(this.stepInfo), step).have;
  }
  getSuitGrade(grade: number): number {
    return membersAbove(Object.values(this.gradeInfo), grade).have;
  }

  /** Whether the player has been to a part of the area. */
  checkIsActive(type: number): boolean {
    return hasBit(this.dsaInfo.areas, type);
  }

  /** Whether the player may go to a camp, by its tab. */
  checkCampCanEnter(camp: number): boolean {
    const tab = tabsOf(UIConst.MONSTER_CAMP).find(({ index }) => index === camp);
    return !!tab && isTabOpen(UIConst.MONSTER_CAMP, tab);
  }

  /** Whether the player is far enough for it. */
  checkHarmonyBtn(): boolean {
    const [day = 0, rebirth = 0, other = 0] = App.config.getDataByName(ConfigConst.OPEN_HARMONY) ?? [];
    return (
      CondHelp.isReach(DAY, day) && (CondHelp.isReach(REBIRTH, rebirth) || CondHelp.isReach(OTHER, other))
    );
  }
}
