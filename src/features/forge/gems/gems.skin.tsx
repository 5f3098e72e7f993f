/*
 * Lays out the screens for gems: the view with its holes, the panel of a single gem, the frame to
 * choose one, the cell in its list and the preview of a whole slot. The ids are the names under
 * which the view classes declare their parts, and itemRenderer names the class that draws a row.
 * Texts and visibility that depend on the player's gear are set by those classes, so the skins
 * hold fixed labels and positions only.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Divider, Popup, RedDot } from '#widgets/look/index';

/**
 * The merge button ends at 150 and the insert button begins at 162, which leaves 12 between them.
 * The latter stretches to the right edge, so it takes up any change in width.
 */
const view = (
  <Skin>
    <List
      id="holeList"
      itemRenderer="GemItemView"
      top={4}
      horizontalCenter={0}
      layout={columns({ gap: 26, align: 'top' })}
    />
    <Button id="outputBtn" kind="small" labelKey="store018" top={104} horizontalCenter={0} />
    <Button id="oneKeyMergeBtn" labelKey="store155" left={0} width={150} bottom={9} />
    <Button id="oneKeyInsertBtn" kind="main" labelKey="store010" left={162} right={0} bottom={0} />
  </Skin>
);

/**
 * Wraps the shared growth cell; what it shows comes from lookOf in GemItemView.
 */
const hole = (
  <Skin width={88}>
    <Part is="GrowthCell" id="cell" horizontalCenter={0} />
  </Skin>
);

/**
 * The width is what the panel of 192 leaves after 7 on either side.
 */
const BUTTON = { kind: 'small', width: 178 } as const;

/**
 * Used for both the current gem and the next one; in the latter, GemUpgradeView hides the buttons.
 * On insertBtn the kind has to come after the spread, or BUTTON would set it back to small.
 */
const gem = (
  <Skin width={192} height={340}>
    <Card fill padding={[7, 12]}>
      <Group fill layout={rows({ gap: 4, align: 'center' })}>
        <Part is="GoodsItemView" id="gemItem" />
        <Label id="nameLab" style="text" />
        <Label id="fightLab" style="quiet" />
        <Label id="attrLab1" style="text" size={17} />
        <Label id="attrLab2" style="text" size={17} />
        <Label id="tagLab" style="gold" size={16} />
      </Group>
      <Label id="inlaidLab" textKey="store116" style="count" left={0} top={0} />
      <Group width={178} bottom={0} layout={rows({ gap: 6 })}>
        <Button id="insertBtn" labelKey="store011" {...BUTTON} kind="smallPrimary" />
        <Button id="removeBtn" labelKey="store014" {...BUTTON} />
        <Button id="composeBtn" labelKey="store012" {...BUTTON} />
        <Button id="oneKeyComposeBtn" labelKey="store013" {...BUTTON} />
      </Group>
    </Card>
  </Skin>
);

/**
 * Two panels of 192 and a gap of 8 make 392 across. In the list, four cells of 90 with three gaps
 * of 6 take 378 of the 384. Its height of 186 shows one row of 108, the gap of 6 and 72 of the
 * next row, so a cut-off row tells that there is more to scroll to. The label for an empty list
 * lies outside the scroller and so stays centred.
 */
const frame = (
  <Popup>
    <Group layout={columns({ gap: 8 })}>
      <Part is="GemUpgradeView" id="currView" />
      <Part is="GemUpgradeView" id="nextView" />
    </Group>
    <Group width={384} height={186}>
      <Scroller fill horizontal="off">
        <List
          id="gemList"
          itemRenderer="GemItemRenderer"
          layout={tiles({ columns: 4, gap: 6, virtual: true })}
        />
      </Scroller>
      <Label id="emptyLab" textKey="forge_gems_none" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Popup>
);

/**
 * The name is held to one line and to 82, which is the width of 90 less 4 on either side, so a
 * long name can't run into the next cell.
 */
const cell = (
  <Skin width={90} height={108}>
    <Card fill selectable padding={[4, 4]}>
      <Part is="GoodsItemView" id="gemItem" horizontalCenter={0} top={18} scaleX={0.8} scaleY={0.8} />
      <Label
        id="nameLab"
        style="quiet"
        size={14}
        horizontalCenter={0}
        bottom={0}
        maxLines={1}
        maxWidth={82}
      />
      <Label id="inlaidLab" textKey="store116" style="gold" size={14} horizontalCenter={0} />
      <RedDot id="dotImg" />
    </Card>
  </Skin>
);

/**
 * Shared by the header, the headings and the scroller, so that their edges line up. The popup is
 * 412 wide, which leaves 16 on either side.
 */
const PREVIEW = 380;

/**
 * The id sits on the group, so hiding it takes the lines and the label away together. That is what
 * showPart does with the title of an empty list.
 */
const Heading = ({ id, textKey }: { id?: string; textKey: PartProps<'Label'>['textKey'] }) => (
  <Group id={id} width={PREVIEW} layout={columns({ gap: 12, align: 'middle' })}>
    <Divider percentWidth={50} />
    <Label textKey={textKey} style="gold" />
    <Divider percentWidth={50} />
  </Group>
);

/**
 * The header and the power stay in place while the sections scroll beneath them, up to a height of
 * 460. The order of the lists here is the order on screen, whatever order the frame fills them in.
 * The strengthening has a group of its own so that it can vanish at grade 0, while the row of
 * stars remains.
 */
const preview = (
  <Popup width={412}>
    <Group width={PREVIEW} height={80}>
      <Part is="GoodsItemView" id="goodsItem" />
      <Image id="elementImg" right={0} top={0} height={28} />
      <Group left={86} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="nameLab" style="heading" size={19} />
        <Group id="strengthenGroup" layout={columns({ gap: 6, align: 'middle' })}>
          <Label textKey="store001" style="quiet" />
          <Label id="strengthenLab" style="text" />
        </Group>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Group id="starGroup" width={190} height={20} />
          <Label id="starLab" style="text" />
        </Group>
      </Group>
    </Group>
    <Part is="PowerView" id="fightView" />
    <Scroller width={PREVIEW} maxHeight={460} horizontal="off">
      <Group width={PREVIEW} layout={rows({ gap: 8, align: 'center' })}>
        <List id="baseList" itemRenderer="SectionItem" layout={rows({ gap: 8 })} />
        <Heading id="randomTitle" textKey="store145" />
        <List id="randomList" width={PREVIEW} itemRenderer="DevelopEquipAttRandomItem" layout={rows()} />
        <Heading id="gemTitle" textKey="role5" />
        <List id="gemList" width={PREVIEW} itemRenderer="DevelopEquipAttGemItem" layout={rows({ gap: 4 })} />
        <List id="wayList" itemRenderer="SectionItem" layout={rows({ gap: 8 })} />
        <Heading id="legendTitle" textKey="store030" />
        <List id="legendList" itemRenderer="LegendAttrItem" layout={rows()} />
        <Heading id="castTitle" textKey="store031" />
        <List id="castList" itemRenderer="CurrentAttrItem" layout={rows()} />
      </Group>
    </Scroller>
  </Popup>
);

/**
 * The keys are the names of the classes that the skins belong to, so renaming a class means
 * renaming its key.
 */
export const skins: Record<string, SkinData> = {
  GemView: view,
  GemItemView: hole,
  GemUpgradeView: gem,
  GemFrame: frame,
  GemItemRenderer: cell,
  DevelopEquipPreviewFrame: preview,
};
