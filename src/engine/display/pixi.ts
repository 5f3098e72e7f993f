/** PixiJS, as the engine imports it: in this order it loads on Node, too. */
import './nodeNavigator.ts';
import './batches.ts';
import './clips.ts';
import './fewForms.ts';

export * from 'pixi.js';
