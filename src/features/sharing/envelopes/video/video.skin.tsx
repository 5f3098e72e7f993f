/*
 * Lays out the window of the video event, its two tabs and the cell for a prize. The frame brings
 * the scene, the title and room for tabs; the views with the tasks and the gifts are skins of
 * their own. In the prize cell a round label sticks out 6 beyond the upper left corner, and
 * `ShareVideoBagItem` shows or hides it as a group.
 */
import {
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, MainAction, RowList, RowOfGoods } from '#widgets/look/index';

const ACTION = 74;
/**
 * Room kept at the top for the prizes. The card takes 102 of it and the list starts at 110, which
 * leaves a gap of 8.
 */
const PRIZES = 110;

const frame = (
  <Frame
    family="festival"
    scene={{
      view: 'gate-pavilion-film',
      hours: ['dusk', 'aurora'],
      height: 170,
      relic: 'masks',
      nameKey: 'video_scene',
    }}
    titleKey="video_title"
    height={756}
    tabs
  />
);

const tasks = (
  <Skin>
    <Card left={0} right={0} top={0} height={PRIZES - 8} padding={[12, 6]}>
      <Label textKey="video_prizes" style="quiet" />
      <Part is="TimeLabel" id="timeLab" style="quiet" right={0} />
      <RowOfGoods id="prizeList" top={24} />
    </Card>
    <Scroller left={0} right={0} top={PRIZES} bottom={ACTION} horizontal="off">
      <List id="taskList" layout={rows({ align: 'center' })} />
    </Scroller>
    <MainAction id="shareBtn" labelKey="share1" />
  </Skin>
);

const gifts = (
  <Skin>
    <RowList id="giftList" gap={0} />
  </Skin>
);

/** Its goods cell alone is touched. */
const labelled = (
  <Skin width={62} height={62}>
    <Part is="GoodsItemView" id="item" width={62} height={62} />
    <Group id="labGroup" x={-6} y={-6} width={26} height={26} touchEnabled={false} touchChildren={false}>
      <Rectangle fill radius={13} color={color.panelLine} />
      <Rectangle left={2} right={2} top={2} bottom={2} radius={11} color={0x1e1822} />
      <Image id="labImg" width={20} height={20} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * The keys are the names of the classes that the skins belong to, so a renamed class needs its key
 * changed too.
 */
export const skins: Record<string, SkinData> = {
  ShareVideoFrame: frame,
  ShareVideoTaskView: tasks,
  ShareVideoGiftView: gifts,
  ShareVideoBagItem: labelled,
};
