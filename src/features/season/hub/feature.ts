/*
 * Declares the screens of the season, its entry on the left bar and its icon lookup. The plain
 * import of parts.ts registers the parts as soon as this module loads, while the frames wait until
 * asked for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { offers, runs } from '#hud/side/activities';
import { HUB, pictureOf } from './places.ts';
import './parts.ts';

/**
 * Six frames share this loader; repeated imports yield the same module.
 */
const frames = () => import('./frames.ts');

export default defineFeature({
  frames: {
    [HUB]: () => import('./SeasonFrame.ts'),
    SeasonLoginFrame: frames,
    SeasonSignFrame: frames,
    SeasonTaskFrame: frames,
    SeasonShopFrame: frames,
    SeasonChargeFrame: frames,
    SeasonRankFrame: frames,
  },
  entries: [
    {
      bar: 'left',
      type: 'season',
      place: 130,
      family: 'battle',
      label: 'season_entry',
      icon: () => offers.seasonMainVo?.backicon ?? 'season',
      open: () => App.ui.openMain(HUB),
      show: () => runs(offers.seasonMainVo),
      dot: 'checkSeasonTopBtnRed',
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS],
    },
  ],
  icons: { getSeasonIconByType: (name) => pictureOf(name ?? '') },
});
