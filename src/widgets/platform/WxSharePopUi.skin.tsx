import { Button, Image, Label, rows } from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';

export default (
  <Popup>
    <Card percentWidth={100} padding={[12, 20]} layout={rows({ gap: 14, align: 'center' })}>
      <Image source="widget_json.widget_share_png" width={72} height={72} />
      <Label id="descLab" style="text" percentWidth={100} textAlign="center" lineSpacing={4} />
    </Card>
    <Button id="bigBtn" kind="primary" minWidth={180} />
  </Popup>
);
