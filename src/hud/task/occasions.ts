/*
 * Defines the buttons that appear only while mail, an invitation, a red bag or a parade waits.
 * Each door brings its own condition, its action and the events after which the condition is to be
 * asked again. `TurnUpToolsBar` spreads them into its `Doors`, so the keys of `OCCASIONS` must
 * match the button ids in the skin. The state comes from neighbouring features and can change
 * while a button is on show, which is why several actions check it once more.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { MailKind } from '#core/tables/MailKind';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Alert } from '#widgets/dialogs/Alert';
import type { Door } from '../base/doors.ts';

/**
 * With these values no invitation waits, so each `waits` that reads them gives false.
 */
const campaign = neighbour('campaign', {
  godSpiritIsOpen: false,
  isHasInvite: false,
  darkCaveIsOpen: false,
  darkCaveIsHasInvite: false,
  funnyCopyIsHasInvite: false,
});
const bossTeams = neighbour('team', { invitedList: [] as readonly object[] });
const funny = neighbour('funny' as string, { funnyCopy: null as object | null });
const harmony = neighbour('harmony', { kingUid: 0 as number | string, isSendRedBag: 0 });
/**
 * Rank 0 means no rank at all; `isParadeRank` refuses it.
 */
const monsters = neighbour('monster', {
  yRank: 0,
  parterCount: 0,
});

const INVITATIONS = 'FunnyCopyInviteInfoView';
const FUNNY_TEAMS = 'FunnyCopyTeamPopui';
const RED_BAG = 'HarmonyRedBagPopUi';
/** Lets the player's monsters march past everybody. */
const START_PARADE = 4;

/** An invitation to a team: whether one waits, and what a tap shows. */
interface Invitation {
  waits(): boolean;
  open(): void;
}

const none = () => msgTip(Language.getString('campaign27'));

/**
 * The order is the priority: if several invitations wait, `find` takes the first and the button
 * opens that one.
 */
const INVITES: readonly Invitation[] = [
  {
    waits: () => campaign.godSpiritIsOpen && campaign.isHasInvite,
    open: () => {
      // `waits` looks at the campaign's flags, this at the red point; when they disagree the
      // player gets a message instead of an empty list.
      if (!RedPointUtils.checkGodSpiritInvitePoint()) none();
      else App.ui.popupByName(UIConst.CAMPAIGN, INVITATIONS, 6, 0);
    },
  },
  {
    waits: () => !!funny.funnyCopy && campaign.funnyCopyIsHasInvite,
    // The team window is awaited first, so that the invitations open after it.
    open: async () => {
      await App.ui.popupByName(UIConst.FUNNY_COPY, FUNNY_TEAMS, 1);
      App.ui.popupByName(UIConst.FUNNY_COPY, INVITATIONS, 1);
    },
  },
  {
    waits: () => campaign.darkCaveIsOpen && campaign.darkCaveIsHasInvite,
    open: () => {
      if (!RedPointUtils.checkDarkCaveInvitePoint()) none();
      else App.ui.popupByName(UIConst.CAMPAIGN, INVITATIONS, 7, 2);
    },
  },
  {
    waits: () => bossTeams.invitedList.length > 0,
    open: () => void App.ui.popupByName(null, INVITATIONS, 3),
  },
];

/**
 * Evaluated on each call and never stored, so the button and its tap both see the present state.
 */
const invitation = () => INVITES.find(({ waits }) => waits());

/** The king's red bag can be sent at certain hours. */
function isRedBagDue(): boolean {
  // A missing setting leaves both at 0, and no second lies between 0 and 0, so the bag is then
  // never due.
  const [from = 0, to = 0] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.HARMONY_SHOW_RED_BAG),
    'numbers',
  );
  const now = DateUtil.getTodaySecond();
  // Both ends are excluded: with 100 and 200 the bag is due at 101 and at 199, but not at 100 or
  // 200.
  return App.playerVo.uid === harmony.kingUid && !harmony.isSendRedBag && from < now && now < to;
}

function isParadeRank(): boolean {
  // An unreadable setting counts as 0 places and admits nobody. With 3 places the ranks 1 to 3
  // qualify.
  const places = Number(TemplateManager.getConfigValue(ConfigConst.MONSTER_DRIFT_RANK_N)) || 0;
  return monsters.yRank > 0 && monsters.yRank <= places;
}

/**
 * Repeats the two conditions of the button's `show`, so that a tap on a button that is out of date
 * gets its reason.
 */
function askForParade(): void {
  if (!isParadeRank()) msgTip(Language.getString('monster21'));
  else if (monsters.parterCount <= 0) msgTip(Language.getString('monster22'));
  else {
    Alert.show2({
      text: Language.getString('monster05'),
      yesText: Language.getString('monster06'),
      // Sent only after the player has confirmed.
      confirmCall: () => App.socket.sendArgs(Outgoing.MonsterMsgProxy.message31030, START_PARADE),
    });
  }
}

/**
 * Without a kind it asks about mail in general, with `MASTER` about that kind; a closed mail frame
 * rules out both.
 */
const waits = (kind?: typeof MailKind.MASTER) =>
  isFrameOpen(UIConst.EMAIL) && RedPointUtils.checkEmailAnnex(kind);

/** Both lead to the same screen, so one of them is enough. */
const mail = (art: string, tab: number, show: () => boolean): Door => ({
  label: 'occasion_mail',
  art,
  show,
  open: () => App.ui.openMain(UIConst.EMAIL, tab),
  dot: () => true,
  events: [GEvent.EMAIL_LIST_UPDATE, GEvent.EMAIL_DETAIL_UPDATE, GEvent.DELETE_EMAIL],
});

/** Buttons that are there only while something waits behind them. */
export const OCCASIONS = {
  godSpiritInviteBtn: {
    label: 'occasion_invitation',
    art: 'bar_json.team_png',
    // Stays away on maps that `isShowMap` refuses, hence `SCENE_SWITCH` among the events.
    show: () => App.ui.hasPopup(INVITATIONS) && App.player.isShowMap() && !!invitation(),
    // The invitation may be gone by the time of the tap; `none` then tells the player so.
    open: () => (invitation()?.open ?? none)(),
    events: [
      GEvent.GOD_SPIRIT_INVITE_LIST,
      GEvent.GOD_SPIRIT_CLEAR_INVITE,
      GEvent.GOD_SPIRIT_CLEAR_ONE_INVITE,
      GEvent.FUNNY_COPY_INVITE_LIST,
      GEvent.TEAM_LIST_UPDATE,
      GEvent.SCENE_SWITCH,
    ],
  },
  emailBtn: mail('bar_json.mail_png', 0, () => waits()),
  GMemailBtn: mail('bar_json.quill_ink_png', 1, () => !waits() && waits(MailKind.MASTER)),
  harmonyBtn: {
    label: 'occasion_red_bag',
    art: 'bar_json.red_bag_png',
    // The hours pass without any event of the feature, so the list below includes a timer event.
    show: () => App.ui.hasPopup(RED_BAG) && isRedBagDue(),
    open: () => App.ui.popupByName(null, RED_BAG),
    events: [GEvent.HARMONY_RED_BAG, KsEvent.UPDATE_SECOND10, GEvent.SCENE_SWITCH],
  },
  paradeBtn: {
    label: 'occasion_parade',
    art: 'bar_json.drum_png',
    show: () => isParadeRank() && monsters.parterCount > 0,
    open: askForParade,
    events: [GEvent.TASK_TURNUP_UPDATE, GEvent.SCENE_SWITCH, GEvent.MONSTER_GROUP_UPDATE],
  },
} satisfies Record<string, Door>;
