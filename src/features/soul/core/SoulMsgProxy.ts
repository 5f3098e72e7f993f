import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import type { FieldRules } from '#core/net/applyFields';
import type { OfParts } from '#core/net/bodies';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { AttributeTemplate } from '#core/text/AttributeTemplate';
import type { SoulArwourInfo, SoulVo } from './SoulVo.ts';

const { SoulMsgProxy: In } = Incoming;
const { SoulMsgProxy: Out } = Outgoing;

type Fields = Record<string, number | undefined>;
type SoulsBody = Fields & { year?: number; linkCap?: number } & { lock?: readonly number[] };
interface GuidesBody {
  g_?: Fields;
  scap_?: Fields;
  sonSkillCap_?: Fields;
}
type SoulField = { [Name in keyof SoulVo]: SoulVo[Name] extends number ? Name : never }[keyof SoulVo];

/** What a message tells of each soul, by the first part of its keys: `y_3` is said of the third one. */
const SOULS: Readonly<Record<string, SoulField>> = {
  y: 'fuseYear',
  f: 'fuseTimes',
  cap: 'souRingfightNum',
};
const FORCES: Readonly<Record<string, SoulField>> = {
  gp: 'gp',
  g: 'grade',
  cap: 'soulForceFightNum',
  countC: 'pill1',
  countH: 'pill2',
  countJ: 'pill3',
  c: 'pill1Num',
  h: 'pill2Num',
  j: 'pill3Num',
  s: 'status',
};
const ATTRIBUTES = ['atkmax', 'atk', 'crit', 'def', 'dodge', 'hit', 'hp', 'recr', 'redef'] as const;

const armour = (fields: FieldRules<keyof SoulArwourInfo>, event: string) => ({
  record: () => App.soul.soulArwourInfo,
  fields,
  event,
});

declare module '#core/net/bodies' {
  interface Bodies {
    [In.soulInfoUpdate]: SoulsBody;
    [In.soulForceInfoUpdate]: Fields;
    [In.soulGuideInfoUpdate]: GuidesBody;
    [In.soulGuideSuitInfoUpdate]: OfParts<'g' | 'cap'>;
    [In.soulArmouAdvancedInfoUpdate]: OfParts<'g'> & { cap?: number; all?: number };
    [In.soulArmouEvolutiondInfoUpdate]: OfParts<'g'> & { cap?: number; all?: number };
    [In.soulArmouSkillInfoUpdate]: { g?: number; cap?: number; all?: number };
    [In.soulRingAdvancedInfoUpdate]: OfParts<'g' | 'cap'> & { all?: number };
    [In.soulRingSuitInfoUpdate]: { g?: number };
    [In.soulUpInfoUpdate]: OfParts<'g'>;
    [In.soulEvolutInfoUpdate]: OfParts<'g'>;
  }
}

