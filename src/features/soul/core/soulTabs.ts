/*
 * Describes the pages of the souls as plain data: button, label, sign, the gates before a page and
 * the rule and events of its red dot. The feature that owns a page spreads its row and adds `id`
 * and `view`, so nothing here imports a view. `index` is a fixed name rather than a place in the
 * object: the numbers go from 1 to 3, and closing that gap would change what others refer to.
 */
import { App } from '#core/App';
import { day, switchOn } from '#core/gates/gates';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { TabRow } from '#widgets/base/tabs';

const { SOUL_INFO_UPDATE, SOUL_FORCE_INFO_UPDATE, GOODS_UPDATE } = GEvent;
/**
 * From 0, as `ringCalls` and `forceCalls` expect, unlike the numbers in messages, which start at
 * 1.
 */
const SOULS = Array.from({ length: StaticData.SOUL_NUM }, (_, index) => index);
/**
 * Ids of switches. The first two go to `switchOn`, the last to `isopen`.
 */
const [BONES, GUIDES, CONTROL] = [1068, 1053, 1143];

/** Whether there is something to do for a soul: with its crystals, and with its force. Souls count from 0 here. */
export const ringCalls = (soul: number): boolean =>
  RedPointUtils.checkCurrSoulAndAllSoulRingRedPoint(soul) || RedPointUtils.checkCurrSoulFuseRedPoint(soul);
/**
 * The checks run in order and stop at the first that finds something, so an idle soul costs all
 * three.
 */
export const forceCalls = (soul: number): boolean =>
  RedPointUtils.checkCurrSoulForceUpgradeRedPoint(soul) ||
  RedPointUtils.checkCurrSoulForceAndAllPillRedPoint(soul) ||
  RedPointUtils.checkCurrSoulForceAndAllSkillRedPoint(soul);

/**
 * The pages of the souls, in the order that others name them by. The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.SOUL]: [{ ...soulTabs.guides, id: 'SoulGuideView', view: () => import('./SoulGuideView.ts') }] }
 */
export const soulTabs = {
  souls: {
    index: 0,
    button: 'soulBtn',
    label: 'souls_rings',
    sign: 'crystal-cluster',
    dot: {
      // The second check is not about a single soul, so it runs once, and only if no soul has
      // called already.
      rule: () => SOULS.some(ringCalls) || RedPointUtils.updateRedHandler(UpgradeAttrSonType.SOULYEAR_MASTER),
      events: [SOUL_INFO_UPDATE, GOODS_UPDATE, SOUL_FORCE_INFO_UPDATE, GEvent.STORE_MASTER_UPDATE],
    },
  },
  force: {
    index: 1,
    button: 'skillBtn',
    label: 'souls_force',
    sign: 'aura',
    dot: {
      rule: () => SOULS.some(forceCalls),
      events: [SOUL_INFO_UPDATE, GOODS_UPDATE, SOUL_FORCE_INFO_UPDATE],
    },
  },
  guides: {
    index: 3,
    button: 'guideBtn',
    label: 'souls_guides',
    sign: 'lantern-flame',
    // A function, so the gates are made when someone asks for them and not while this module
    // loads.
    gates: () => [switchOn(GUIDES, 'public032'), day(StaticData.SOUL_GUIDE)],
    dot: {
      rule: anyRed(
        'checkSoulGuideUpResPoint',
        'checkSoulSuitRedPoint',
        'checkSoulEvoAllRedPoint',
        'checkSoulUpAllRedPoint',
      ),
      events: [
        GOODS_UPDATE,
        GEvent.SOUL_GUIDE_INFO_UPDATE,
        GEvent.SOUL_GUIDE_SUIT_UPDATE,
        GEvent.SOULUP_UPDATE,
        GEvent.SOULUPSUIT_UPDATE,
      ],
    },
  },
  bones: {
    index: 4,
    button: 'soulBoneBtn',
    label: 'souls_bones',
    sign: 'skeleton-inside',
    // This page brings its own way to open, wrapped so that nothing happens before the call.
    opens: () => SwitchHelps.openSoulBoneFrame(),
    gates: () => [switchOn(BONES, 'public066'), day(StaticData.SOUL_BONE_DAY)],
    dot: {
      rule: anyRed(
        'checkSoulBoneGradePoint',
        'checkSoulBoneStagePoint',
        'checkSoulBoneGroupPoint',
        'checkSoulBoneStorePoint',
      ),
      events: [
        GOODS_UPDATE,
        GEvent.SOUL_BONE_STEP_INFO,
        GEvent.SOUL_BONE_GRADE_INFO,
        GEvent.SOUL_BONE_GROUP_INFO,
      ],
    },
  },
  armour: {
    index: 5,
    button: 'soularmourBtn',
    label: 'souls_armour',
    sign: 'breastplate',
    dot: {
      rule: anyRed(
        'checkSoulRingAdvanceRedPoint',
        'checkSoulArmourAdvanceRedPoint',
        'checkSoulSuitAdvanceRedPoint',
        'checkSoulArmourEvolveRedPoint',
      ),
      events: [
        GOODS_UPDATE,
        GEvent.SOUL_ARMOU_ADVANCED,
        GEvent.SOUL_ARMOU_SUITUPGRADE,
        GEvent.SOUL_RING_ADVANCED,
      ],
    },
  },
  /** There only while the server has it. */
  control: {
    index: 6,
    button: 'controlSoulBtn',
    label: 'souls_control',
    sign: 'puppet',
    opens: () => App.ui.openMain(UIConst.CONTORL_SOUL),
    // `isopen` is handed over inside a function, so the switch is read when the gate is tried.
    // Calling it directly would fix the answer at the time the gate is made.
    gates: () => [gate(() => isopen(CONTROL))],
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
