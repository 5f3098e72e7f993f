/*
 * Tells the rest of the game what the chat brings: its frame, two popups and seven tabs with their
 * gates and dots. Views are given as functions that import them, so their code is loaded when
 * first asked for. Rules and gates are functions too and look at the state when they are called,
 * which lets a tab follow a marriage or a family that changes during play. Parts named by the
 * layouts are registered at once, through the import of parts.ts.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { inFamily } from '#core/gates/gates';
import { type Gate, gate } from '#core/gates/passes';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { DotRule } from '#widgets/base/dots';
import { FakeBulletinManager } from './FakeBulletinManager.ts';
import './parts.ts';

/**
 * What other features share about the player. Read the fields inside the gates and do not copy
 * them out here, or later changes would be missed.
 */
const couple = neighbour('cp', { isMarried: false as boolean });
const apprentice = neighbour('apprentice', { isOpenTask: (): boolean => false });
const sect = neighbour('martialArt', { info: { fid: 0 } });

/**
 * A dot is looked at again when lines come, are read or are filtered. A rule that depends on more
 * must name its events: the world's also asks for bounties and so adds PAYTASK_UPDATE_ITEM.
 */
const unread = (rule: () => boolean, ...events: string[]): DotRule => ({
  rule,
  events: [GEvent.CHAT_UPDATE, GEvent.READ_CHAT_MSG, GEvent.CHAT_FILTER_CHANGE, ...events],
});

/** A tab comes with the screen of those who talk there, and tells others how to join them. */
const among =
  (screen: ScreenId, ...gates: Gate[]) =>
  () => [gate(() => App.uiset.isRegistered(screen)), ...gates];

/**
 * The index is the number by which the chat is opened and showTab is called, so 3 means the family
 * wherever it is used.
 */
export default defineFeature({
  // Nothing but the access matters: it wakes the manager once SEND_OVER arrives, and the value is
  // dropped.
  setup: () => DispatcherManager.addListener(GEvent.SEND_OVER, () => void FakeBulletinManager.instance),
  frames: { [UIConst.CHAT]: () => import('./ChatFrame.ts') },
  popups: {
    // openShow falls back on this name for pieces that have no entry in itemShows, so it has to
    // stay the same in both places.
    ChatItemShow: () => import('./ChatItemShow.ts'),
    ChatGoddessWarShow: () => import('./ChatGoddessWarShow.ts'),
  },
  itemShows: { [MasterType.GODDESS_BODY]: 'ChatGoddessWarShow' },
  tabs: {
    [UIConst.CHAT]: [
      {
        id: 'TaleView',
        index: 0,
        button: 'taleBtn',
        label: 'chat_world',
        view: () => import('./TaleView.ts'),
        dot: unread(
          () => App.chat.isChatHaveUnreadMsg() || RedPointUtils.checkPayTaskRedPoint(),
          GEvent.PAYTASK_UPDATE_ITEM,
        ),
      },
      {
        id: 'LocalChatView',
        index: 1,
        button: 'localBtn',
        label: 'chat_realm',
        view: () => import('./LocalChatView.ts'),
        dot: unread(() => App.chat.isLocalChatHaveUnreadMsg()),
      },
      {
        id: 'NewsView',
        index: 2,
        button: 'systemBtn',
        label: 'chat_news',
        // The one tab without a dot: unread news do not light it.
        view: () => import('./NewsView.ts'),
      },
      {
        id: 'ChatFamilyView',
        index: 3,
        button: 'familyBtn',
        label: 'chat_family',
        // Two gates: the family's screen must be registered, and the player must be in a family.
        view: () => import('./ChatFamilyView.ts'),
        gates: among(UIConst.FAMILY, inFamily),
        dot: unread(() => App.chat.isFamilyHaveUnreadMsg()),
      },
      {
        id: 'ApprentView',
        index: 4,
        button: 'apprenticeBtn',
        label: 'chat_mentor',
        view: () => import('./ApprentView.ts'),
        gates: among(
          UIConst.APPRENTICE_SHIP,
          gate(() => apprentice.isOpenTask(), 'chat_no_mentor'),
        ),
        dot: unread(() => App.chat.isApprentUnreadMsg()),
      },
      {
        id: 'ChatMarryView',
        index: 5,
        button: 'marryBtn',
        label: 'chat_couple',
        view: () => import('./ChatMarryView.ts'),
        gates: among(
          UIConst.CPFRAME,
          gate(() => couple.isMarried, 'chat_no_partner'),
        ),
        dot: unread(() => App.chat.isMarryHaveUnreadMsg()),
      },
      {
        id: 'ChatMartialArtView',
        index: 6,
        button: 'sectBtn',
        label: 'chat_sect',
        // An fid of 0, also the value to start from, stands for no sect.
        view: () => import('./ChatMartialArtView.ts'),
        gates: among(
          UIConst.MARTIALART,
          gate(() => sect.info.fid > 0, 'chat_no_sect'),
        ),
        dot: unread(() => App.chat.isSectHaveUnreadMsg()),
      },
    ],
  },
});
