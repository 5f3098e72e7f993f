import { expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { Button, type DisplayObject } from '#engine';
import type { MapData } from '#scene/MapData';
import type { StartAs } from '#server/startAs';
import { visibleIn } from '#test/hour/eyes';
import { startGame } from '#test/startGame';
import { TopToolsBaseBtn } from '../base/TopToolsBaseBtn.ts';

/** The dots that somebody sees on the map. */
const seen = () =>
  visibleIn(App.layer.uiLayer)
    .map((object): DisplayObject | null | undefined => {
      if (object instanceof TopToolsBaseBtn) return object.showRedPoint ? object.redPointImg : null;
      return object instanceof Button && object.icon === StaticData.RED_POINT_PNG ? object.iconDisplay : null;
    })
    .filter((dot) => !!dot && dot.alpha > 0);

it.each<StartAs>([{ day: 1 }, { day: 8, chapter: 70, vip: 3 }, { day: 30, chapter: 300, vip: 10 }])(
  'shows few dots, and each goes with its reason: $day',
  async (startAs) => {
    const game = await startGame({ startAs });
    App.scene.$enter({ data: chapterMap(100_003) as MapData });
    await game.advance(9000);
    // Offers that open by themselves have dots of their own.
    App.ui.closeAll();
    await game.advance(1100);
    expect(seen().length).toBeGreaterThan(0);
    expect(seen().length).toBeLessThanOrEqual(8);

    const deeds = App.topToolsBar.getBtnByType(Type.ACHIEVEMENT);
    if (!deeds) throw new Error('There are no deeds.');
    deeds.showRedPoint = true;
    await game.advance(1100);
    expect(seen()).toContain(deeds.redPointImg);
    deeds.showRedPoint = false;
    expect(seen()).not.toContain(deeds.redPointImg);
  },
);
