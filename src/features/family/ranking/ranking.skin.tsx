/*
 * Lays out the popup, its two pages and the row of a family. The ids tie the parts to the fields
 * that the classes declare, and the keys of skins are the names of those classes, so a new name
 * has to be given on both sides.
 */
import {
  columns,
  Group,
  Label,
  Part,
  type PartData,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { OwnPlace, PictureButton, PlaceGround, PlaceMark, Popup, RowList } from '#widgets/look/index';

/**
 * The row is laid out for this width: its labels start at 134 and the widest ends at 354, while
 * the gift button spans 370 to 424. With less width they would soon meet.
 */
const WIDTH = 436;

const frame = (
  <Popup width={WIDTH + 28} titleKey="family_ranking">
    <Group layout={columns({ gap: 8 })}>
      <ToggleButton id="weekBtn" kind="choice" minWidth={150} />
      <ToggleButton id="allBtn" kind="choice" minWidth={150} />
    </Group>
    <Group id="viewGroup" width={WIDTH} height={600} />
  </Popup>
);

/** What stands above the families. */
const page = (note?: PartData) => (
  <Skin>
    {note}
    <RowList
      id="rankList"
      itemRenderer="FamilyRankItem"
      gap={7}
      virtual
      top={note ? 28 : 0}
      bottom={56}
      scrollerId="rankScroller"
    />
    <OwnPlace />
  </Skin>
);

/** A family or a player of one, by the head of who leads it. */
export const familyPlace = (
  <Skin width={WIDTH} height={84}>
    <PlaceGround />
    <PlaceMark size={44} textSize={24} />
    <Part is="HeadCell" id="headCell" width={56} height={56} left={64} verticalCenter={0} />
    <Group left={134} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="familyLab" style="text" size={19} bold maxLines={1} shrinks maxWidth={220} />
      <Label id="bossLab" style="quiet" size={16} maxLines={1} shrinks maxWidth={200} />
      <Label id="scoreLab" style="gold" size={16} />
    </Group>
    <PictureButton id="boxBtn" source="relic/gift.png" size={54} right={12} verticalCenter={0} />
  </Skin>
);

/**
 * The week's page has a note at the top, so its list starts at 28 and not at 0.
 */
export const skins: Record<string, SkinData> = {
  FamilyRankingFrame: frame,
  FamilyAllRankView: page(),
  FamilyWeekRankView: page(
    <Label textKey="family_week_for" style="quiet" size={16} horizontalCenter={0} top={0} />,
  ),
  FamilyRankItem: familyPlace,
};
