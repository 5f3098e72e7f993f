import { App } from '#core/App';
import { EffectData } from '#core/tables/EffectData';
import { type Container, Events } from '#engine';

const INTERVAL = 100;
/** From the middle of a page to that of the figure in the scene above it. */
const OVER_FIGURE = -309;

/** Light falls on the figure of a page, whose practice has gained a star or grade. */
export function playRise(page: Container): void {
  const effect = App.uiEffFactory.getUIEffect(EffectData.RETINUE_LEVEL_UP, INTERVAL, 1);
  Object.assign(effect, { horizontalCenter: 0, verticalCenter: OVER_FIGURE });
  effect.once(Events.COMPLETE, effect.dispose, effect);
  page.addChild(effect);
}
