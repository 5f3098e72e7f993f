import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import type { DisplayObject } from '#engine';
import { type Scene, setScene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { formTemplate } from '../core/forms.ts';
import { formFigures } from '../core/lineup.ts';

/** What all forms share stands beside the one in use; whoever has none sees the first. */
export function showOwnForm(view: DisplayObject, scene: Scene): void {
  const form = App.flash.use || 1;
  const temp = formTemplate(MasterType.FLASH_COMPANION, form, Math.max(App.flash.getUpLv(form), 1));
  setScene(view, { name: temp?.name, figure: temp && figureOf(formFigures, temp), ...scene });
}
