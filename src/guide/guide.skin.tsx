import { Button, Image, Label, rows, type SkinData } from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';

const newPlot = (
  <Popup titleKey="new_plot_title">
    <Card percentWidth={100} padding={[12, 20]} layout={rows({ gap: 14, align: 'center' })}>
      <Image source="guide_json.open_book_png" width={56} height={56} />
      <Label id="textLab" style="text" percentWidth={100} textAlign="center" lineSpacing={4} />
    </Card>
    <Button id="goOnBtn" labelKey="new_plot_go_on" kind="primary" />
  </Popup>
);

export const skins: Record<string, SkinData> = { NewPlotPopUi: newPlot };
