import { engineLog, resources, type Stage, theme } from '#engine';
import { App, provide } from './App.ts';
import { collectFeatures, contributedTable, contributions, type Feature } from './contributions.ts';
import { $configDataInit, type ConfigData } from './data/configDataInit.ts';
import { TemplateManager } from './data/TemplateManager.ts';
import { MessageProxyManager } from './net/MessageProxyManager.ts';
import { Language } from './text/Language.ts';
import type { TextKey } from './text/TextTable.ts';
import { KeyBoardManager } from './time/KeyBoardManager.ts';
import { zup } from './zup.ts';

export interface GameData {
  templates: Parameters<typeof TemplateManager.set>[0];
  texts: Parameters<typeof Language.init>[0];
  constants: ConfigData | undefined;
}

/** Makes every service reachable under its name in `App`. Comes before all else. */
export function provideServices(features: Record<string, Feature>): void {
  collectFeatures(features);
  provide(contributedTable('services'));
}

/**
 * Builds what the game takes for granted. The order matters: managers read templates as soon as they are made, the
 * constant tables need the texts, bars need constants and stage, and messages need their handlers.
 */
export function startUp(stage: Stage, { templates, texts, constants }: GameData): void {
  engineLog.set((...values) => zup.warn(...values));
  TemplateManager.set(templates);
  Language.init(texts);
  theme.textOf = (key) => Language.getString(key as TextKey);
  $configDataInit(constants);
  App.stage.init(stage);
  App.layer.init(stage);
  KeyBoardManager.instance;
  registerScreens();
  for (const setup of contributions('setup')) setup();
  for (const proxy of contributions('proxies')) MessageProxyManager.instance.open(proxy);
}

function registerScreens(): void {
  for (const [id, entry] of Object.entries(contributedTable('frames'))) {
    const { load, coexists, firstOpen } = typeof entry === 'function' ? { load: entry } : entry;
    App.uiset.addFrame(id, load);
    // Most have no pictures of their own.
    resources.createGroup(id, []);
    if (coexists) App.uiset.addCoexistFrame(id);
    if (firstOpen) App.uiset.addFristOpen(id);
  }
  for (const [name, load] of Object.entries(contributedTable('popups'))) App.uiset.addPopUI(name, load);
}
