/*
 * Shows one language as a small row whose skin changes the background when the row is selected, so
 * the class itself only has to set the name.
 */
import type { Image as ImageView, Label as LabelView } from '#engine';
import { Image, Label, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingBaseItemRenderer } from '../base/LoadingBaseItemRenderer.ts';
import type { LanguageEntry } from './languages.ts';

const look: SkinData = (
  <Skin width={128} height={34}>
    <Image
      id="backImg"
      source="selectserver_json.selectserver_clab1_png"
      fill
      states={{ selected: { source: 'selectserver_json.selectserver_clab2_png' } }}
    />
    <Label id="nameTxt" size={16} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/** A language in the switch of the server screen. */
export class SelectLanuageVItem extends LoadingBaseItemRenderer<LanguageEntry> {
  declare backImg: ImageView;
  declare nameTxt: LabelView;

  constructor() {
    super();
    this.skinName = look;
  }

  override dataChanged(): void {
    // Needs both the skin's label and an entry. When the data is taken away, the last name stays
    // in place.
    if (this.initFinish && this.data) this.nameTxt.text = this.data.desc ?? '';
  }
}
