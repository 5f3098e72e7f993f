/*
 * Draws one row of a server list: the skin gives a card, a picture that fades when pressed, a mark
 * and a name, and each new record is copied into the mark and the name.
 */
import type { Image as ImageView, Label as LabelView } from '#engine';
import { Image, Label, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingBaseItemRenderer } from '../base/LoadingBaseItemRenderer.ts';
import { Card } from '../look/index.ts';
import type { ServerRecord } from '../records.ts';
import { serverMark } from './serverMark.ts';

/**
 * The name sits 12 right of the middle to clear the mark: its box runs from 50 to 250, while the
 * mark ends at 42.
 */
const look: SkinData = (
  <Skin width={276} height={54}>
    <Card fill />
    <Image source="selectserver_json.change_server_back4_png" fill states={{ down: { alpha: 0.6 } }} />
    <Image id="hotImg" width={26} height={26} left={16} verticalCenter={0} />
    <Label
      id="nameTxt"
      style="button"
      size={19}
      width={200}
      maxLines={1}
      textAlign="center"
      horizontalCenter={12}
      verticalCenter={0}
    />
  </Skin>
);

/** A server in the list of all. */
export class ServerItemRenderer extends LoadingBaseItemRenderer<ServerRecord> {
  declare hotImg: ImageView;
  declare nameTxt: LabelView;

  /** What the row shows. */
  serverInfo: ServerRecord | undefined;

  constructor() {
    super();
    this.skinName = look;
  }

  override dataChanged(): void {
    // Data can be set before the skin is ready, or be empty; the row is then left as it is.
    if (!this.initFinish || !this.data) return;
    this.serverInfo = this.data;
    this.nameTxt.text = this.data.an ?? '';
    this.hotImg.source = serverMark(this.data);
  }

  override dispose(): void {
    this.serverInfo = undefined;
    super.dispose();
  }
}
