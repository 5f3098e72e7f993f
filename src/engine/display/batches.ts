import {
  type BatchableElement,
  Batcher,
  BatcherPipe,
  BatchTextureArray,
  type DefaultBatcher,
  type InstructionSet,
} from 'pixi.js';

/** With the part of its buffer that has changed since it was last sent to the graphics card. */
interface WatchedBatcher extends DefaultBatcher {
  from: number;
  to: number;
}

const { clear } = BatchTextureArray.prototype;
const { begin, updateElement } = Batcher.prototype;

// PixiJS 8.23 keeps a place for every texture that was ever in a batch, and batches live as long as the game.
BatchTextureArray.prototype.clear = function clearAll() {
  clear.call(this);
  this.ids = Object.create(null);
};

// It also sends all corners of a batch when a single one has moved: a blinking button would cost as much as all bars.
Batcher.prototype.begin = function beginWhole(this: WatchedBatcher) {
  begin.call(this);
  this.from = 0;
  this.to = Number.POSITIVE_INFINITY;
};

Batcher.prototype.updateElement = function updatePart(this: WatchedBatcher, element: BatchableElement) {
  const from = element._attributeStart;
  const to = from + element.attributeSize * this.vertexSize;
  this.from = this.dirty ? Math.min(this.from, from) : from;
  this.to = this.dirty ? Math.max(this.to, to) : to;
  updateElement.call(this, element);
};

BatcherPipe.prototype.upload = function uploadChanged({ uid }: InstructionSet) {
  const batchers: Record<string, WatchedBatcher> = Reflect.get(this, '_batchersByInstructionSet')[uid];
  for (const name in batchers) {
    const batcher = batchers[name];
    if (!batcher.dirty) continue;
    batcher.dirty = false;
    const { from } = batcher;
    const to = Math.min(batcher.to, batcher.attributeSize);
    batcher.geometry.buffers[0].update((to - from) * 4, from * 4);
  }
};
