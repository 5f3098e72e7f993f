/*
 * Lays out the rank screen: its frame, the view of one list, a row of that list, and the popup
 * that compares the player with others. The ids have to match the parts that the classes declare.
 * Sizes that depend on each other are derived from the constants, so the scene can be changed in
 * one place.
 */
import {
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Frame,
  familyColor,
  MainAction,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
} from '#widgets/look/index';

const SCENE = 276;
/** From the upper edge of the frame to its content, and the signs at the foot of its scene. */
const ABOVE = SCENE + 16;
const SIGNS = 80;
/** The dais reaches below the place of who stands on it. */
const DAIS = 16;

/**
 * The selection image takes no room in the layout and lets touches through to what lies beneath
 * it.
 */
const frame = (
  <Frame
    family="realm"
    scene={{
      view: 'pavilion-pine-champions',
      hours: ['aurora', 'dusk', 'mist', 'dawn', 'frost'],
      height: SCENE,
    }}
    titleKey="rank_title"
    height={800}
    tabs="row"
  >
    <Image
      id="selectImg"
      source="rank_json.rank_selFrame_btn_png"
      width={74}
      height={74}
      horizontalCenter={0}
      top={-11}
      includeInLayout={false}
      touchEnabled={false}
    />
  </Frame>
);

/**
 * The first place reaches up into the scene by 276 + 16 = 292. Its height, 276 - 80 - 16 = 180,
 * leaves the signs and the dais free.
 */
const list = (
  <Skin>
    <Part is="FirstPlace" id="firstPlace" left={-13} right={-13} top={-ABOVE} height={SCENE - SIGNS - DAIS} />
    <RowList
      id="rankList"
      itemRenderer="RankItemRenderer"
      gap={7}
      virtual
      bottom={70}
      emptyKey="list_empty"
    />
    <MainAction id="rankBtn" labelKey="rank34">
      <Group layout={rows({ gap: 2 })}>
        <Label id="myRankLab" style="gold" />
        <Label id="myValueLab" style="text" />
      </Group>
    </MainAction>
  </Skin>
);

/** The silver, the gold and the point card, as crowns in their colours. */
const CARDS = [0xb98cf0, 0xe8c27a, 0xe0604a];

/**
 * The ids run from cardImg1 to cardImg3 in the order of CARDS. RankItemRenderer shows an image
 * when its number is among the player's cards, so changing the order would change which colour
 * stands for which card.
 */
const entry = (
  <Skin width={444} height={66}>
    <PlaceGround />
    <PlaceMark size={42} left={8} />
    <Part is="HeadCell" id="headCell" width={46} height={46} left={60} verticalCenter={0} />
    <Group left={118} verticalCenter={0} layout={rows({ gap: 1 })}>
      <Group layout={columns({ gap: 8, align: 'bottom' })}>
        <Label id="nameLab" style="text" size={20} states={{ vacant: { textColor: color.quiet } }} />
        <Label id="vipLab" style="gold" size={16} />
      </Group>
      <Group layout={columns({ gap: 4, align: 'middle' })}>
        <Label id="valueLab" style="text" textColor={familyColor.accent} />
        {CARDS.map((tint, index) => (
          <Image
            id={`cardImg${index + 1}`}
            source="icons/seat/queen-crown.png"
            tint={tint}
            width={18}
            height={18}
          />
        ))}
      </Group>
    </Group>
    <Part is="AppellIcon" id="titleIcon" right={6} verticalCenter={0} scaleX={0.8} scaleY={0.8} />
  </Skin>
);

/** The width of a comparison. */
const COMPARED = 344;

/**
 * Rows are made as they scroll into view, and the popup stops growing at a height of 560.
 */
const compare = (
  <Popup titleKey="rank34" width={COMPARED + 28}>
    <Scroller width={COMPARED} maxHeight={560} horizontal="off">
      <List id="compareList" layout={rows({ gap: 7, virtual: true })} />
    </Scroller>
  </Popup>
);

/** A full bar. */
const BAR = 174;

/**
 * The keys are also the beginnings of the ids in Line. The player's own bar has a second pair of
 * colours for the state `ahead`.
 */
const WAYS = {
  my: { color: 0x63d2b4, colorTo: 0x2b8f78, states: { ahead: { color: 0xf3cf7c, colorTo: 0xa8762a } } },
  other: { color: familyColor.accentFrom, colorTo: familyColor.accentTo },
};

/**
 * For `my` this gives myNameLab, myBar and myValueLab. The dark rectangle stays at full width as a
 * ground, and the coloured one lies over it. The value starts at 174 + 12 = 186, clear of a full
 * bar.
 */
const Line = ({ who, top }: { who: keyof typeof WAYS; top: number }): PartData => (
  <Group left={52} top={top} height={30}>
    <Label id={`${who}NameLab`} style="text" size={16} maxLines={1} shrinks maxWidth={BAR} />
    <Rectangle width={BAR} top={20} height={8} radius={4} color={0x0d141a} lineColor={color.cardLine} />
    <Rectangle id={`${who}Bar`} width={BAR} top={20} height={8} radius={4} {...WAYS[who]} />
    <Label id={`${who}ValueLab`} style="text" left={BAR + 12} verticalCenter={3} />
  </Group>
);

/**
 * The lines are 30 high, so they cover 24 to 54 and 59 to 89 below the description.
 */
const comparison = (
  <Skin width={COMPARED} height={108}>
    <Card fill padding={[12, 8]}>
      <Part is="ImageIcon" id="iconImg" width={36} height={36} verticalCenter={0} />
      <Label id="descLab" style="gold" left={52} top={0} />
      <Line who="my" top={24} />
      <Line who="other" top={59} />
    </Card>
  </Skin>
);

/**
 * The keys here are the names by which the skins are looked up.
 */
export const skins: Record<string, SkinData> = {
  RankFrame: frame,
  RankListView: list,
  RankItemRenderer: entry,
  RankAlert: compare,
  RankAlertItem: comparison,
};
