/*
 * Lays out the family selection frame, its two pages and the row of the list. The ids in the pages
 * and the row match the fields that their classes declare, so an id can only be renamed together
 * with its field. Labels given by key are starting values wherever the class sets its own text
 * later, as with joinBtn and foundBtn.
 */
import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, CardGround, Empty, Frame, InputField, MainAction } from '#widgets/look/index';

/**
 * The texts start at 112 and the name may take 210, so it ends at 322. The button, 108 wide and 12
 * from the right edge of 444, begins at 324; a wider label makes it grow towards the name.
 */
const row = (
  <Skin width={444} height={126}>
    <CardGround radius={10} />
    <Group left={12} top={-4} width={86} height={122} touchEnabled={false} touchChildren={false}>
      <Path d="M0 4 H86 V100 L43 118 L0 100 Z" color={0x6b4f9e} lineColor={0xe8c27a} lineWidth={2} />
      <Image id="badgeImg" width={66} height={66} horizontalCenter={0} top={12} />
      <Label id="gradeLab" style="count" size={16} stroke={3} horizontalCenter={0} top={78} />
    </Group>
    <Group left={112} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Label id="nameLab" style="heading" size={23} maxLines={1} shrinks maxWidth={210} />
      <Label id="bossLab" style="quiet" size={17} maxLines={1} shrinks maxWidth={200} />
      <Label id="numLab" style="text" size={17} />
      <Label id="limitLab" style="gold" size={16} maxLines={1} shrinks maxWidth={206} />
    </Group>
    <Button
      id="joinBtn"
      kind="smallPrimary"
      labelKey="famSel10"
      right={12}
      verticalCenter={0}
      minWidth={108}
    />
  </Skin>
);

/**
 * The renderer is found by its string name, so it must be registered before rows are made. The top
 * padding of 6 leaves room for the badge, which rises 4 above its row.
 */
const list = (
  <Skin>
    <Scroller left={0} right={0} top={-4} bottom={0} horizontal="off">
      <List
        id="familyList"
        itemRenderer="FamilySelectItem"
        layout={rows({ gap: 10, padding: { top: 6, bottom: 6 } })}
      />
    </Scroller>
    <Empty textKey="family_none" />
  </Skin>
);

/**
 * The banner is drawn with fixed points around x 222, the middle of a width of 444, while the
 * emblem and the name centre themselves; at another width they would drift apart. The name may
 * take 168 and so stays within the inner border, which is 180 wide.
 */
const found = (
  <Skin>
    <Group left={0} right={0} top={0} height={330} touchEnabled={false} touchChildren={false}>
      <Card fill />
      <Path d="M102 30 H342" lineColor={0x3a2415} lineWidth={10} />
      <Path d="M102 30 H342" lineColor={0xb07a45} lineWidth={5} />
      <Path d="M122 34 H322 V262 L222 306 L122 262 Z" color={0x6b4f9e} lineColor={0xe8c27a} lineWidth={2.5} />
      <Path d="M132 42 H312 V256 L222 294 L132 256 Z" lineColor={0xe8c27a} lineWidth={1} lineAlpha={0.5} />
      <Part is="ImageIcon" id="badgeImg" width={150} height={150} horizontalCenter={0} top={48} />
      <Label
        id="bannerLab"
        style="title"
        size={28}
        maxLines={1}
        shrinks
        maxWidth={168}
        horizontalCenter={0}
        top={204}
      />
    </Group>
    <Card left={0} right={0} top={344} padding={[18, 16]} layout={rows({ gap: 16, align: 'center' })}>
      <Label textKey="family_found_words" style="text" width={396} textAlign="center" lineSpacing={4} />
      <InputField id="nameInput" promptKey="famSel8" maxChars={12} height={48} place={{ width: 396 }} />
    </Card>
    <MainAction id="foundBtn" labelKey="family_found_now">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * Keyed by the class names of the frame, the pages and the row.
 */
export const skins: Record<string, SkinData> = {
  FamilySelectFrame: (
    <Frame
      family="clan"
      titleKey="family_doors"
      height={806}
      tabs
      scene={{
        view: 'dawn-gate-pavilion-doors',
        height: 132,
        relic: 'banners',
        nameKey: 'family_doors_name',
      }}
    />
  ),
  FamilySelectListView: list,
  FamilySelectItem: row,
  FamilyCreateView: found,
};
