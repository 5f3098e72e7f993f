import { Container } from 'pixi.js';

/**
 * Browsers compile fast code for objects of up to four forms, and PixiJS has just as many kinds of nodes here. It would
 * give each another form, though, with its first mask or filter, and then all that moves nodes takes twice as long. So
 * these two are kept beside the nodes.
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
