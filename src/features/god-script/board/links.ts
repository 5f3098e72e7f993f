import { App } from '#core/App';
import { realmName } from '#core/gates/realmName';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { anyRed } from '#redpoint/anyRed';
import { tabEvents } from '#widgets/base/tabs';
import type { GodScriptManager } from './GodScriptManager.ts';
import { SCRIPT_LEVEL } from './levels.ts';
import { tellReadable } from './ways.ts';

type Test = {
  [Name in keyof GodScriptManager]: GodScriptManager[Name] extends () => boolean ? Name : never;
}[keyof GodScriptManager];

/** A button of the board, and the feature behind it. */
export interface Link {
  button: string;
  /** Its picture. */
  sign: string;
  label: PlainText;
  /** Without it nothing opens yet. */
  screen: ScreenId | 'BlastFurnaceFrame';
  way: () => void;
  /** The member of `App.godScript` that says whether it is open. */
  open: Test;
  dot: () => boolean;
  /** When the dot may change, besides the events of the script, of goods and of the screen's tabs. */
  events?: readonly string[];
  /** The level that opens it, for those that the script opens. */
  level?: () => number;
}

/** All around the board, in the order of their pictures. */
export const links: readonly Link[] = [
  {
    button: 'polySpiritBtn',
    sign: 'star-formation',
    label: 'script_array',
    screen: UIConst.POLY_SPIRIT,
    way: () => SwitchHelps.openPolySpirit(),
    open: 'checkOpenPolySpirit',
    dot: anyRed('checkPolySpiritRedPoint'),
    level: () => SCRIPT_LEVEL.array,
  },
  {
    button: 'blastFurnaceBtn',
    sign: 'cauldron',
    label: 'script_furnace',
    screen: 'BlastFurnaceFrame',
    way: () => SwitchHelps.openBlastFurnace(),
    open: 'checkOpenBlastFurnace',
    dot: anyRed('checkGodScriptBlastRedPoint'),
    level: () => SCRIPT_LEVEL.furnace,
  },
  {
    button: 'teacherBtn',
    sign: 'teacher',
    label: 'script_teacher',
    screen: UIConst.APPRENTICE_SHIP,
    way: () => SwitchHelps.openApprenticeShipframe(),
    open: 'checkOpenTeacher',
    dot: anyRed('checkApprenticePoint'),
    level: () => StaticData.GODSCRIPT_TEACHER_LV,
  },
  {
    button: 'totemBtn',
    sign: 'meditation',
    label: 'script_totem',
    screen: UIConst.TENDONS,
    way: () => SwitchHelps.openAnimalTower(),
    open: 'checkOpenTotem',
    dot: anyRed('checkTendonsFrameRedPoint', 'checAllkWildTendonsRedPoint'),
  },
  {
    button: 'trialBtn',
    sign: 'pagoda',
    label: 'script_trial',
    screen: UIConst.CAMPAIGN,
    way: () => SwitchHelps.openCampaign(5),
    open: 'checkOpenTrial',
    dot: anyRed('checkAnimalTowerRedPoint'),
  },
  {
    button: 'aSurnameBtn',
    sign: 'sparkles',
    label: 'script_practice',
    screen: UIConst.MAGIC_PRACTICE,
    way: () => SwitchHelps.openMagicPractice(),
    open: 'checkOpenMagicPractic',
    dot: anyRed('checkMPracticeRedPoint'),
    level: () => StaticData.GODSCRIPT_A_SURNAME_LV,
  },
  {
    button: 'battleBigBtn',
    sign: 'swords-emblem',
    label: 'script_battle',
    screen: UIConst.IMM_BATTLE,
    way: () => SwitchHelps.openImmBattle(),
    open: 'checkOpenImmBattle',
    dot: anyRed('checkImmBattleStudyPoint'),
    events: [GEvent.IMMORTAL_BATTLE_INFO, GEvent.TASK_IMM_BATTLE_UPDATE],
    level: () => StaticData.GODSCRIPT_BATTLE_LV,
  },
  {
    button: 'zedlingBtn',
    sign: 'sword-in-stone',
    label: 'script_swords',
    screen: UIConst.CAMPAIGN,
    way: () => SwitchHelps.openSwordRaids(),
    open: 'checkopenSwordRaids',
    dot: anyRed('checkSwordPage'),
  },
  {
    button: 'marriageBtn',
    sign: 'linked-rings',
    label: 'script_marriage',
    screen: UIConst.CPFRAME,
    way: () => SwitchHelps.openCP(),
    open: 'checkOpenCP',
    dot: anyRed('allCpRedHandler'),
    level: () => StaticData.GODSCRIPT_MARRIAGE_LV,
  },
  {
    button: 'sonBtn',
    sign: 'baby-face',
    label: 'script_children',
    screen: UIConst.CHILD_AGE,
    way: () => SwitchHelps.openChild(),
    open: 'checkOpenChild',
    dot: anyRed('checkChildRedPoint'),
    level: () => StaticData.GODSCRIPT_SON_LV,
  },
];

/** After which the dot of one of them may change. Features bring their tabs, so they are known late. */
export const linkEvents = (): string[] =>
  links.flatMap(({ screen, events = [] }) => [...tabEvents(screen), ...events]);

export const isOpen = ({ open }: Link): boolean => App.godScript[open]();

/** What is closed has nothing to say. */
export const isLit = (link: Link): boolean => isOpen(link) && link.dot();

/** Opens the feature, or says what is missing. */
export function follow({ screen, way }: Link): void {
  if (tellReadable(screen)) way();
}

/** What a level of the script opens. */
export const openedBy = (level: number): Link[] => links.filter((link) => link.level?.() === level);

/** What a level opens, with what that waits for besides; empty for one that only brings a river. */
export const openingOf = (level: number): string => openedBy(level).map(nameOf).join(', ');

function nameOf({ label, screen }: Link): string {
  const name = Language.getString(label);
  const { FRAME_CHAPTER_CHECK: chapters, FRAME_TURNUP_CHECK: realms } = StaticData;
  const [chapter, realm] = [chapters[screen] ?? 0, realms[screen] ?? 0];
  if (realm > standing.realm()) return Language.getString('script_from_realm', name, realmName(realm));
  return chapter > standing.chapter() ? Language.getString('script_from_chapter', name, chapter) : name;
}
