import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Scroller,
  tiles,
} from '#engine/skin/parts';
import { Actions, Card, Frame } from '#widgets/look/index';

const grid = tiles({ columns: 4, columnWidth: 103, rowHeight: 102, gap: 8 });

export default (
  <Frame titleKey="looks_title" height={760}>
    <Card left={0} right={0} top={0} height={150}>
      <Part is="ImageIcon" id="headImg" width={98} height={98} left={16} top={16} />
      <Part is="HeadAnimationItem" id="frameItem" left={16} top={16} />
      <Label id="headLab" style="text" left={142} right={0} top={2} />
      <Label id="frameLab" style="text" left={142} right={0} top={30} />
      <CheckBox id="checkBox1" labelKey="gameset16" left={142} bottom={0} />
      <CheckBox id="checkBox2" labelKey="gameset17" left={142} bottom={0} />
      <Group id="markGroup" right={0} bottom={2} layout={columns({ gap: 4, align: 'middle' })}>
        <Image source="unique_json.unique_emblem_png" width={32} height={32} />
        <Label id="markLab" style="heading" />
      </Group>
    </Card>
    <Scroller left={0} right={0} top={160} height={212} horizontal="off">
      <List id="headList" itemRenderer="HeadImageItem" layout={grid} />
    </Scroller>
    <Scroller left={0} right={0} top={384} height={212} horizontal="off">
      <List id="frameList" itemRenderer="HeadImageItem" layout={grid} />
    </Scroller>
    <Actions>
      <Button id="sureBtn" labelKey="gameset14" kind="primary" />
    </Actions>
  </Frame>
);
