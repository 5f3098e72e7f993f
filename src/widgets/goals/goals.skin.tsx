/*
 * Lays out the widgets of this folder as skins: rows for goals and rankings, the leader's scene,
 * the board, the reward track and the podium. The widget classes reach the parts through their
 * ids, so an id has to match the field declared in the class. Skin states such as `vacant`,
 * `passed` and `reached` are set by the classes, and the skins answer with colours. Sizes of the
 * track come from `TRACK`, which RewardTrack also uses to work out how far to scroll.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  color,
  DarkPlate,
  familyColor,
  PlaceGround,
  PODIUM,
  Podium,
  RowList,
  RowOfGoods,
  Veil,
} from '../look/index.ts';
import { CELL, TRACK } from './measures.ts';

const WIDTH = 436;
/**
 * The space between two rows is part of the row itself: the ground ends this far above the lower
 * edge, so a ranking row of 84 shows 76 of ground.
 */
const GAP = 8;

const claimRow = (
  <Skin width={WIDTH} height={98}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={GAP} />
    <Group left={14} right={14} top={6} bottom={GAP + 5} layout={columns({ gap: 14, align: 'middle' })}>
      <Group
        percentWidth={100}
        percentHeight={100}
        layout={rows({ gap: 3, align: 'justify', justify: 'middle' })}
      >
        <Label id="titleLab" style="text" maxLines={2} shrinks />
        <ProgressBar id="proBar" kind="thin" />
        <Group height={16}>
          <Label id="proLab" style="quiet" />
          <Label id="rewardLab" style="gold" size={16} right={0} />
        </Group>
      </Group>
      <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" />
      <Button id="actionBtn" kind="small" />
      <Label id="getImg" textKey="goal_claimed" style="quiet" />
    </Group>
  </Skin>
);

