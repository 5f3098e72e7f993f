import {
  type BatchableElement,
  Batcher,
  BatcherPipe,
  BatchTextureArray,
  type DefaultBatcher,
  GlBatchAdaptor,
  type InstructionSet,
  type TextureSource,
  uniformParsers,
  type WebGLRenderer,
} from 'pixi.js';

/** With the parts of its buffer that have changed since they were last sent to the graphics card: from, to, from, to … */
interface WatchedBatcher extends DefaultBatcher {
  changed: number[];
}

/** Parts so near to each other go together, in numbers of the buffer. */
const NEAR = 512;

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
  this.changed = [0, Number.POSITIVE_INFINITY];
};

Batcher.prototype.updateElement = function updatePart(this: WatchedBatcher, element: BatchableElement) {
  const from = element._attributeStart;
  const to = from + element.attributeSize * this.vertexSize;
  const { changed, dirty } = this;
  if (!dirty) changed.length = 0;
  updateElement.call(this, element);
  // Mostly it is near the last one.
  for (let part = changed.length - 2; part >= 0; part -= 2) {
    if (to < changed[part] - NEAR || from > changed[part + 1] + NEAR) continue;
    changed[part] = Math.min(changed[part], from);
    changed[part + 1] = Math.max(changed[part + 1], to);
    return;
  }
  changed.push(from, to);
};

BatcherPipe.prototype.upload = function uploadChanged({ uid }: InstructionSet) {
  const batchers: Record<string, WatchedBatcher> = Reflect.get(this, '_batchersByInstructionSet')[uid];
  for (const name in batchers) {
    const batcher = batchers[name];
    if (!batcher.dirty) continue;
    batcher.dirty = false;
    const { changed } = batcher;
    for (let part = 0; part < changed.length; part += 2) {
      const from = changed[part];
      const to = Math.min(changed[part + 1], batcher.attributeSize);
      batcher.geometry.buffers[0].update((to - from) * 4, from * 4);
    }
  }
};

/** The places that any card has: twice as many as a single batch may look at. Each has its bit in a number. */
const PLACES = 32;
/** Each picture counts two ticks. A texture that the last ones didn't draw leaves its place on the graphics card to others. */
const UNUSED = 4;
let units = new Int32Array(0);
/** What was bound to each place here, with the sampler that it got: as long as both are there, nothing is to be done. */
const bound: { source?: TextureSource; sampler?: WebGLSampler }[] = [];

/**
 * When a batch last used each place, in ticks and thousandths for the batches of one picture: asking the textures
 * themselves would take as long as binding them.
 */
const usedAt = new Float64Array(PLACES);
let lastUse = 0;

/**
 * The place to give up: one that isn't needed any more. Otherwise the one that was used last of all: pictures are put
 * together in the same order each time, so the next batches want the others first.
 */
function placeFor(kept: number, tick: number): number {
  let place = -1;
  for (let unit = 0; unit < usedAt.length; unit++) {
    if (kept & (1 << unit)) continue;
    const used = usedAt[unit];
    if (tick - used > UNUSED) return unit;
    if (place < 0 || used > usedAt[place]) place = unit;
  }
  return place;
}

// And it binds the textures of each batch to the first places of the graphics card, where it takes those of the last batch
// away. Here they stay where they are, and the batch is told where that is.
GlBatchAdaptor.prototype.execute = function executeInPlace(this: GlBatchAdaptor, pipe, batch) {
  const renderer = pipe.renderer as WebGLRenderer;
  const state = Reflect.get(this, '_tempState');
  state.blendMode = batch.blendMode;
  renderer.state.set(state);
  const { textures, count } = batch.textures;
  const { maxBatchableTextures: most } = renderer.limits;
  const places: (TextureSource | null)[] = Reflect.get(renderer.texture, '_boundTextures');
  const samplers: WebGLSampler[] = Reflect.get(renderer.texture, '_boundSamplers');
  if (units.length !== most) units = new Int32Array(most);
  const { tick } = renderer;
  lastUse = Math.max(tick, lastUse + 0.001);
  let kept = 0;
  for (let i = 0; i < count; i++) {
    const unit = places.indexOf(textures[i]);
    units[i] = unit < PLACES ? unit : -1;
    if (units[i] >= 0) kept |= 1 << unit;
  }
  for (let i = 0; i < count; i++) {
    const source = textures[i];
    if (units[i] < 0) units[i] = placeFor(kept, tick);
    const unit = units[i];
    kept |= 1 << unit;
    usedAt[unit] = lastUse;
    bound[unit] ??= {};
    const last = bound[unit];
    if (places[unit] === source && last.source === source && last.sampler === samplers[unit])
      source._gcLastUsed = renderer.gc.now;
    else {
      renderer.texture.bind(source, unit);
      last.source = source;
      last.sampler = samplers[unit];
    }
  }
  renderer.texture.unbindIntegerTextures(0);
  const { uniformData } = renderer.shader._getProgramData(batch.batcher.shader.glProgram);
  renderer.gl.uniform1iv(uniformData.uTextures.location, units);
  renderer.geometry.draw(batch.topology, batch.size, batch.start);
};

// It sends each matrix for each batch, though most are what the card has already. For other values PixiJS compares itself.
const ENTRIES = ['a', 'b', 'c', 'd', 'tx', 'ty'];
for (const parser of uniformParsers) {
  if (parser.type !== 'mat3x3<f32>') continue;
  parser.uniform = `
    v = uv[name];
    cu = ud[name];
    cv = cu.sent ??= { ${ENTRIES.map((entry) => `${entry}: 0`)} };
    if (${ENTRIES.map((entry) => `cv.${entry} !== v.${entry}`).join(' || ')}) {
      ${ENTRIES.map((entry) => `cv.${entry} = v.${entry};`).join(' ')}
      gl.uniformMatrix3fv(cu.location, false, v.toArray(true));
    }`;
}
