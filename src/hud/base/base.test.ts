import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Button, Container, Group, Image, type SkinData, theme } from '#engine';
import { startGame } from '#test/startGame';
import { BarView } from './BarView.ts';
import { BaseBottomLeftPopUi } from './BaseBottomLeftPopUi.ts';
import { BaseBottomPopUi } from './BaseBottomPopUi.ts';
import { EntryButtons } from './EntryButtons.ts';
import type { Entry } from './entries.ts';

class Shelf extends BarView {
  readonly container = new Container();
  constructor() {
    super('Shelf');
    this.addChild(this.container);
  }
  override initView(): void {
    this.calls.push('view');
  }
  override initSkin(): void {
    super.initSkin();
    this.calls.push('skin');
  }
  declare calls: string[];
}
Shelf.prototype.calls = [];

it('shows a bar once, builds it then, and keeps it while it is hidden', async () => {
  await startGame();
  const bar = new Shelf();
  bar.calls = [];
  bar.completeSkin();
  expect(bar.calls).toEqual([]);
  bar.show();
  bar.show();
  expect(bar.calls).toEqual(['skin', 'view']);
  expect(bar.parent).toBe(LayerManager.instance.uiLayer);
  App.uiset.addBar(bar);
  App.ui.$enterMap(5, ['MainToolBar']);
  expect(bar.parent).toBeNull();
  App.ui.$enterMap(5);
  expect(bar.parent).not.toBeNull();
  expect(bar.calls).toEqual(['skin', 'view', 'skin']);
});