/** A button that is nothing but its picture. */
const chest = (
  <Skin width={56} height={56}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image source="icons/chest.png" width={46} height={46} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * Medal and number share one spot, because RankRow fills one and empties the other. The inner
 * width is 408 and the name starts at 60: with a box it may take 270 and ends at 330, before the
 * button at 352; alone it may take 330 and ends at 390.
 */
const rankRow = (
  <Skin width={WIDTH} height={84}>
    <PlaceGround bottom={GAP} />
    <Group left={14} right={14} top={6} height={64}>
      <Image id="rankImg" width={44} height={44} verticalCenter={0} />
      <Label id="rankLab" style="digits" width={44} textAlign="center" verticalCenter={0} />
      <Group left={60} width={146} height={46} verticalCenter={0}>
        <Label id="nameLab" style="text" states={{ vacant: { textColor: color.quiet } }} />
        <Label id="valueLab" style="quiet" bottom={0} />
      </Group>
      <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" right={0} top={1} />
      <Button id="boxBtn" skinName={chest} right={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * There is no `goodsList` and no `boxBtn` here; RankRow checks for both before it touches them.
 * The other ids are needed, as its `draw` writes to them unasked.
 */
const headRankRow = (
  <Skin width={WIDTH} height={70}>
    <PlaceGround bottom={GAP} />
    <Image id="rankImg" width={44} height={44} left={14} top={9} />
    <Label id="rankLab" style="digits" width={44} textAlign="center" left={14} top={18} />
    <Part is="HeadCell" id="headCell" width={46} height={46} left={70} top={8} />
    <Group left={132} top={8} height={46} layout={rows({ gap: 2, justify: 'middle' })}>
      <Label id="nameLab" style="text" states={{ vacant: { textColor: color.quiet } }} />
      <Label id="vipLab" style="gold" size={15} />
    </Group>
    <Label id="valueLab" style="number" size={21} right={14} top={18} />
  </Skin>
);

/**
 * The dais hangs on a group without size that marks where the figure stands. Half the width to the
 * left, -88, centres it on that point.
 */
const DAIS = { width: 176, height: 67 };
const shadow = { shadow: 5, touchEnabled: false };

/** The leader of a ranking on a golden dais at the right, with all that there is to say at the left. */
const firstPlace = (
  <Skin>
    <Group fill clip touchEnabled={false}>
      <Image source="emblem/rays.png" alpha={0.5} right={-198} bottom={-30} includeInLayout={false} />
    </Group>
    <Group right={112} bottom={24} width={0} height={0} touchEnabled={false}>
      <Image source="prop/dais.png" {...DAIS} x={-DAIS.width / 2} y={-26} />
      <Part is="SubjectView" id="figureView" tall={152} broad={204} />
      <Part is="SubjectView" id="companionView" tall={84} broad={110} x={-118} y={20} />
    </Group>
    <Button id="figureBtn" kind="bare" right={46} bottom={10} width={140} height={172} />
    <Group left={20} bottom={10} layout={rows({ gap: 2 })}>
      <Label id="nameLab" style="title" size={34} textColor={0xf8f2e2} {...shadow} />
      <Group layout={columns({ gap: 10, align: 'bottom' })}>
        <Label id="vipLab" style="gold" bold {...shadow} />
        <Label id="valueLab" style="number" size={26} textColor={familyColor.accent} {...shadow} />
      </Group>
      <Label id="noteLab" style="text" size={16} {...shadow} />
      <Part is="AppellIcon" id="titleIcon" width={150} height={42} />
      <Button id="worshipBtn" kind="smallPrimary" labelKey="rank_worship" />
    </Group>
  </Skin>
);

/** The own place stands under the ranking, whatever is in view. */
const board = (
  <Skin>
    <RowList
      id="rankList"
      itemRenderer="RankRow"
      virtual
      bottom={44}
      scrollerId="rankScroller"
      emptyKey="rank_none"
    />
    <Card left={0} right={0} bottom={0} height={38} padding={[14, 0]}>
      <Label id="myRankLab" style="gold" verticalCenter={0} />
      <Label id="aheadLab" style="quiet" right={0} verticalCenter={0} maxLines={1} shrinks maxWidth={240} />
    </Card>
  </Skin>
);

/** A reward in a track, darkened under its mark once it is claimed. */
const trackCell = (
  <Skin width={CELL} height={CELL}>
    <Part is="BaseItemView" id="item" fill />
    <Veil id="getImg" sign="goods_json.cell_worn_png" />
  </Skin>
);

/** What is paid for lies on gold. */
const PAID = { color: 0x4d3619, colorTo: 0x2b2013 };

/** A grade in its disc on the rail. */
function Grade({ id, ...disc }: { id: string } & PartProps<'Rectangle'>): PartData {
  // The id goes to the label, so the classes write the number there, while everything else goes to
  // the disc and, being spread last, overrides its defaults. At 36 wide with radius 18 it is a
  // circle. `showGrade` keeps the text within 64, which with 7 of padding on both sides makes 78,
  // still inside a stop of 84.
  return (
    <Group horizontalCenter={0} verticalCenter={0} height={36} minWidth={36}>
      <Rectangle
        fill
        radius={18}
        color={familyColor.accentInk}
        lineColor={familyColor.accentShade}
        lineWidth={2}
        {...disc}
      />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 7, right: 7 } })}>
        <Label id={id} style="button" size={21} states={{ reached: { textColor: familyColor.accentInk } }} />
      </Group>
    </Group>
  );
}

/**
 * `showGrade` sets scale, height and rewards of this list. The height is divided by the scale
 * because the list is drawn scaled: two rewards need 2 * 60 + 5 = 125 inside, and at 0.86 take up
 * 107.5.
 */
const Line = ({ id }: { id: string }): PartData => (
  <List
    id={id}
    itemRenderer="TrackCell"
    horizontalCenter={0}
    layout={rows({ gap: TRACK.gap, align: 'center', justify: 'middle' })}
  />
);

const RAIL = { height: 10, verticalCenter: 0, color: familyColor.accentInk };
/**
 * A grade colours its rail in two halves, so that the filled part ends in the middle of the
 * reached disc. With grade 5 reached, rows 1 to 4 are filled throughout, row 5 on its left half,
 * and row 6 not at all.
 */
const DONE = { color: familyColor.accentFrom, colorTo: familyColor.accentTo };

