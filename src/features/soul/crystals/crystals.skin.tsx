/*
 * Lays out the two soul pages, their popups and the cells of their lists as data, which the
 * exported table assigns to the views by name. Both pages are built by page, which adds the line
 * of souls and the unlock button around the parts it is given. The ids tie a layout to its view:
 * SoulView declares ringList and fuseBtn under the same names, so an id must change in both
 * places.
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
  type PartChildren,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PillLook, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import {
  Card,
  CardGround,
  Lineup,
  MainAction,
  NameStrip,
  OnShow,
  Popup,
  Ring,
  RowList,
} from '#widgets/look/index';
import { platedCell } from '../core/platedCell.tsx';

/**
 * The rows of the pages are measured against this width: the raise buttons take 132 + 12 + 300 =
 * 444, the pills 3 * 141 + 2 * 10 = 443.
 */
const WIDTH = 444;
const LINE = SMALL_CARD.height;

/** A page of souls: all of them in a line, below it the page's own parts, and the way to wake one that sleeps. */
const page = (children: PartChildren): SkinData => (
  <Skin>
    <Lineup right={0} height={LINE} itemRenderer="SoulItem" itemRendererSkinName={smallCard} />
    {children}
    <Button id="unlockBtn" kind="plain" left={82} right={82} height={50} bottom={6} />
  </Skin>
);

/**
 * The label below the ring and the four corner buttons are placed from these numbers, so they move
 * along when the ring does.
 */
const RING = { top: LINE + 12, height: 318 } as const;
/** The corners around the ring are free. */
const [UPPER, LOWER] = [RING.top - 4, RING.top + RING.height - 44];

/**
 * The figure is a child of the ring and counts from its corner: x is 222, y is 318 - 84 = 234. The
 * ring needs no selection, as a tap on a slot opens something rather than choosing it.
 */
const souls = page([
  <Ring id="ringList" itemRenderer="SoulRingItem" requireSelection={false} {...RING}>
    <Part is="SubjectView" id="ownView" tall={172} x={WIDTH / 2} y={RING.height - 84} />
  </Ring>,
  <Label id="descLab" style="quiet" size={16} horizontalCenter={0} top={RING.top + RING.height + 4} />,
  <Part is="StoreIconItem" id="stepBtn" master="soulyear_master" left={-4} top={UPPER} />,
  <Button id="attrBtn" kind="entry" labelKey="souls_attributes" right={-4} top={UPPER} />,
  <Button id="onekeyBtn" kind="entry" labelKey="souls_crystals" left={-4} top={LOWER} />,
  <Button id="helpBtn" kind="entry" labelKey="souls_help" right={-4} top={LOWER} />,
  <MainAction is="RaiseButton" id="fuseBtn" labelKey="souls_fuse">
    <Part is="CostLine" id="propImg" />
  </MainAction>,
]);

/**
 * Shared by the row and the list around it, so that a row fills the width of the list.
 */
const CRYSTAL = { width: 392, height: 74 } as const;

/**
 * The height of 420 shows five rows with their gaps, 5 * 74 + 4 * 7 = 398, and the edge of a
 * sixth.
 */
const crystals = (
  <Popup titleKey="souls_crystals">
    <RowList
      id="itemList"
      itemRenderer="SoulCrystalItem"
      gap={7}
      virtual
      width={CRYSTAL.width}
      height={420}
      emptyKey="souls_no_crystals"
    />
    <Button id="useBtn" kind="main" width={260} labelKey="souls_wear" />
  </Popup>
);

/**
 * The name may reach to 78 + 176 = 254. The group with the lock starts at 392 - 68 - 60 = 264, so
 * a wider name would soon run into it.
 */
