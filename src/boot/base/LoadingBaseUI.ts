import '../look/controlsTheme.ts';
import { Component } from '#engine';
import { viewHooks } from './viewHooks.ts';

/** A screen or popup before the game. It is built in code: there is no theme yet. */
export class LoadingBaseUI extends viewHooks(Component) {
  constructor(readonly id: string) {
    super();
  }
}
