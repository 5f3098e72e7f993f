import { game as sample } from '#content/load';
import { way } from '#core/tasks/sample/ways';
import type { Output } from '#widgets/dialogs/outputs';
import type { WorldFeature } from '../defineWorld.ts';
import { common } from './roadDrops.ts';

/** Tells players who lack goods that foes of the road leave them, and from which chapter on. */
export function tellRoadSources(features: readonly WorldFeature[]): void {
  const from = new Map(common.map(({ tid }) => [tid, 1]));
  for (const drop of features.flatMap(({ drops = [] }) => drops))
    for (const tid of drop.goods) from.set(tid, Math.min(from.get(tid) ?? drop.from, drop.from));
  const outputs = sample.world.json.output_json as Record<number, Output>;
  for (const [tid, chapter] of from) {
    const road = { name: 'Chapter bosses', skipType: way.chapterBoss, chapter };
    outputs[tid] = { ...outputs[tid], way: [...(outputs[tid]?.way ?? []), road] };
  }
}