const crystal = (
  <Skin width={CRYSTAL.width} height={CRYSTAL.height}>
    <CardGround />
    <Part is="GoodsItemView" id="item" left={6} verticalCenter={0} />
    <Label id="nameLab" style="heading" size={18} left={78} top={13} maxLines={1} shrinks maxWidth={176} />
    <Label id="yearLab" style="quiet" size={15} left={78} bottom={12} />
    <Group right={68} width={60} height={CRYSTAL.height}>
      <CheckBox id="lockBox" horizontalCenter={0} verticalCenter={-9} />
      <Label style="quiet" size={15} textKey="souls_keep" horizontalCenter={0} bottom={8} />
    </Group>
    <Group right={6} width={60} height={CRYSTAL.height}>
      <CheckBox id="pickBox" horizontalCenter={0} verticalCenter={-9} />
      <Label style="quiet" size={15} textKey="souls_wear" horizontalCenter={0} bottom={8} />
    </Group>
  </Skin>
);

const attributes = (
  <Popup titleKey="souls_attributes">
    <Label id="roleAttrLab" style="heading" />
    <Card width={392} layout={rows({ gap: 4 })}>
      <Label id="attrLab" style="text" width={368} lineSpacing={6} />
    </Card>
  </Popup>
);

/**
 * The card with the skills starts 10 below the line of souls and the pills 20 + 108 below it,
 * which leaves 10 between them. A skill cell is 20 lower than its card.
 */
const SKILLS = 108;
const PILL = { width: 141, height: 104 } as const;

/**
 * Handed straight to the three buttons as their skinName, so it needs no entry in the table of
 * skins.
 */
const pill = (
  <Skin {...PILL}>
    <OnShow />
    <Label
      id="nameLab"
      style="text"
      size={15}
      horizontalCenter={0}
      top={5}
      maxWidth={116}
      maxLines={1}
      shrinks
    />
    <Part is="ImageIcon" id="artImg" width={48} height={48} horizontalCenter={0} top={25} />
    <NameStrip id="labelDisplay" />
    <Image id="iconDisplay" width={17} height={17} right={2} top={2} />
  </Skin>
);

/**
 * The kinds 1 to 3 become the ids pill1Btn to pill3Btn. The unlock button that page adds lies on
 * the same strip at the bottom as the two raise buttons, so they must not show at the same time.
 */
const force = page([
  <Card left={0} right={0} top={LINE + 10} height={SKILLS}>
    <List
      id="skillGroup"
      itemRenderer="SoulSkillItem"
      horizontalCenter={0}
      verticalCenter={0}
      layout={columns({ gap: 14 })}
    />
  </Card>,
  <Group left={0} top={LINE + SKILLS + 20} layout={columns({ gap: 10 })}>
    {[1, 2, 3].map((kind) => (
      <Button id={`pill${kind}Btn`} skinName={pill} />
    ))}
  </Group>,
  <Group left={4} right={4} bottom={76} height={76}>
    <Label id="levelLab" style="heading" size={26} left={0} top={8} />
    <Part is="CostLine" id="goodsItme" partly left={130} top={10} />
    <Button id="attrBtn" kind="small" labelKey="souls_attributes" right={0} top={0} />
    <Part is="LevelBar" id="culPro" left={0} right={0} bottom={0} />
  </Group>,
  <Group left={0} right={0} bottom={0} height={62} layout={columns({ gap: 12 })}>
    <Button id="singUpBtn" width={132} height={54} labelKey="souls_raise_once" />
    <Button id="autoUpBtn" kind="main" width={300} labelKey="souls_raise" />
  </Group>,
]);

/**
 * The level may grow to 100, which is 4 wider than the cell. The gap of 14 between the cells takes
 * that up.
 */
const skill = (
  <Skin width={96} height={SKILLS - 20}>
    <Part is="GrowthCell" id="cell" horizontalCenter={0} />
    <Label
      id="levelLab"
      style="quiet"
      size={15}
      horizontalCenter={0}
      bottom={0}
      maxLines={1}
      shrinks
      maxWidth={100}
    />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  SoulView: souls,
  SoulRingItem: platedCell(),
  SoulCrystalFrame: crystals,
  SoulCrystalItem: crystal,
  SoulAttriFrame: attributes,
  SoulSkillView: force,
  SoulSkillItem: skill,
  SoulPillView: PillLook('looks_pills'),
};
