/** PixiJS, as the engine imports it: in this order it loads on Node, too. */
import './nodeNavigator.ts';
import { BatchTextureArray } from 'pixi.js';

export * from 'pixi.js';

// PixiJS 8.23 keeps a place for every texture that was ever in a batch, and batches live as long as the game.
const { clear } = BatchTextureArray.prototype;
BatchTextureArray.prototype.clear = function clearAll() {
  clear.call(this);
  this.ids = Object.create(null);
};
