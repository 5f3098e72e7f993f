import { TopButtonType as Type } from '#core/tables/TopButtonType';
import type { Button, DisplayObject } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { EntryBtn } from '../base/EntryBtn.ts';
import { GROUPS } from '../base/families.ts';
import { BottomBtnBar } from '../bottom/BottomBtnBar.ts';
import { BottomToolsBar } from '../bottom/BottomToolsBar.ts';
import { MainToolBar } from '../main/MainToolBar.ts';
import { PreWardBar } from '../resources/PreWardBar.ts';
import { LeftToolBar } from '../side/LeftToolBar.ts';
import { RightToolsBar } from '../side/RightToolsBar.ts';
import { RightType } from '../side/rightEntries.ts';
import { TurnUpToolsBar } from '../task/TurnUpToolsBar.ts';
import { TopRightBar } from '../top/TopRightBar.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';
import { TopToolsBtnGroupBtn } from '../top/TopToolsBtnGroupBtn.ts';

type Buttons = (DisplayObject | null | undefined)[];

/** Buttons in a group behind which a gift lies each day. */
const GIFTS: readonly string[] = [
  Type.SIGN_IN,
  Type.LANDING_SEVEN,
  Type.CONTINUE_LAND,
  Type.FU_LI_GUAN,
  Type.ONELINE,
  Type.FREE_GIFT,
];

/** Behind these lie tries that lapse with the day. */
const TRIES = [RightType.COPIES, RightType.BOSSES, RightType.ARENA];

const hasDot = (button: EntryBtn | Button) =>
  button instanceof EntryBtn ? button.showRedPoint : button.icon !== null;

const hasGift = (group: DisplayObject | undefined) =>
  group instanceof TopToolsBtnGroupBtn &&
  group.insideBtnsType.some(
    (type) => GIFTS.includes(type) && TopToolsBar.instance.getInsideBtnByType(type)?.showRedPoint,
  );

/** Of what these buttons light for, this costs nothing. Other buttons tell of deeds, and a way to spend can wait. */
const gifts = {
  realm: anyRed(
    'checkRewardRedPoint',
    'checkTurnupRedPoint',
    'checkTurnUpTaskAchieveRedPoint',
    'checkRevolveLifeRedPoint',
    'checkDayTaskRedPoint',
  ),
  hall: anyRed('checkHallGifts'),
  people: anyRed('checkMartialArt', 'checkFamilyRedPoint'),
};

const ifLit = <One extends EntryBtn | Button>(button: One | null | undefined, isWorth: () => boolean) =>
  button && hasDot(button) && isWorth() ? button : null;

/** Buttons whose dot says that something can be taken at no cost, the dearest first. */
export function free(): Buttons {
  const top = TopToolsBar.instance;
  const { offlineBtn, emailBtn, GMemailBtn } = TurnUpToolsBar.instance;
  const withGifts = Object.keys(GROUPS)
    .map((group) => top.getBtnByType(group))
    .filter(hasGift);
  const early = [LeftToolBar.instance.getBtnByType(RightType.AWAKE), PreWardBar.instance.prewardBtn];
  const isBehind =
    withGifts.length > 0 || early.some((button) => !!button && !button.isVisible && hasDot(button));
  return [
    offlineBtn,
    ifLit(LeftToolBar.instance.turnupBtn, gifts.realm),
    ifLit(top.getBtnByType(Type.REWARD_HALL), gifts.hall),
    top.getBtnByType(Type.ACHIEVEMENT),
    // They lapse with the day, letters do not.
    ...TRIES.map((type) => RightToolsBar.instance.getBtnByType(type)),
    emailBtn,
    GMemailBtn,
    BottomToolsBar.instance.redEnvelopesBtn,
    top.getBtnByType(Type.GOAL),
    top.getBtnByType(Type.ACTIVITY_ENTRY),
    TopRightBar.instance.getBtnByType(Type.TEN_YUAN_GIFT),
    ...early,
    ...withGifts,
    ifLit(BottomBtnBar.instance.connectionsBtn, gifts.people),
    // While they are away, their handle speaks for them.
    isBehind ? top.swithBtn : null,
  ];
}

/**
 * What makes stronger by one press on the player's own screens. Their dots tell of more, as of new titles or looks: that is
 * worth a look some day, and calls nobody away from the fight.
 */
const gains = {
  role: anyRed(
    'checkMoreEquipRedPoint',
    'checkSpeciaEquipRedPoint',
    ['checkArtifact', 41],
    ['checkArtifact', 45],
    ['allPinionRedHandler', 54],
    ['allPinionRedHandler', 55],
    'checkRuneRedPoint',
    'checkSpiritRedpoint',
    'checkFoodCanEat',
    'checkFoodCanLvUp',
  ),
  companions: anyRed(
    'checkPetCanUpgrade',
    'checkCanUpgrade',
    'checkFireCanUpgrade',
    'checkZedlinCanUpgrade',
    'checkPetCanUsePill',
    'checkCanUsePill',
    'checkFireCanUsePill',
    'checkZedlingCanUsePill',
  ),
  forge: anyRed(
    'checkIntensifyRedPoint',
    'checkUpstarRedPoint',
    'checkGemRedPoint',
    'checkCastSoulRedPoint',
    'checkStoreRedHandler',
  ),
};

/** Buttons behind which one press makes the player stronger, in the order of what it brings. */
export function stronger(): Buttons {
  const { roleBtn, storeBtn, immBtn } = MainToolBar.instance;
  const { soulBtn, talismanBtn, knightBtn, nineBtn, flashBtn, skillBtn } = BottomBtnBar.instance;
  return [
    ifLit(roleBtn, gains.role),
    BottomToolsBar.instance.encircleBtn,
    ifLit(storeBtn, gains.forge),
    ifLit(immBtn, gains.companions),
    soulBtn,
    talismanBtn,
    skillBtn,
    knightBtn,
    nineBtn,
    flashBtn,
  ];
}
