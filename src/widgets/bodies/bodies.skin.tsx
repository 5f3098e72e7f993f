/*
 * Lays out the cells of this folder, the dropdown and its button, and exports the layouts under
 * the names by which they are looked up. An `id` here is the field that the widget's class
 * declares, so `nameLab` or `subjectView` must keep its name in both places. The classes fill in
 * words, colours and visibility, while fixed places and looks per state stand here. For a road
 * stop the state comes from `RoadCell.getCurrentState`, which adds `AndSelected` to the state of a
 * chosen one.
 */
import {
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import {
  CardGround,
  Chosen,
  color,
  familyColor,
  GALLERY,
  NameStrip,
  OnShow,
  PODIUM,
  RedDot,
} from '../look/index.ts';

/**
 * Lets `kind="dropdown"` pass the type checker; the layout for it is found under
 * `ToggleButton.dropdown` in `skins`.
 */
declare module '#engine/ui/Button' {
  interface ButtonKinds {
    /** Shows what was chosen, and opens a list of the others. */
    dropdown: true;
  }
}

/** Around the point where somebody stands. */
const ellipse = (rx: number, ry: number) =>
  `M${-rx} 0 a${rx} ${ry} 0 1 0 ${2 * rx} 0 a${rx} ${ry} 0 1 0 ${-2 * rx} 0 Z`;

/**
 * The padlock and the grade share the upper left corner: `GalleryCell` shows the grade only when
 * the card isn't locked, and the padlock only when it is. The class checks for `noteLab` and
 * `nameLab` before it writes to them, but needs the other parts.
 */
const galleryCell = (
  <Skin width={GALLERY.width} height={GALLERY.height}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="subjectView" x={GALLERY.width / 2} y={102} tall={86} broad={130} />
    <NameStrip />
    <Group id="gradeGroup" left={5} top={5} height={26} minWidth={30}>
      <Rectangle fill radius={6} color={0x17131a} fillAlpha={0.8} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 6, right: 6 } })}>
        <Label id="gradeLab" style="digits" size={19} textColor={color.text} />
      </Group>
    </Group>
    <Label id="noteLab" style="count" size={17} right={8} bottom={32} />
    <Image id="lockImg" source="goods_json.cell_lock_png" width={24} height={24} left={7} top={6} />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={24} height={24} right={7} bottom={32} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Has no width of its own: a word 50 wide with 10 at each side makes 70, and a short one still
 * gets 46.
 */
const choiceCell = (
  <Skin height={32} minWidth={46}>
    <CardGround fillAlpha={0.7} />
    <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 10, right: 10 } })}>
      <Label id="nameLab" style="text" size={16} />
    </Group>
    <Chosen radius={8} />
    <RedDot id="dotImg" />
  </Skin>
);

/**
 * An inset of 3 on a square of 68 leaves 62 for the cell if the margin is to be equal all round.
 */
const ringCell = (
  <Skin width={68} height={68}>
    <Chosen radius={11} />
    {/* Its dot lies over the ring. */}
    <Group left={3} top={3}>
      <Part is="GrowthCell" id="cell" />
    </Group>
  </Skin>
);

/**
 * `is` takes one state or several. A stop in the state `next` has no sign and stands out by its
 * light plate instead.
 */
const Sign = ({ is, source }: { is: string | string[]; source: string }) => (
  <Image source={source} width={18} height={18} showIn={is} />
);

