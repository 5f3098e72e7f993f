/*
 * Builds one `Companion` record for each line, from partners to wings, by joining its growths,
 * skills, fetters and shared defaults with the few values it sets itself. `companion` makes the
 * record for a master type, and `carried` and the spirits start from such a record and change
 * parts of it. `state`, `worn` and `soulPill` look up the service or the templates when they are
 * called, so the records need neither while the modules load.
 */
import { App } from '#core/App';
import { type Companion, defineCompanion } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { companionFetters, companionSkills } from '../upgrade/growth.ts';
import { growthsOf } from './growth/lines.ts';
import type { ImmortalVO } from './ImmortalVO.ts';

type Own = Pick<Companion, 'frame' | 'skinSwitch' | 'name' | 'warOrder' | 'lesson'>;

/**
 * `own` is spread last, so a value given there wins over a shared one of the same name.
 */
const companion = (type: number, own: Own): Companion =>
  defineCompanion({
    type,
    ...growthsOf(type),
    skills: companionSkills[type],
    fetters: companionFetters[type],
    // An unknown line reads as an empty object here, so its fields are undefined and readers bring
    // their own defaults.
    state: () => App.imm.getImmInfoByType(type) ?? {},
    event: GEvent.IMM_INFO_UPDATE,
    part: AvatarConsts.PART_BODY,
    worn: () => App.imm.getImmInfoByType(type)?.use ?? 0,
    wear: [Outgoing.ImmortalMsgProxy.useSkin, type],
    wearText: 'imm2',
    // A missing template or `p1` makes `Number` give NaN, which `|| 0` turns into 0.
    soulPill: () => Number(TemplateManager.upgradeTempCate?.getTempByParams(type, 1, 1)?.p1) || 0,
    // `line` may be the empty object from `state`, so `scapDict` can be absent; then, as for a
    // skin not listed, the power is 0.
    power: (line, skin) => (line as Partial<ImmortalVO>).scapDict?.[skin] ?? 0,
    ...own,
  });

export const partners = companion(MasterType.PARTNER, {
  frame: UIConst.IMM_FERE,
  skinSwitch: 65,
  name: 'imm35',
  warOrder: 2,
  lesson: GuideConst.TYPE_CELESTIAL_PARTNER,
});
export const pets = companion(MasterType.PET, {
  frame: UIConst.IMM_PET,
  skinSwitch: 66,
  name: 'imm40',
  warOrder: 1,
  lesson: GuideConst.TYPE_CELESTIAL_PET,
});
export const flames = companion(MasterType.FIRE, {
  frame: UIConst.IMM_FIRE,
  skinSwitch: 1040,
  name: 'imm139',
  warOrder: 3,
});
export const zedlings = companion(MasterType.ZEDLING, {
  frame: UIConst.IMM_ZEDLING,
  skinSwitch: 1064,
  name: 'imm158',
  warOrder: 4,
  lesson: GuideConst.TYPE_CELESTIAL_ZEDLING,
});

/** Spirits have no frame of their own: they are a page of the player's. */
export const spirits: Companion = {
  ...companion(MasterType.SPIRIT, { frame: UIConst.ROLE, name: 'spirit2', warOrder: 8 }),
  unsexed: true,
};

/** What is carried is seen on the player. */
const carried = (type: number, part: string, own: Omit<Own, 'frame'>): Companion => ({
  ...companion(type, { frame: UIConst.ROLE, ...own }),
  part,
  alone: undefined,
  wearText: 'fashion_wear',
  upTexts: { top: 'imm21', limit: 'skill129', sent: 'fashion28' },
});

export const weapons = carried(MasterType.WEAPON, AvatarConsts.PART_WEAPON, {
  name: 'pinion16',
  warOrder: 5,
  lesson: GuideConst.TYPE_CELESTIAL_SOLDIER,
});
export const wings = carried(MasterType.WINGS, AvatarConsts.PART_WING, {
  name: 'pinion7',
  warOrder: 6,
  lesson: GuideConst.TYPE_CELESTIAL_WINGS,
});
