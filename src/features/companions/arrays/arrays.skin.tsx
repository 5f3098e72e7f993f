/*
 * Builds the looks of the array screens as skin data and exports them in one record. The two full
 * pages come from one helper, which sets the scene buttons, the band of places and the
 * description, and each page hands it its own lower part. The popup and its rows are measured by
 * one shared row size, so they have to change together. Tests find parts by the ids given here, so
 * renaming one breaks those lookups.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartChildren,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { SceneButtons, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import { Card, Laurels, MainAction, Popup, RowList } from '#widgets/look/index';

/**
 * Also fixes where the description starts: at a top of 52 that is 52 + 250 + 8 = 310.
 */
const CIRCLE = 250;
/**
 * Has to hold the two lines of size 17 that the description may take.
 */
const TEXT = 46;

/**
 * The plus sign lies over the cell and takes no touches, so a tap on it still reaches what is
 * below.
 */
const place = (
  <Skin width={SMALL_CARD.width} height={SMALL_CARD.height}>
    <Part is="GalleryCell" id="itemView" skinName={smallCard} />
    <Label
      id="freeLab"
      style="number"
      size={38}
      text="+"
      horizontalCenter={0}
      verticalCenter={-2}
      touchEnabled={false}
    />
  </Skin>
);

/** Places around a circle. `children` stand below. */
const arrayPage = (top: number, children: PartChildren): SkinData => (
  <Skin>
    <SceneButtons lined>
      <Button id="skillDesBtn" kind="entry" labelKey="imm133" />
    </SceneButtons>
    <Group left={0} right={0} top={top} height={CIRCLE}>
      <Group id="effectGroup" left={0} right={0} top={24} height={200} touchEnabled={false} />
      <List
        id="itemGroup"
        itemRenderer="ImmJianItem"
        layout={columns()}
        left={0}
        right={0}
        top={0}
        height={CIRCLE}
      />
    </Group>
    <Label
      id="descLab"
      style="text"
      size={17}
      left={10}
      right={10}
      top={top + CIRCLE + 8}
      height={TEXT}
      textAlign="center"
      maxLines={2}
    />
    {children}
  </Skin>
);

/**
 * The button group and the condition share the strip at the bottom, so they would overlap if both
 * were shown.
 */
const zedlings = arrayPage(
  52,
  <Group fill>
    <Group horizontalCenter={0} top={0} layout={columns({ gap: 8 })}>
      <ToggleButton id="jianBtn1" kind="choice" />
      <ToggleButton id="jianBtn2" kind="choice" />
      <ToggleButton id="jianBtn3" kind="choice" />
    </Group>
    <Group id="openGroup" left={0} right={0} bottom={0} height={62}>
      <MainAction is="RaiseButton" id="activityBtn" labelKey="public012" />
      <MainAction id="onKeyBtn" labelKey="imm187" />
    </Group>
    <Label id="conditionLab" style="text" size={20} horizontalCenter={0} bottom={22} />
  </Group>,
);

/**
 * Has no row of toggles, as there is no choice between arrays here.
 */
const flames = arrayPage(
  24,
  <Group fill>
    <Laurels id="stageLab" size={18} horizontalCenter={0} bottom={92} />
    <MainAction id="onKeyBtn" labelKey="imm187" />
  </Group>,
);

/**
 * The height includes the gap of 8 between rows: a row is drawn 96 high, and the list of 4 * 104 =
 * 416 has room for four.
 */
const ROW = { width: 396, height: 104 } as const;

/**
 * The inner title is invisible and out of the layout, so only the popup's own title is seen.
 */
const choice = (
  <Popup titleKey="imm172">
    <Label id="titleLab" textKey="imm172" visible={false} includeInLayout={false} />
    <Label id="desc" style="quiet" width={ROW.width} textAlign="center" />
    <RowList
      id="itemGroup"
      itemRenderer="ImmJianListItem"
      gap={8}
      width={ROW.width}
      height={4 * ROW.height}
    />
  </Popup>
);

/**
 * The names stop 120 from the right, which clears the button: 112 wide and 4 from the edge.
 */
const candidate = (
  <Skin width={ROW.width} height={ROW.height - 8}>
    <Card fill padding={[6, 4]}>
      <Part is="GalleryCell" id="itemView" skinName={smallCard} left={0} verticalCenter={0} />
      <Group left={SMALL_CARD.width + 14} right={120} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="nameLab" style="heading" maxLines={1} maxWidth={150} shrinks />
        <Label id="powerLab" style="text" />
        <Label id="placeLab" style="quiet" maxLines={1} maxWidth={150} />
      </Group>
      <Button id="placeBtn" kind="plain" width={112} right={4} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The keys must equal the names used elsewhere, such as the `itemRenderer` of the lists above.
 */
export const skins: Record<string, SkinData> = {
  ImmJianView: zedlings,
  FireArrayView: flames,
  ImmJianItem: place,
  ImmJianPopUi: choice,
  ImmJianListItem: candidate,
};
