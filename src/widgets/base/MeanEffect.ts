import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { Texture } from '#engine';
import { MovieEffect } from './MovieEffect.ts';

const platform = neighbour('tavrelSDK', { isOptimizeEnvir: () => false });

/** The animations that weak devices are spared, by name; 1 spares them. Read once. */
let excluded: Record<string, unknown> | undefined;

/** Few are on the list: the platform is only asked for those. */
function isExcluded(name: string): boolean {
  excluded ??= TemplateManager.getConfigValue3<Record<string, unknown>>(ConfigConst.EXCLUDE_UIEFFECT);
  return excluded?.[name] === 1 && platform.isOptimizeEnvir();
}

/** The animations that the effect factory hands to screens. */
export class MeanEffect extends MovieEffect {
  callBackFunc: (() => void) | null = null;
  thisobj: unknown = null;

  override start(name: string, interval = StaticData.PLAY_UI_INTERVAL, loops = 0): void {
    if (!isExcluded(name)) super.start(name, interval, loops);
  }

  /** Runs each time the frames of an animation are there. */
  setComputeHandler(callback: (() => void) | null, receiver?: unknown): void {
    this.callBackFunc = callback;
    this.thisobj = receiver;
  }

  override completeHandler(texture: Texture, key: string): void {
    super.completeHandler(texture, key);
    this.callBackFunc?.call(this.thisobj);
  }
}
