/*
 * Lays out the archery range and its popups as skin trees, gathered in one table under the names
 * of the classes that show them. The playing field keeps a coordinate space of its own, 486 by
 * 530, and is scaled down to the frame, so that boxes, bow, arrow and taps share one set of units.
 * The ids are what code reaches into: the tests tap `shootBtn`, press `addBtn` and read
 * `sceneLab`. The lantern colours serve both the falling boxes and the preview of their contents.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Path,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  CardGround,
  color,
  Frame,
  familyColor,
  MainAction,
  Popup,
  RedDot,
  RowList,
} from '#widgets/look/index';

/** The range has its own measures; the frame is a little narrower. */
const RANGE = 486;
/**
 * Width in the frame's own units. The picture behind is 882 wide and starts at -219, so its middle
 * lies at 222, half of this.
 */
const WIDTH = 444;
/**
 * About 0.914. It applies inside `boxGroup`; whatever lies outside that group has to be multiplied
 * by hand, as `LINE` is.
 */
const SCALE = WIDTH / RANGE;
/**
 * Height in the range's units: 530 there is about 484 in the frame, and the row with `condLab`
 * starts 6 below that.
 */
const HIGH = 530;
/** Below it nothing falls. */
const LINE = 412 * SCALE;

/**
 * The line is drawn twice, as the dark strip at `LINE` outside the scaled group and as the bright
 * stroke at 412 inside it, so both must move together. Bow and arrow are drawn around the origin
 * of groups without size at 243, 494, the middle of the range and below the line; a test expects
 * the arrow to rest at 494. `upImg` and `downImg` take the same place above the drawer.
 */
const range = (
  <Frame family="festival" titleKey="archery_title" height={730}>
    <Group width={WIDTH} height={HIGH * SCALE} top={40}>
      <Group fill clipRadius={12}>
        <Image id="bg" width={882} height={486} x={-219} y={0} />
        <Rectangle left={0} right={0} top={LINE} bottom={0} color={0x1e1822} fillAlpha={0.28} />
        <Group id="boxGroup" width={RANGE} height={HIGH} scaleX={SCALE} scaleY={SCALE}>
          <Rectangle fill color={0xffffff} fillAlpha={0.001} />
          <Rectangle x={0} y={412} width={RANGE} height={2} color={0xfff6d8} fillAlpha={0.4} />
          <Group id="artGroup" x={243} y={494} width={0} height={0}>
            <Path d="M-62 12 Q0 -62 62 12" lineColor={0x6b3f1c} lineWidth={9} />
            <Path d="M-62 12 Q0 -62 62 12" lineColor={0xd9a45c} lineWidth={4} />
            <Path d="M-62 12 L0 26 L62 12" lineColor={0xfff6d8} lineWidth={2} />
          </Group>
          <Group id="arrowGroup" x={243} y={494} width={0} height={0}>
            <Path d="M0 30 L0 -44" lineColor={0x8a5a2c} lineWidth={5} />
            <Path d="M-8 -40 L0 -62 L8 -40 Z" color={0xe8eef2} lineColor={0x3a4450} lineWidth={2} />
            <Path d="M0 20 L-8 34 M0 20 L8 34 M0 12 L-8 26 M0 12 L8 26" lineColor={0xc9503c} lineWidth={3} />
          </Group>
        </Group>
      </Group>
      <Group id="drawerGroup" right={6} bottom={6} width={92} height={85}>
        <Rectangle fill radius={9} color={0x1e1822} fillAlpha={0.8} lineColor={color.edge} />
        <RowList
          id="itemList"
          itemRenderer="ArcheryRewardItem"
          gap={4}
          left={6}
          right={6}
          top={4}
          bottom={4}
        />
        <Group id="upImg" left={0} right={0} top={-26} height={26}>
          <Rectangle fill radius={8} color={0x1e1822} fillAlpha={0.8} lineColor={color.edge} />
          <Path d="M0 10 L10 0 L20 10 Z" color={familyColor.accent} horizontalCenter={0} top={8} />
        </Group>
        <Group id="downImg" left={0} right={0} top={-26} height={26}>
          <Rectangle fill radius={8} color={0x1e1822} fillAlpha={0.8} lineColor={color.edge} />
          <Path d="M0 0 L10 10 L20 0 Z" color={familyColor.accent} horizontalCenter={0} top={8} />
        </Group>
      </Group>
    </Group>
    <Group left={0} right={0} top={0} height={36}>
      <Button id="leftBtn" kind="small" label="‹" left={0} width={40} height={36} />
      <Label id="sceneLab" style="gold" size={21} horizontalCenter={0} verticalCenter={0} />
      <Button id="rightBtn" kind="small" label="›" right={0} width={40} height={36} />
    </Group>
    <Group left={4} right={4} top={40 + HIGH * SCALE + 6} height={24}>
      <Label id="condLab" style="quiet" left={0} />
      <Part is="TimeLabel" id="timeLab" style="quiet" right={0} />
    </Group>
    <Group left={0} right={0} bottom={70} layout={columns({ gap: 10, align: 'middle' })}>
      <Button id="addBtn" kind="small" labelKey="archer3" percentWidth={50} />
      <Button id="boxBtn" kind="small" labelKey="archer5" percentWidth={50} />
      <Button id="helpBtn" kind="round" label="?" />
    </Group>
    <MainAction id="shootBtn" labelKey="archery_shoot">
      <Label id="numLab" style="text" size={16} width={128} maxLines={2} lineSpacing={4} />
    </MainAction>
    <RedDot id="redPointImg" right={-6} top={undefined} bottom={50} />
  </Frame>
);

