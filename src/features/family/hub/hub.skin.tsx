/*
 * Lays out the two family screens as data. The ids have to match what the code binds to: those of
 * the texts and views are fields of `FamilyFrame`, and those of the buttons are also keys in the
 * tables of doors. The order of the buttons on the screen comes from here, not from those tables.
 * `Banner` is a function of its place, so the frame decides where it hangs.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  type PartProps,
  Path,
  Rectangle,
  rows,
  Scroller,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { color, Frame, Room } from '#widgets/look/index';

/**
 * Used for the scene's height and for `TOP`, so both change together. `TOP` is -(342 + 16) = -358,
 * and parts of the scene count down from there: the banner at `TOP + 44` stands at -314, above the
 * frame's own parts, which begin at 0.
 */
const SCENE = 342;
/** From the upper edge of the room for a frame's own parts up to that of its scene. */
const TOP = -(SCENE + 16);

/**
 * `from` fills the cloth of the banner, and `line` draws both its edge and the fainter seam inside
 * it.
 */
const silk = { from: 0x6b4f9e, line: 0xe8c27a };

/** The banner that hangs in the yard: emblem and grade. */
const Banner = (place: PartProps<'Group'>): PartData => (
  <Group width={118} height={176} touchEnabled={false} touchChildren={false} {...place}>
    <Path d="M-8 4 H126" lineColor={0x3a2415} lineWidth={8} />
    <Path d="M-8 4 H126" lineColor={0xb07a45} lineWidth={4} />
    <Path d="M4 8 H114 V150 L59 174 L4 150 Z" color={silk.from} lineColor={silk.line} lineWidth={2} />
    <Path d="M11 15 H107 V146 L59 166 L11 146 Z" lineColor={silk.line} lineWidth={1} lineAlpha={0.5} />
    <Image id="badgeImg" width={82} height={82} horizontalCenter={0} top={22} />
    <Group horizontalCenter={0} top={108} layout={columns({ gap: 5, align: 'middle' })}>
      <Label style="text" size={17} textKey="family_up" />
      <Part is="NumberView" id="gradeView" />
    </Group>
  </Group>
);

/**
 * Spread into each button of the scroller, so they share one look. `as const` keeps the type of
 * `kind` at the literal 'entry'; without it the type would widen to any string.
 */
const DOOR = { kind: 'entry' } as const;

/**
 * Keyed by the names of the frame classes. In the family's frame the banner and the block with
 * name and leader switch touch off for themselves and their children, so the head cell inside
 * takes no taps. The seven ventures sit in the scroller, with both arrows outside it so that they
 * stay put while it moves. The four rooms fill two columns: members and altar above, treasury and
 * skills below. The second frame has no parts of its own here, just `tabs`.
 */
export const skins: Record<string, SkinData> = {
  FamilyFrame: (
    <Frame
      family="clan"
      titleKey="family_title"
      height={748}
      scene={{ view: 'dusk-pavilion-willow-lantern-home', height: SCENE }}
    >
      <Part is="SubjectView" id="ownView" tall={196} broad={190} x={232} y={TOP + 322} />
      <Banner left={2} top={TOP + 44} />
      <Group left={0} top={TOP + 232} width={262} height={100} touchEnabled={false} touchChildren={false}>
        <Group layout={rows({ gap: 6 })}>
          <Label
            id="nameLab"
            style="title"
            size={31}
            stroke={4}
            strokeColor={0x17121f}
            maxLines={1}
            shrinks
            maxWidth={250}
          />
          <Group height={52} layout={columns({ gap: 8, align: 'middle' })}>
            <Part is="HeadCell" id="headCell" width={50} height={50} />
            <Group layout={rows({ gap: 0 })}>
              <Group layout={columns({ gap: 4, align: 'middle' })}>
                <Image source="icons/sign/queen-crown.png" width={18} height={18} />
                <Label id="bossLab" style="count" size={19} stroke={3} maxLines={1} shrinks maxWidth={150} />
              </Group>
              <Group id="vipGroup" height={22} width={60}>
                <Part is="NumberView" id="vipView" scaleX={0.6} scaleY={0.6} />
              </Group>
            </Group>
          </Group>
        </Group>
      </Group>
      <Group right={-8} top={TOP + 30} width={84} height={272}>
        {/* As high as three of them. */}
        <Scroller id="itemScroller" left={0} right={0} top={6} height={218} horizontal="off">
          <Group
            layout={rows({ gap: 10, align: 'center', padding: { top: 8, left: 13, right: 13, bottom: 8 } })}
          >
            <Button id="dragonBtn" {...DOOR} />
            <Button id="ghostBtn" {...DOOR} />
            <Button id="battleshipBtn" {...DOOR} />
            <Button id="familyMap" {...DOOR} />
            <Button id="goldRatBtn" {...DOOR} />
            <Button id="offerBtn" {...DOOR} />
            <Button id="monsterBtn" {...DOOR} />
          </Group>
        </Scroller>
        <Button id="upBtn" kind="round" label="⌃" horizontalCenter={0} top={-12} />
        <Button id="downBtn" kind="round" label="⌄" horizontalCenter={0} bottom={-12} />
      </Group>
      <Group left={0} right={0} top={0} height={72}>
        <Rectangle fill radius={6} color={0xead9b0} colorTo={0xcfb57f} lineColor={0x7d5a2c} lineWidth={1.5} />
        <Image
          source="icons/sign/scroll-quill.png"
          width={30}
          height={30}
          left={14}
          verticalCenter={0}
          tint={0x5a3a1c}
        />
        <Label
          id="noticeLab"
          style="text"
          textColor={0x3a2415}
          left={58}
          right={16}
          verticalCenter={0}
          maxLines={2}
          lineSpacing={3}
        />
      </Group>
      <Group left={0} right={0} top={80} height={26}>
        <Rectangle fill radius={13} color={color.card} fillAlpha={0.6} />
        <Part is="CommonNoitceBar" id="noticeBar" left={14} right={14} verticalCenter={0} />
      </Group>
      <Group left={0} top={118} layout={tiles({ columns: 2, gap: 10 })}>
        <Room id="adminBtn" relic="house" />
        <Room id="larBtn" relic="incense" />
        <Room id="treBtn" relic="strongbox" />
        <Room id="skillBtn" relic="scrolls" />
      </Group>
    </Frame>
  ),
  FamilyFuncFrame: <Frame family="clan" titleKey="family_title" height={800} tabs />,
};