export class SoulMsgProxy extends stateMessages({
  [In.soulGuideSuitInfoUpdate]: {
    record: () => App.soul.soulGuideInfo,
    fields: { 'g_#': { into: 'suitGradeDic' }, 'cap_#': { into: 'suitCapDic' } },
    event: GEvent.SOUL_GUIDE_SUIT_UPDATE,
  },
  [In.soulArmouAdvancedInfoUpdate]: armour(
    { 'g_#': { into: 'advanceGradeDic' }, cap: 'advanceCap', all: 'cap' },
    GEvent.SOUL_ARMOU_ADVANCED,
  ),
  [In.soulArmouEvolutiondInfoUpdate]: armour(
    { 'g_#': { into: 'evolveGradeDic' }, cap: 'evolveCap', all: 'cap' },
    GEvent.SOUL_ARMOU_ADVANCED,
  ),
  [In.soulArmouSkillInfoUpdate]: armour(
    { g: 'suitGrade', cap: 'suitCap', all: 'cap' },
    GEvent.SOUL_ARMOU_SUITUPGRADE,
  ),
  [In.soulRingAdvancedInfoUpdate]: armour(
    { 'g_#': { into: 'ringGradeDic' }, 'cap_#': { into: 'ringCapDic' }, all: 'cap' },
    GEvent.SOUL_RING_ADVANCED,
  ),
  [In.soulRingSuitInfoUpdate]: armour({ g: 'ringSuitGrade' }, GEvent.SOUL_RING_ADVANCED),
  [In.soulUpInfoUpdate]: {
    record: () => App.soul,
    fields: { 'g_#': { into: 'soulUpDic' } },
    event: GEvent.SOULUP_UPDATE,
  },
  [In.soulEvolutInfoUpdate]: {
    record: () => App.soul,
    fields: { 'g_#': { into: 'soulEvolutDic' } },
    event: GEvent.SOULUPSUIT_UPDATE,
  },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.soulInfoUpdate, this.__soulInfoUpdateHandler);
    this.hear(In.soulForceInfoUpdate, this.__soulForceInfoUpdateHandler);
    this.hear(In.soulGuideInfoUpdate, this.__soulGuideInfoUpdate);
  }

  private __soulInfoUpdateHandler(body: SoulsBody): void {
    const { soul } = App;
    takeOfEach(body, SOULS);
    if (body.year) soul.info.soulYear = body.year;
    if (body.linkCap) soul.info.fightNum = body.linkCap;
    for (const [index, one] of soul.info.soulListVO.entries()) {
      const given = ATTRIBUTES.flatMap((name) => {
        const value = body[`${name}_${index + 1}`];
        return value === undefined ? [] : [[name, value]];
      });
      one.soulAttr = Object.assign(GObj.create(AttributeTemplate), Object.fromEntries(given));
    }
    if (body.lock) soul.lockIdVec = body.lock;
    DispatcherManager.dispatch(GEvent.SOUL_INFO_UPDATE);
  }

  private __soulForceInfoUpdateHandler(body: Fields): void {
    takeOfEach(body, FORCES);
    DispatcherManager.dispatch(GEvent.SOUL_FORCE_INFO_UPDATE);
  }

  /** The powers of a guide count only beside its grade. */
  private __soulGuideInfoUpdate({ g_ = {}, scap_ = {}, sonSkillCap_ = {} }: GuidesBody): void {
    const { gradeDic, capDic, skillCapDic } = App.soul.soulGuideInfo;
    for (const guide of Object.keys(g_).map((key) => key.replace('g_', ''))) {
      gradeDic[guide] = g_[`g_${guide}`] || gradeDic[guide];
      capDic[guide] = scap_[`scap_${guide}`] || capDic[guide];
      skillCapDic[guide] = sonSkillCap_[`sonSkillCap_${guide}`] || skillCapDic[guide];
    }
    DispatcherManager.dispatch(GEvent.SOUL_GUIDE_INFO_UPDATE);
  }

  // Souls count from 1 here

  static readonly lockOneSoul = request<[crystal: number, locked: 0 | 1]>(Out.lockOneSoul);
  /** Puts crystals of the bag onto a soul, each into its place. */
  static readonly sendSoulCrystals = request<[soul: number, crystals: readonly number[]]>(
    Out.sendSoulCrystals,
  );
  static readonly sendFuseSoulCrystal = request<[soul: number]>(Out.sendFuseSoulCrystal);
  static readonly sendSoulForceUpgrade = request<[soul: number, count: number]>(Out.sendSoulForceUpgrade);
  static readonly sendSoulForcePill = request<[soul: number, kind: number, count: number]>(
    Out.sendSoulForcePill,
  );
  static readonly sendSoulForceSkillAct = request<[soul: number, skill: number]>(Out.sendSoulForceSkillAct);
  static readonly sendSoulGuideUpgrade = request<[op: 1, guide: number]>(Out.sendSoulGuideUpgrade);
  static readonly sendSoulGuideSuitUpGrade = request<[suit: number]>(Out.sendSoulGuideSuitUpGrade);
  static readonly sendSoulEvolutLv = request<[type: number]>(Out.sendSoulEvolutLv);
  static readonly sendSoulUp = request<[line: number]>(Out.sendSoulUp);
  static readonly sendSoulArmourAdvance = request<[part: number]>(Out.sendSoulArmourAdvance);
  static readonly sendSoulArmourEvolution = request<[part: number]>(Out.sendSoulArmourEvolution);
  static readonly sendSoulArmourSuit = request<[suit: 1]>(Out.sendSoulArmourSuit);
  static readonly sendSoulRingAdcance = request<[ring: number]>(Out.sendSoulRingAdcance);
}

/** Nothing ever falls back to 0: such a value says nothing. */
function takeOfEach(body: object, fields: Readonly<Record<string, SoulField>>): void {
  for (const [index, soul] of App.soul.info.soulListVO.entries()) {
    for (const [name, field] of Object.entries(fields)) {
      soul[field] = (body as Fields)[`${name}_${index + 1}`] || soul[field];
    }
  }
}
