import { Image, Label, Rectangle, Skin } from '#engine/skin/parts';
import { color } from '#widgets/look/index';

export default (
  <Skin width={104} height={46}>
    <Rectangle fill radius={8} color={color.card} fillAlpha={0.75} lineColor={color.panelLine} />
    <Image source="widget_json.hourglass_png" width={18} height={18} left={5} verticalCenter={0} />
    <Label id="titleTxt" style="count" textColor={color.quiet} x={28} y={5} />
    <Label id="timeTxt" style="count" x={28} y={23} />
  </Skin>
);