/** Its middle is where the road passes. */
const roadCell = (
  <Skin width={120} height={120}>
    <Group x={60} y={60} width={0} height={0} touchEnabled={false} touchChildren={false}>
      <Path id="wayPath" lineColor={0xfff8e0} lineWidth={5} lineAlpha={0.85} />
      <Path
        d={ellipse(50, 20)}
        color={0xffffff}
        fillAlpha={0.4}
        lineColor={0xffffff}
        lineWidth={3}
        showIn="next"
      />
      <Path
        d={ellipse(62, 26)}
        color={0xe8432f}
        fillAlpha={0.42}
        lineColor={0xff8a6a}
        lineWidth={2}
        showIn="boss"
      />
      <Path d={ellipse(46, 19)} lineColor={0xffffff} lineWidth={3} showIn="selected" />
      <Image
        source="prop/dais.png"
        width={76}
        height={29}
        x={-38}
        y={-12}
        states={{ passed: { tint: 0x7fe0bd }, locked: { tint: 0x8d94ac } }}
      />
      <Part is="SubjectView" id="subjectView" broad={150} />
    </Group>
    <Group horizontalCenter={0} top={78} height={28} minWidth={44}>
      <Rectangle
        fill
        radius={14}
        color={familyColor.accentInk}
        fillAlpha={0.9}
        states={{
          next: { color: 0xfffdf4, fillAlpha: 1 },
          boss: { color: 0x8a2a24 },
        }}
      />
      <Group
        fill
        layout={columns({ gap: 5, align: 'middle', justify: 'center', padding: { left: 10, right: 11 } })}
      >
        <Sign is="passed" source="goods_json.cell_worn_png" />
        <Sign is="locked" source="goods_json.cell_lock_png" />
        <Sign is="boss" source="icons/sign/crown.png" />
        <Label id="nameLab" style="button" size={19} states={{ next: { textColor: 0x1b2440 } }} />
      </Group>
    </Group>
    <Label id="noteLab" style="text" size={16} bold shadow={4} horizontalCenter={0} top={106} />
    <RedDot id="redPointImg" right={14} top={70} />
  </Skin>
);

/**
 * `subjectView` has neither `y` nor `tall` here because `PodiumCell` sets both by place. The words
 * hang from `PODIUM.band`, so they line up across all places. The class shrinks them to 144, which
 * leaves 2 at each side.
 */
const podiumCell = (
  <Skin width={148} height={PODIUM.height}>
    <Part is="SubjectView" id="subjectView" x={74} broad={148} />
    <Label
      id="nameLab"
      style="heading"
      size={21}
      textColor={color.text}
      horizontalCenter={0}
      top={PODIUM.band + 20}
    />
    <Label
      id="valueLab"
      style="button"
      size={19}
      textColor={familyColor.accent}
      horizontalCenter={0}
      top={PODIUM.band + 46}
    />
  </Skin>
);

/**
 * The arrow is 14 wide and stands 14 from the right, so it takes 28; the words end at 30 to stay
 * clear of it. `selected` means that the list is open, since `Dropdown` ties the two together.
 */
const dropdownButton = (
  <Skin height={40}>
    <Rectangle
      fill
      radius={8}
      color={0x0d141a}
      lineColor={0x4a5763}
      states={{ selected: { lineColor: color.good } }}
    />
    <Label id="labelDisplay" style="text" left={14} right={30} verticalCenter={0} maxLines={1} shrinks />
    <Group width={14} height={8} right={14} verticalCenter={0} states={{ disabled: { alpha: 0.4 } }}>
      <Path d="M0 0 H14 L7 8 Z" color={color.quiet} />
    </Group>
  </Skin>
);

/**
 * The list begins at 44, 4 below the button and outside the height of 40, so opening it moves
 * nothing below. It isn't hidden here: `Dropdown.initView` does that by `close`.
 */
const dropdown = (
  <Skin height={40}>
    <ToggleButton id="openBtn" kind="dropdown" fill />
    <Group id="listGroup" left={0} right={0} top={44}>
      <Rectangle fill radius={8} color={0x1a242d} lineColor={color.panelLine} />
      <List
        id="choiceList"
        left={0}
        right={0}
        itemRenderer="DropdownCell"
        layout={rows({ align: 'justify', padding: 4 })}
      />
    </Group>
  </Skin>
);

/**
 * `DropdownCell` inherits `draw` from `ChoiceCell`, which writes to `nameLab` and `dotImg`
 * unchecked, so both must be here. The width comes from the list, whose rows are justified.
 */
const dropdownCell = (
  <Skin height={40}>
    <Rectangle fill radius={6} color={color.good} fillAlpha={0} />
    <Label id="nameLab" style="text" left={12} verticalCenter={0} />
    <RedDot id="dotImg" right={6} top={6} />
  </Skin>
);

/**
 * A key is the name of a class, or a component and its `kind` with a dot between.
 */
export const skins: Record<string, SkinData> = {
  'ToggleButton.dropdown': dropdownButton,
  ChoiceCell: choiceCell,
  Dropdown: dropdown,
  DropdownCell: dropdownCell,
  GalleryCell: galleryCell,
  RingCell: ringCell,
  RoadCell: roadCell,
  PodiumCell: podiumCell,
};
