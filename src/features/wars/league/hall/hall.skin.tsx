/*
 * Describes the league hall, its list rows and its popups as trees of parts, which the record at
 * the end hands out by name. Ids match the fields that the classes declare, so an id and its field
 * have to change together. Labels whose text depends on data have an id and no text key, and are
 * filled by code.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartData,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Frame,
  familyColor,
  InputField,
  LacquerGround,
  PlaceGround,
  Popup,
  RowList,
  redPaper,
  Veil,
} from '#widgets/look/index';

const SCENE = 252;
/**
 * Content starts below the scene, so whatever lies on the picture needs a negative top: -(252 +
 * 16) = -268. TOP + 26 is then -242.
 */
const TOP = -(SCENE + 16);

/** Somebody in full size, with a red bag at his feet. */
const giver = (number: 1 | 2, x: number, tall: number): PartData => (
  <Group left={x} top={TOP + 26} width={200} height={SCENE - 14}>
    <Part is="SubjectView" id={`figureView${number}`} tall={tall} x={100} y={SCENE - 84} />
    <Label
      id={`masterTxt${number}`}
      style="title"
      size={22}
      stroke={3}
      strokeColor={0x17121f}
      horizontalCenter={0}
      bottom={52}
      maxLines={1}
      shrinks
      maxWidth={196}
    />
    <Button
      id={`figureBtn${number}`}
      kind="pill"
      labelKey="league_bag"
      horizontalCenter={0}
      bottom={12}
      minWidth={116}
    />
  </Group>
);

/**
 * The two givers get ids ending in 1 and 2, such as figureBtn1 and figureBtn2. At 200 wide each,
 * the first ends at 16 + 200 = 216 and the second starts at 228, which leaves 12 between them. The
 * card with the buffs ends at 132, 8 above the list of seats.
 */
const frame = (
  <Frame
    family="clan"
    titleKey="league_hall"
    height={770}
    scene={{ view: 'dusk-pagoda-lantern-pine-throne', height: SCENE }}
  >
    {giver(1, 16, 156)}
    {giver(2, 228, 132)}
    <Label id="vipGrade" style="count" size={16} textColor={color.title} left={6} top={TOP + 40} />
    <Button id="descBtn" kind="round" label="?" right={-4} top={TOP + 34} />
    <Button id="managerBtn" kind="pill" labelKey="league_rename" left={0} top={TOP + 30} />
    <Group left={0} right={0} top={0} height={132}>
      <Card fill />
      <Label id="buffLab" style="gold" horizontalCenter={0} top={6} />
      <List
        id="buffGroup"
        itemRenderer="BannerItem"
        horizontalCenter={0}
        top={30}
        layout={columns({ gap: 2 })}
      />
    </Group>
    <RowList id="itemGroup" itemRenderer="TaiChenItem" gap={6} top={140} />
  </Frame>
);

/**
 * The note for an empty seat and the group with the name share left 74. They don't collide,
 * because TaiChenItem hides the note for a held seat and blanks the name and cap for an empty one.
 */
const seat = (
  <Skin width={444} height={64}>
    <PlaceGround fill />
    <Part is="HeadCell" id="headIcon" width={50} height={50} left={12} verticalCenter={0} />
    <Label id="noheadTxt" style="quiet" textKey="rank10" left={74} verticalCenter={0} />
    <Group left={74} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="nameTxt" style="text" bold maxLines={1} shrinks maxWidth={150} />
        <Label id="vipGrade" style="count" size={14} textColor={color.title} />
      </Group>
      <Label id="capTxt" style="quiet" />
    </Group>
    <Label id="dutyTxt" style="gold" right={16} verticalCenter={0} maxLines={1} shrinks maxWidth={140} />
  </Skin>
);

/**
 * The veil comes after the icon so that it lies over it. The name starts at 58, just under the box
 * of 56, and both texts stop at 102 of the 106 wide banner, so neighbours in the row don't touch.
 */