/**
 * The order counts: the preview takes these by position for the qualities 3 to 6, so 3 is blue and
 * 6 is red. The names count too, because `blue` becomes the id `blueLantern`. A box carries the
 * four lanterns on top of each other.
 */
const LANTERNS = { blue: 0x4c93d9, violet: 0xa66be0, gold: 0xe8b93b, red: 0xd9503f } as const;

/** A chest that hangs from a paper lantern in the colour of its quality. */
const box = (
  <Skin width={85} height={85}>
    {Object.entries(LANTERNS).map(([name, tone]) => (
      <Group id={`${name}Lantern`}>
        <Path d="M30 32 L24 52 M54 32 L60 52" lineColor={0x8a5a2c} lineWidth={2} />
        <Path
          d="M42 -10 C64 -10 72 2 72 13 C72 24 64 36 42 36 C20 36 12 24 12 13 C12 2 20 -10 42 -10 Z"
          color={tone}
          lineColor={0x231620}
          lineWidth={2.5}
        />
        <Path d="M42 -9 C54 -4 54 30 42 35 C30 30 30 -4 42 -9 Z" color={0xffe2a0} fillAlpha={0.55} />
        <Path
          d="M30 -7 C18 2 18 24 30 33 M54 -7 C66 2 66 24 54 33"
          lineColor={0x231620}
          lineWidth={1.5}
          lineAlpha={0.45}
        />
        <Path
          d="M30 -15 H54 V-8 H30 Z M30 33 H54 V40 H30 Z"
          color={0xe8b93b}
          lineColor={0x231620}
          lineWidth={2}
        />
      </Group>
    ))}
    <Image id="boxImg" source="relic/chest.png" width={46} height={46} x={19} y={40} />
  </Skin>
);

/**
 * One box in the drawer. The drawer is 92 wide with 6 free on both sides, which leaves these 80;
 * of its height 77 remain, so one row of 76 is seen at a time.
 */
const held = (
  <Skin width={80} height={76}>
    <Part is="GoodsItemView" id="item" width={52} height={52} horizontalCenter={0} top={0} />
    <Part is="TimeLabel" id="timeLab" style="quiet" size={14} horizontalCenter={0} bottom={2} />
  </Skin>
);

/**
 * Holds both the time and the button to open; the skin itself doesn't choose between them.
 */
const caught = (
  <Popup titleKey="archery_caught" width={420}>
    <Part is="PreviewList" id="goodsList" maxWidth={380} height={66} />
    <Part is="TimeLabel" id="timeLab" style="gold" />
    <Button id="openBtn" kind="primary" labelKey="archery_open" width={200} />
  </Popup>
);

/**
 * The rows come from the list's data, and the group keeps the popup at the same height however
 * many there are.
 */
const tasks = (
  <Popup titleKey="archer3" width={472}>
    <Group width={444} height={400}>
      <RowList id="itemList" gap={8} virtual />
    </Group>
  </Popup>
);

/**
 * One row for each quality, with the number in its ids: quality 5 has index 2, and so `name_5`,
 * `list_5` and the gold stripe. The row of quality 6 is the one that rolls; its boxes may hold
 * five things where the others hold three.
 */
const preview = (
  <Popup titleKey="archer5" width={452}>
    {[3, 4, 5, 6].map((quality, index) => (
      <Group width={424} height={82}>
        <CardGround />
        <Rectangle x={0} y={10} width={5} height={62} radius={2} color={Object.values(LANTERNS)[index]} />
        <Label
          id={`name_${quality}`}
          style="text"
          left={16}
          width={96}
          verticalCenter={0}
          maxLines={1}
          shrinks
        />
        <Part
          is="PreviewList"
          id={`list_${quality}`}
          left={118}
          top={8}
          width={298}
          height={66}
          rolling={quality === 6}
        />
      </Group>
    ))}
  </Popup>
);

/**
 * The keys are the names under which the popups are listed in `feature.ts` and the drawer's row is
 * registered in `parts.ts`, so a new name has to be given in both places.
 */
export const skins: Record<string, SkinData> = {
  ArcheryItem: box,
  ArcheryPopui: caught,
  ArcheryPreviewPop: preview,
  ArcheryRewardItem: held,
  ArcheryTaskPopui: tasks,
  ArcheryView: range,
};
