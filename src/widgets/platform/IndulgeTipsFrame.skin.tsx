import { Button, Image, Label, rows } from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';

export default (
  <Popup>
    <Card percentWidth={100} padding={[12, 20]} layout={rows({ gap: 14, align: 'center' })}>
      <Image source="widget_json.hourglass_png" width={56} height={56} />
      <Label id="tipsLab" style="text" percentWidth={100} textAlign="center" lineSpacing={4} />
    </Card>
    <Button id="writeBtn" kind="primary" />
  </Popup>
);