const banner = (
  <Skin width={106} height={98}>
    <Group width={56} height={56} horizontalCenter={0}>
      <LacquerGround radius={8} lineColor={familyColor.accent} />
      <Part is="ImageIcon" id="iconView" width={44} height={44} horizontalCenter={0} verticalCenter={0} />
      <Veil id="lockImg" sign="icons/sign/padlock.png" size={26} />
    </Group>
    <Label
      id="nameLab"
      style="text"
      size={15}
      horizontalCenter={0}
      top={58}
      maxLines={1}
      shrinks
      maxWidth={102}
    />
    <Label
      id="effectLab"
      style="quiet"
      size={14}
      horizontalCenter={0}
      top={77}
      maxLines={1}
      shrinks
      maxWidth={102}
    />
  </Skin>
);

/**
 * A caption on the left and its value on the right. The value shrinks beyond 240, which keeps 90
 * of the 330 for the caption.
 */
const line = (label: string, value: string): PartData => (
  <Group width={330} height={24}>
    <Label id={label} style="quiet" left={0} />
    <Label id={value} style="text" right={0} maxLines={1} shrinks maxWidth={240} />
  </Group>
);

/**
 * An id has to be unique within its own skin alone: iconView is in the banner too, and nameTxt in
 * the seat and the bag.
 */
const buff = (
  <Popup width={390} titleKey="taichen04">
    <Part is="ImageIcon" id="iconView" width={84} height={84} />
    <Label id="nameTxt" style="heading" />
    <Card percentWidth={100} padding={[14, 16]} layout={rows({ gap: 8 })}>
      {line('attrLab', 'descTxt')}
      {line('scopeTxt', 'stateTxt')}
    </Card>
    <Label id="timeTxt" style="text" />
  </Popup>
);

/**
 * The button and the opened label both sit at the bottom of the paper, as TaiChenRedBagFrame shows
 * one of them at a time. The group around the records has a fixed height, so the popup keeps its
 * size with no record as with many.
 */
const bag = (
  <Popup titleKey="league_bag" width={410}>
    <Group width={382} height={168}>
      <Rectangle
        fill
        radius={14}
        color={redPaper.from}
        colorTo={redPaper.to}
        lineColor={redPaper.line}
        lineWidth={2}
      />
      <Part is="HeadCell" id="headCell" width={64} height={64} horizontalCenter={0} top={14} />
      <Label id="nameTxt" style="text" bold textColor={redPaper.ink} horizontalCenter={0} top={84} />
      <Button
        id="openBtn"
        kind="primary"
        labelKey="league_open_bag"
        minWidth={140}
        horizontalCenter={0}
        bottom={12}
      />
      <Label
        id="openedLab"
        style="text"
        textColor={redPaper.ink}
        textKey="league_bag_opened"
        horizontalCenter={0}
        bottom={22}
      />
    </Group>
    <Group width={370} height={170}>
      <RowList id="recordList" itemRenderer="TaiChenRedBagItem" gap={6} emptyKey="league_bag_nobody" />
    </Group>
  </Popup>
);

/**
 * As wide as the group of records in the bag. With the gap of 6, five rows take 5 * 26 + 4 * 6 =
 * 154 of its 170; a sixth needs scrolling.
 */
const record = (
  <Skin width={370} height={26}>
    <Label id="descTxt" style="text" size={17} left={8} verticalCenter={0} />
  </Skin>
);

const title = (
  <Popup titleKey="league_rename">
    <Label style="text" textKey="league_rename_note" width={360} textAlign="center" />
    <InputField id="nameInput" place={{ width: 300 }} promptKey="league_rename" />
    <Button id="sureBtn" kind="primary" labelKey="league_rename_ok" minWidth={160} />
  </Popup>
);

/**
 * The keys for the rows are also the names that the lists give as itemRenderer, so a new key must
 * be carried over there.
 */
export const skins: Record<string, SkinData> = {
  TaiChenFrame: frame,
  TaiChenItem: seat,
  BannerItem: banner,
  BannerBuffFrame: buff,
  TaiChenRedBagFrame: bag,
  TaiChenRedBagItem: record,
  TaiChenTitlePopUi: title,
};
