import { App } from '#core/App';
import { ToggleButton } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { FunnyVo } from './FunnyVo.ts';
import { words } from './words.ts';

/** The tab of an activity in a frame of several: its name, and a dot while something waits there. */
export class FunnyTopBtn extends ToggleButton {
  private _data: FunnyVo | null = null;

  get data(): FunnyVo | null {
    return this._data;
  }

  set data(record: FunnyVo | null) {
    this._data = record;
    this.label = words(record?.describe);
    this.update();
  }

  update(): void {
    showDot(this, !!this._data && App.funny.isRecordLit(this._data));
  }
}
