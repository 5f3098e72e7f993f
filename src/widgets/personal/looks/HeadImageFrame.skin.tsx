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
import { Actions, Frame } from '#widgets/look/index';
import { SCENE } from './lookPage.tsx';

/** From the upper edge of the frame to its content. */
const SCENE_ABOVE = SCENE + 16;

const grid = tiles({ columns: 4, columnWidth: 103, rowHeight: 124, gap: 8 });

export default (
  <Frame
    family="clan"
    scene={{ view: 'dusk-pavilion-willow-marks', height: SCENE }}
    titleKey="looks_title"
    height={776}
  >
    <Part is="ImageIcon" id="headImg" width={98} height={98} right={44} top={36 - SCENE_ABOVE} />
    <Part is="HeadAnimationItem" id="frameItem" right={44} top={36 - SCENE_ABOVE} />
    <Group id="markGroup" left={6} top={36 - SCENE_ABOVE} layout={columns({ gap: 4, align: 'middle' })}>
      <Image source="unique_json.unique_emblem_png" width={32} height={32} />
      <Label id="markLab" style="number" shadow={5} />
    </Group>
    <Label id="headLab" style="text" left={4} right={4} top={0} />
    <Label id="frameLab" style="text" left={4} right={4} top={26} />
    <CheckBox id="checkBox1" labelKey="gameset16" left={4} top={54} />
    <CheckBox id="checkBox2" labelKey="gameset17" left={4} top={54} />
    <Scroller left={0} right={0} top={100} height={200} horizontal="off">
      <List id="headList" itemRenderer="HeadImageItem" layout={grid} />
    </Scroller>
    <Scroller left={0} right={0} top={322} height={212} horizontal="off">
      <List id="frameList" itemRenderer="HeadImageItem" layout={grid} />
    </Scroller>
    <Actions>
      <Button id="sureBtn" labelKey="gameset14" kind="primary" />
    </Actions>
  </Frame>
);
