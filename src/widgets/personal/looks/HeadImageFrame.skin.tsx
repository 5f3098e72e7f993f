/*
 * Lays out the window in which head and frame are chosen together. The worn pair and the mark lie
 * up in the scene, which is why their tops are negative: 36 - SCENE_ABOVE is 36 below the frame's
 * upper edge. headGroup and frameGroup fill the same area, and HeadImageFrame shows one at a time.
 */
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
import { Actions, Frame, PageButtons } from '#widgets/look/index';
import { SCENE } from './lookPage.tsx';

/** From the upper edge of the frame to its content. */
const SCENE_ABOVE = SCENE + 16;

/** Of looks, with the room below it: three are in sight. */
const ROW = 132;

/** For the red dots of the first row, which stand out above it. */
const ABOVE = 8;

/**
 * A row of 124 and the gap of 8 make the 132 of ROW, so they must change together. The scroller
 * begins at 32 - 8 = 24 and is 3 * 132 + 8 = 404 high; the padding puts the first row back at 32.
 */
const grid = tiles({ columns: 4, columnWidth: 103, rowHeight: 124, gap: 8, padding: { top: ABOVE } });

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
    <PageButtons labelKeys={['looks_heads', 'looks_frames']} horizontalCenter={0} top={0} />
    <Group id="headGroup" left={0} right={0} top={52} bottom={60}>
      <Label id="headLab" style="text" horizontalCenter={0} top={0} />
      <Scroller left={0} right={0} top={32 - ABOVE} height={3 * ROW + ABOVE} horizontal="off">
        <List id="headList" itemRenderer="HeadImageItem" layout={grid} />
      </Scroller>
    </Group>
    <Group id="frameGroup" left={0} right={0} top={52} bottom={60}>
      <Label id="frameLab" style="text" horizontalCenter={0} top={0} />
      <Scroller left={0} right={0} top={32 - ABOVE} height={3 * ROW + ABOVE} horizontal="off">
        <List id="frameList" itemRenderer="HeadImageItem" layout={grid} />
      </Scroller>
    </Group>
    <CheckBox id="checkBox1" labelKey="gameset16" left={4} bottom={60} />
    <CheckBox id="checkBox2" labelKey="gameset17" left={4} bottom={60} />
    <Actions>
      <Button id="sureBtn" labelKey="gameset14" kind="primary" />
    </Actions>
  </Frame>
);
