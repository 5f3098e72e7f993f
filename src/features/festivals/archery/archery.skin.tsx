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
import { color, Frame, familyColor, Popup, RedDot, RowList } from '#widgets/look/index';

/** The range has its own measures; the frame is a little narrower. */
const RANGE = 486;
const WIDTH = 444;
const SCALE = WIDTH / RANGE;
const HIGH = 530;
/** Below it nothing falls. */
const LINE = 412 * SCALE;

const range = (
  <Frame family="festival" titleKey="archery_title" height={712}>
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
    <Group left={0} right={0} bottom={50} height={62}>
      <Rectangle fill radius={9} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
      <Label id="numLab" style="text" size={19} left={14} top={6} />
      <Label id="condLab" style="quiet" left={14} top={34} />
      <Part is="TimeLabel" id="timeLab" style="quiet" right={14} top={34} />
      <RedDot id="redPointImg" />
    </Group>
    <Group horizontalCenter={0} bottom={0} layout={columns({ gap: 10, align: 'middle' })}>
      <Button id="addBtn" kind="primary" labelKey="archer3" width={190} height={44} />
      <Button id="boxBtn" kind="small" labelKey="archer5" width={150} />
      <Button id="helpBtn" kind="small" label="?" width={40} />
    </Group>
  </Frame>
);

const BALLOONS = { blue: 0x4c93d9, violet: 0xa66be0, gold: 0xe8b93b, red: 0xd9503f } as const;

/** A chest under a balloon in the colour of its quality. */
const box = (
  <Skin width={85} height={85}>
    {Object.entries(BALLOONS).map(([name, tone]) => (
      <Path
        id={`${name}Img`}
        d="M42 46 Q10 30 18 12 Q26 -4 42 -4 Q58 -4 66 12 Q74 30 42 46 Z"
        color={tone}
        lineColor={0x231620}
        lineWidth={2}
      />
    ))}
    <Image id="boxImg" source="relic/chest.png" width={50} height={50} x={17} y={36} />
  </Skin>
);

const held = (
  <Skin width={80} height={76}>
    <Part is="GoodsItemView" id="item" width={52} height={52} horizontalCenter={0} top={0} />
    <Part is="TimeLabel" id="timeLab" style="quiet" size={14} horizontalCenter={0} bottom={2} />
  </Skin>
);

const caught = (
  <Popup titleKey="archery_caught" width={420}>
    <Part is="PreviewList" id="goodsList" width={380} height={66} />
    <Part is="TimeLabel" id="timeLab" style="gold" />
    <Button id="openBtn" kind="primary" labelKey="archery_open" width={200} />
  </Popup>
);

const tasks = (
  <Popup titleKey="archer3" width={472}>
    <Group width={444} height={400}>
      <RowList id="itemList" gap={8} virtual />
    </Group>
  </Popup>
);

const preview = (
  <Popup titleKey="archer5" width={452}>
    {[3, 4, 5, 6].map((quality, index) => (
      <Group width={424} height={82}>
        <Rectangle fill radius={9} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
        <Rectangle x={0} y={10} width={5} height={62} radius={2} color={Object.values(BALLOONS)[index]} />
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

export const skins: Record<string, SkinData> = {
  ArcheryItem: box,
  ArcheryPopui: caught,
  ArcheryPreviewPop: preview,
  ArcheryRewardItem: held,
  ArcheryTaskPopui: tasks,
  ArcheryView: range,
};
