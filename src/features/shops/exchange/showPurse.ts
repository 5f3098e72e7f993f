import { TemplateManager } from '#core/data/TemplateManager';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import type { BaseUI } from '#widgets/base/BaseUI';
import { type Scene, setScene } from '#widgets/figure/SceneView';

/** Has a shop show on its scene how much of its money the player has. */
export function showPurse(view: BaseUI, tid: number, scene: Scene): void {
  const { name: note = '' } = TemplateManager.getGoodsTempsById(tid) ?? {};
  const show = () => setScene(view, { note, ...scene, value: heldCount(tid) });
  view.listen(HELD_EVENTS, show);
  show();
}
