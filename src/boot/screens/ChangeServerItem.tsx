/*
 * Draws one tab of the server window: a picture with a label in its middle, both changing with the
 * selected state, where the label gets its text from the item's data.
 */
import type { Label as LabelView } from '#engine';
import { Image, Label, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingBaseItemRenderer } from '../base/LoadingBaseItemRenderer.ts';
import { color } from '../look/index.ts';

const look: SkinData = (
  <Skin width={136} height={58}>
    <Image
      source="selectserver_json.change_server_back3_png"
      fill
      states={{ selected: { source: 'selectserver_json.change_server_back2_png' } }}
    />
    <Label
      id="nameTxt"
      style="button"
      size={17}
      textColor={color.quiet}
      horizontalCenter={0}
      verticalCenter={0}
      states={{ selected: { textColor: color.text } }}
    />
  </Skin>
);

/** The tab of a hundred servers. */
export class ChangeServerItem extends LoadingBaseItemRenderer<string> {
  declare nameTxt: LabelView;

  constructor() {
    super();
    this.skinName = look;
  }

  /**
   * Before initFinish the label is left alone; an empty or absent text leaves the earlier one
   * standing.
   */
  override dataChanged(): void {
    if (this.initFinish && this.data) this.nameTxt.text = this.data;
  }
}
