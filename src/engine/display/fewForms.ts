import { Container } from 'pixi.js';

/**
 * Browsers compile the fastest code for objects of up to four forms, and there are just as many kinds of nodes here:
 * containers, sprites, graphics and texts. PixiJS would give a node another form with its first mask or filter, and from
 * then on a frame would take a tenth longer. So these two are kept beside the nodes. For the same reason the engine hands
 * its canvases over as an `ImageSource`, which pictures are anyway.
 */
for (const name of ['_maskEffect', '_filterEffect']) {
  const effects = new WeakMap<Container, unknown>();
  Object.defineProperty(Container.prototype, name, {
    get(this: Container) {
      return effects.get(this) ?? null;
    },
    set(this: Container, effect: unknown) {
      if (effect) effects.set(this, effect);
      else effects.delete(this);
    },
  });
}
