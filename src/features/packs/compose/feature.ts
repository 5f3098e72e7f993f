/*
 * Ties the smithy into the client: an entry in the top bar, its window, its activities, the
 * pictures of the notice and the rules for red dots. The entry appears while `isSmithyOffered`
 * agrees, and the window's code is loaded only when it is opened. A picture's name is looked up in
 * the table, and an unknown or absent one becomes the minerals.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { directBuy, forge, luck, notice, signIn } from './activities.ts';
import { isSmithyOffered } from './offered.ts';
import './parts.ts';

/** What each picture of the notice shows: a thing, and what it brings. */
const PICTURES: Record<string, string | undefined> = {
  '1_1': 'calendar',
  '1_2': 'minerals',
  '2_1': 'coins',
  '2_2': 'key',
  '3_1': 'key',
  '3_2': 'cauldron',
  '4_1': 'cauldron',
  '4_2': 'minerals',
  '5_1': 'minerals',
  '5_2': 'anvil',
  '6_1': 'anvil',
  '6_2': 'chest',
};

export default defineFeature({
  entries: [
    {
      bar: 'top',
      type: TopButtonType.COMPOSE_FUNNY,
      place: 1130,
      label: 'compose_entry',
      open: UIConst.COMPOSE_FUNNY,
      show: isSmithyOffered,
      dot: anyRed('checkComposeFTRedPoint', 'checkComposeSignedPoint', 'checkComposeLuckPoint'),
      events: [GEvent.FUNNY_USER_UPDATE],
    },
  ],
  activities: [signIn, luck, notice, directBuy, forge],
  frames: { [UIConst.COMPOSE_FUNNY]: () => import('./ComposeFunnyFrame.ts') },
  icons: { getComposeFunnyPic: (name) => `relic/${PICTURES[name ?? ''] ?? 'minerals'}.png` },
  rules: {
    // The names of these three rules are the ones given to `anyRed` above. Cart and notice have
    // none, so they do not light the entry.
    checkComposeFTRedPoint: () => App.funny.isLit(forge),
    checkComposeSignedPoint: () => App.funny.isLit(signIn),
    checkComposeLuckPoint: () => App.funny.isLit(luck),
  },
});