/** A grade: the free reward over the rail, the paid one under it. */
const trackRow = (
  <Skin width={TRACK.stop}>
    <Group width={TRACK.stop} layout={rows({ align: 'center', padding: { top: 6, bottom: 8 } })}>
      <Line id="itemGroup1" />
      <Group width={TRACK.stop} height={TRACK.rail}>
        <Rectangle left={0} width={TRACK.stop / 2} {...RAIL} states={{ passed: DONE, reached: DONE }} />
        <Rectangle right={0} width={TRACK.stop / 2} {...RAIL} states={{ passed: DONE }} />
        <Grade
          id="gradeLab"
          states={{
            passed: { lineColor: familyColor.accentTo },
            reached: { ...DONE, lineColor: 0xffffff },
          }}
        />
      </Group>
      <Line id="itemGroup2" />
    </Group>
  </Skin>
);

/**
 * Negative, so the track reaches 12 beyond its own bounds on both sides.
 */
const EDGE = TRACK.edge;

/**
 * The scroller ends 104 - 12 = 92 from the right, just where the great column begins; RewardTrack
 * sets the same distance again and gives the room back when the column is hidden. Padding and rail
 * height of the column repeat those of `trackRow`, which keeps both rails on one line.
 */
const track = (
  <Skin>
    <Group left={EDGE} right={EDGE} top={0} bottom={0}>
      <Rectangle
        left={0}
        right={0}
        top={0}
        percentHeight={50}
        color={familyColor.accentShade}
        fillAlpha={0.45}
      />
      <Rectangle left={0} right={0} bottom={0} percentHeight={50} {...PAID} />
    </Group>
    <Scroller id="scroller" left={EDGE} right={TRACK.great + EDGE} top={0} bottom={0} vertical="off">
      <List id="rewardList" itemRenderer="TrackRow" layout={columns({ virtual: true })} />
    </Scroller>
    <Group id="greatGroup" right={EDGE} width={TRACK.great} top={0} bottom={0}>
      <Rectangle fill color={0xe8c27a} fillAlpha={0.16} />
      <Rectangle width={1.5} top={0} bottom={0} color={color.edge} />
      <Group fill layout={rows({ align: 'center', padding: { top: 6, bottom: 8 } })}>
        <Line id="itemGroup1" />
        <Group width={TRACK.great} height={TRACK.rail}>
          <Rectangle left={0} right={0} {...RAIL} />
          <Grade id="showGradeLab" color={0x8a6427} colorTo={0x5d4118} lineColor={0xe8c27a} />
        </Group>
        <Line id="itemGroup2" />
      </Group>
    </Group>
  </Skin>
);

/** Above the podium, beside the first one's head. */
const ABOVE = 30;
/** Below the names. */
const BELOW = 8;

/**
 * The podium stands 8 above the lower edge, which leaves 30 over it for the plate with the title.
 * The dark panel comes before the podium and so lies behind its lower part.
 */
const lastRound = (
  <Skin width={444} height={PODIUM.height + ABOVE + BELOW}>
    <Group left={10} top={0}>
      <DarkPlate radius={9} fillAlpha={0.8} lineWidth={1} />
      <Label id="titleLab" style="gold" size={16} left={9} right={9} top={5} bottom={5} width={106} />
    </Group>
    <Rectangle
      left={1}
      right={1}
      bottom={1}
      height={PODIUM.height - PODIUM.band + BELOW}
      radius={9}
      round="bottom"
      color={familyColor.lacquerFrom}
      fillAlpha={0.94}
    />
    <Podium id="topList" bottom={BELOW} />
  </Skin>
);

/**
 * The keys repeat the names registered in `feature.ts`. As they are plain strings here, the type
 * checker does not notice a misspelt one. `chest` is not among them, because `boxBtn` takes it
 * directly.
 */
export const skins: Record<string, SkinData> = {
  LastRound: lastRound,
  ClaimRow: claimRow,
  FirstPlace: firstPlace,
  RankRow: rankRow,
  HeadRankRow: headRankRow,
  RankBoard: board,
  TrackCell: trackCell,
  TrackRow: trackRow,
  RewardTrack: track,
};
