/*
 * Describes the look of the mountain's frame and of one lord's cell as plain skin data. The ids
 * are the link to the views: `dayLab` is the label that FFMountainItemView declares and fills. The
 * frame's Lineup names its cell class by a string, which works because parts.ts registers the
 * class under that name.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  Frame,
  familyColor,
  Laurels,
  Lineup,
  MainAction,
  OnShow,
  RedDot,
} from '#widgets/look/index';

/**
 * Height of the picture, and part of the whole frame: 292 + 442 = 734. The time badge is placed by
 * it too: its top of 46 - 292 = -246 lifts it out of the content into the picture, so it moves
 * along when the height changes.
 */
const SCENE = 292;
/**
 * Used by the cell's skin and by the Lineup, so that the row stays as high as its cells. Inside
 * the cell the subject is placed from the lower edge, at y 108 - 32 = 76, just above the strip,
 * whose top is at 108 - 1.5 - 24 = 82.5.
 */
const CELL = { width: 98, height: 108 } as const;
/** The cell's name stands on this strip. */
const STRIP = 24;

/** Who lives at the foot of the mountain, and what he has to say about it. */
const guide = (
  <Group left={0} right={0} top={-8} height={64}>
    <Part is="SubjectView" beast="panda_5" tall={58} broad={70} x={36} y={62} />
    <Group left={78} right={0} top={8} height={46}>
      <Rectangle fill radius={12} color={0xf6ecd6} />
      <Path d="M0 0 L-13 8 L0 14 Z" color={0xf6ecd6} x={2} y={16} />
      <Label
        id="wordsLab"
        style="text"
        size={17}
        textColor={0x3a2a22}
        left={14}
        right={10}
        verticalCenter={0}
        maxLines={2}
        shrinks
      />
    </Group>
  </Group>
);

/**
 * The rows are placed by fixed numbers and must be moved together: the guide ends at -8 + 64 = 56,
 * the lineup runs from 64 to 172, the progress card from 188 to 252, and the previews begin at
 * 260. What concerns the lords sits in `lordGroup`, apart from guide and time, so it can be shown
 * or hidden as a whole.
 */
const frame = (
  <Frame
    family="battle"
    height={SCENE + 442}
    scene={{ view: 'pagoda-pine-ffmountain', hours: ['dawn', 'mist', 'dusk'], height: SCENE }}
  >
    <Group id="timeGroup" right={2} top={46 - SCENE} height={30}>
      <Rectangle fill radius={15} color={0x1a1014} fillAlpha={0.72} lineColor={familyColor.accentShade} />
      <Label id="activeTimeTxt" style="gold" size={17} left={14} right={14} verticalCenter={0} />
    </Group>
    {guide}
    <Group id="lordGroup" left={0} right={0} top={0} bottom={0}>
      <Lineup itemRenderer="FFMountainItemView" right={0} top={64} height={CELL.height} />
      <Group left={0} right={0} top={188} height={64}>
        <Card fill />
        <Label id="descTxt" style="quiet" left={12} top={6} width={278} maxLines={1} shrinks />
        <ProgressBar id="progressBar" kind="family" left={12} width={230} top={38} />
        <Label id="progressValTxt" style="count" left={250} top={32} />
        <Part is="GoodsItemView" id="goodsItem1" width={50} height={50} right={64} top={7} />
        <Part is="GoodsItemView" id="goodsItem" width={50} height={50} right={8} top={7} />
      </Group>
      <Group left={0} right={0} top={260} layout={columns({ gap: 12, align: 'middle', justify: 'center' })}>
        <Part is="PreviewList" id="preGroup" maxWidth={266} />
        <Group id="vipGroup" width={166} height={62}>
          <Label
            id="gotoVipImg"
            style="quiet"
            size={15}
            width={166}
            textAlign="center"
            maxLines={1}
            shrinks
          />
          <Button id="gotoVipBtn" kind="pill" labelKey="ffm6" horizontalCenter={0} top={22} />
        </Group>
      </Group>
      <MainAction id="gofightBtn">
        <Group layout={rows({ gap: 1 })}>
          <Label id="fightDescLab" style="quiet" width={126} maxLines={2} />
          <Label id="triesLab" style="text" size={15} width={126} />
        </Group>
      </MainAction>
      <Laurels id="getImg" textKey="southrelic12" horizontalCenter={0} bottom={10} />
    </Group>
  </Frame>
);

/**
 * Lock and grade share the upper left corner. They don't meet, since a lord is locked before his
 * day and marked as new on it. The worn mark has the right corner to itself among these images.
 */
const lord = (
  <Skin width={CELL.width} height={CELL.height}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="subjectView" x={CELL.width / 2} y={CELL.height - 32} tall={64} broad={80} />
    <Group left={1.5} right={1.5} bottom={1.5} height={STRIP}>
      <Rectangle fill radius={8} round="bottom" color={0x17131a} fillAlpha={0.86} />
      <Label
        id="dayLab"
        style="text"
        size={14}
        width={92}
        textAlign="center"
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
      />
    </Group>
    <Group id="gradeGroup" left={4} top={4} height={20}>
      <Rectangle fill radius={5} color={0xb93428} />
      <Label id="gradeLab" style="button" size={14} left={6} right={6} verticalCenter={0} />
    </Group>
    <Image id="lockImg" source="goods_json.cell_lock_png" width={20} height={20} left={5} top={5} />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={22} height={22} right={5} top={5} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Each key is the name of the view class that wears the skin, so renaming a class means renaming
 * its key.
 */
export const skins: Record<string, SkinData> = {
  FFMountainFrame: frame,
  FFMountainItemView: lord,
};
