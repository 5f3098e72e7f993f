import { App } from '#core/App';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Door, toScreen } from '#hud/base/doors';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { isRingDue } from '../ring/rules.ts';

const MARRIAGE_CHAT = 5;
/** The tab of the wall on which couples have their places. */
const WALL_RANKING = 2;

const married = () => App.cp.isMarried;
const events = [GEvent.CP_CPINFO];

/** The way to a popup over the hub, which is there as soon as its feature is. */
const toPopup = (name: string, open = () => true): Pick<Door, 'open' | 'show'> => ({
  show: () => open() && App.ui.hasPopup(name),
  open: () => void App.ui.popupByName(UIConst.CPFRAME, name),
});

const gifts = toScreen('CpActivityFrame');

/** Where a marriage leads, or the wish for one. */
export const marriageDoors = {
  caseBtn: {
    label: 'couple_ring',
    art: 'icons/sign/linked-rings.png',
    ...toPopup('CpRingPopUi', () => married() || App.cp.ringInfo.goodmanValue > 0),
    dot: isRingDue,
    events: [...events, ...HELD_EVENTS, GEvent.RING_UPDATEINFO, GEvent.RING_SKILL_UPDATEINFO],
  },
  cpsuitBtn: {
    label: 'couple_suit',
    art: 'icons/sign/kimono.png',
    ...toPopup('CpSuitPopUI', () => married() || App.cp.cpSuitInfo.hadCost > 0),
    events,
  },
  marryBtn: {
    label: 'couple_gift',
    art: 'icons/sign/present.png',
    ...gifts,
    // They are for money.
    show: () => !!gifts.show?.() && !WxGameUtil.isHideInIOS(),
    dot: 'checkMarryGift',
    events: [GEvent.MARRY_GIFT_STATE, GEvent.HIDE_IN_IOS, ...HELD_EVENTS],
  },
  chatBtn: {
    label: 'couple_chat',
    art: 'icons/sign/conversation.png',
    show: married,
    open: () => App.ui.openMain(UIConst.CHAT, MARRIAGE_CHAT),
    events,
  },
  rankBtn: {
    label: 'Cp67',
    art: 'icons/sign/podium.png',
    show: married,
    open: () => App.ui.openMain(UIConst.CP_WALLFRAME, WALL_RANKING),
    events,
  },
  seekCpBtn: {
    label: 'couple_seek',
    art: 'icons/sign/magnifying-glass.png',
    ...toPopup('CpSeekFrame', () => !married()),
    events,
  },
} satisfies Record<string, Door>;
