/*
 * Opens the same question over the first screen, over the bag and over another popup, and compares
 * the palette that its label gets.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { paletteAt } from '#engine/display/palettes';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { LogView } from '#widgets/dialogs/LogView';

it('a popup belongs to the family of the screen that it opens from, also from another popup', async () => {
  const game = await startGame({ startAs: { chapter: 30 } });
  const ask = () => {
    Alert.show('Sell it?');
    return paletteAt(findPart(game.stage, 'contextLab')!);
  };
  expect(ask()).toBe('realm');
  // Taken away first, so that the next question opens anew from the screen that is there by then.
  Alert.instance.dispose();
  await game.open(UIConst.BAG);
  expect(ask()).toBe('forge');
  Alert.instance.dispose();
  // This one's skin names a family.
  App.ui.popup(null, LogView);
  // The popup beneath decides, not the bag that is still the screen.
  expect(ask()).toBe('clan');
});
