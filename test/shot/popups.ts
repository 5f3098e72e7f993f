import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Button, type DisplayObject, ItemRenderer } from '#engine';
import { RewardsGoodsPopUi } from '#widgets/goods/rewards/RewardsGoodsPopUi';
import { popup, screen, visibleIn } from '../hour/eyes.ts';
import { pass } from './still.ts';

/** Of rows that are alike, so many are tapped. */
const ALIKE = 3;
const PATIENCE = 300;
const MOST_NOTICES = 20;

/** The taps that were made on the open screen. */
let taps = 0;
let frame: string | undefined;

/** Puts everything away that lies on the map, also notices that come one after the other. */
export async function clear(): Promise<void> {
  frame = undefined;
  taps = 0;
  App.ui.closeAll();
  endPrizes();
  for (let tries = 0; tries < MOST_NOTICES; tries++) {
    const open = popup();
    if (open) GObj.disposeObject(open);
    else if (tries) return;
    await pass(PATIENCE);
  }
}

/** Taps on through the open screen, or through the bars, until a popup opens that isn't known yet. Answers its name. */
export async function nextPopup(known: readonly string[]): Promise<string | undefined> {
  frame ??= App.ui.getExistUIFrame()?.id;
  for (;;) {
    await restore();
    const target = targets()[taps++];
    if (!target) return undefined;
    App.stage.stage.tap(target);
    await pass(PATIENCE);
    const name = popup()?.constructor.name;
    if (name && !known.includes(name)) return name;
  }
}

/** The screen as it was before the last tap. */
async function restore(): Promise<void> {
  for (let open = popup(); open; open = popup()) GObj.disposeObject(open);
  endPrizes();
  if (App.ui.getExistUIFrame()?.id === frame) return;
  App.ui.closeAll();
  if (frame) App.ui.open(frame);
  await pass(PATIENCE);
}

/** What taps have won passes over the next screens otherwise. Each band that ends makes room for the next one. */
function endPrizes(): void {
  const band = () => App.layer.topLayer.children.find((view) => view instanceof RewardsGoodsPopUi);
  for (let open = band(); open; open = band()) GObj.disposeObject(open);
}

function targets(): DisplayObject[] {
  const counts = new Map<unknown, number>();
  const layer = screen() ?? App.layer.uiLayer;
  return visibleIn(layer).filter((object) => {
    if (object instanceof Button) return true;
    if (!(object instanceof ItemRenderer)) return false;
    const count = (counts.get(object.constructor) ?? 0) + 1;
    counts.set(object.constructor, count);
    return count <= ALIKE;
  });
}
