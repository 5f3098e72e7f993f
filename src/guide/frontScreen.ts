import { App } from '#core/App';
import { Container, type DisplayObject } from '#engine';

type Screen = Container & { closeBtn?: DisplayObject };

/** What the player has in front: a popup, or else a frame. */
export function frontScreen(): Screen | undefined {
  const screen = App.layer.topLayer.screens.at(-1) ?? App.ui.getExistUIFrame();
  return screen instanceof Container ? screen : undefined;
}
