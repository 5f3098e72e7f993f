import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import type { RedRule } from '#redpoint/anyRed';

interface Area {
  label:
    | 'dsa_area_1'
    | 'dsa_area_2'
    | 'dsa_area_3'
    | 'dsa_area_4'
    | 'dsa_area_5'
    | 'dsa_area_6'
    | 'dsa_area_7';
  relic: string;
  /** Its screen, for whoever may go there. */
  open?: () => void;
  /** Something waits there. */
  dots?: readonly RedRule[];
}

const camp = (type: number) => () => SwitchHelps.openMonsterCamp(App.harmony.mapDir[type]);

/** What the seven parts of the area lead to. */
export const AREAS: Readonly<Record<number, Area>> = {
  1: {
    label: 'dsa_area_1',
    relic: 'lamellar',
    open: () => App.ui.open('HarmonyArmorView'),
    dots: ['checkArmorStepRed', 'checkArmorGradeRed'],
  },
  2: {
    label: 'dsa_area_2',
    relic: 'bell',
    open: () => App.ui.open(UIConst.HARMONY_BOSS, 0),
    dots: ['checkHarmonyBoss'],
  },
  3: {
    label: 'dsa_area_3',
    relic: 'strongbox',
    open: () => App.ui.open('HarmonyDrawView'),
    dots: ['checkHmDrawTreasureRp'],
  },
  4: { label: 'dsa_area_4', relic: 'mountain', open: camp(4) },
  5: { label: 'dsa_area_5', relic: 'stone-pile', open: camp(5) },
  6: { label: 'dsa_area_6', relic: 'mask', open: camp(6) },
  7: { label: 'dsa_area_7', relic: 'moon', open: camp(7) },
};

/** The part where the boss is. */
export const BOSS = 2;

/** What the area is asked. The first visit of a part has numbers of its own behind these. */
export const AreaOp = {
  TELL: 1,
  CHALLENGE: 2,
  ENTER: 4,
  SEND_BAG: 5,
  OPEN_BAG: 6,
  CLAIM: 7,
  VISIT: 10,
} as const;

/** What the area brings. */
export const PREVIEW = '1230';
/** In the red bag of whoever holds it. */
export const BAG_GOLD = 20;
