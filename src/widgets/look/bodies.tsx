import { CardGround, color, type FamilyName, families, familyColor } from '#boot/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Path,
  Rectangle,
  ring,
  Scroller,
  spots,
  tiles,
} from '#engine/skin/parts';

// What a screen's content can stand on. The list in each is filled by the screen: `beastList.dataProvider = …`. Its
// `selectedIndex` and `Events.CHANGE` say which cell is chosen.

type ListProps = PartProps<'List'>;

/** Beside a list or its scroller: what it says while there is nothing to show. */
export const Empty = (text: PartProps<'Label'>): PartData => (
  <Part
    is="EmptyNote"
    style="quiet"
    size={20}
    textKey="list_empty"
    horizontalCenter={0}
    verticalCenter={0}
    verticalAlign="middle"
    touchEnabled={false}
    visible={false}
    {...text}
  />
);

/** In place of the main button once there is nothing more to reach: the highest grade, or the words given. */
export const Laurels = (text: PartProps<'Label'>): PartData => (
  <Part is="Laurels" style="heading" size={22} textKey="imm21" {...text} />
);

/** Across a whole frame. */
const FULL = 472;
/** Of the painted land, and of a scene that shows it. */
export const ROAD_HEIGHT = 640;
export const ROAD_BAND = 620;
/** Names are written no smaller than this share of their size; longer ones end in dots. */
export const SMALLEST_NAME = 0.72;
/** How far the room of a frame's own parts stays away from its edges. */
const MARGIN = 14;

export const GALLERY = { width: 141, height: 134, gap: 10 } as const;

const STRIP = 28;

/** The ground of a card in a gallery, for code that gives it the colour of a quality; without code it has the family's. */
export function OnShow(ground: PartProps<'Rectangle'>): PartData {
  return (
    <Group fill touchChildren={false}>
      <Rectangle
        fill
        radius={9}
        color={familyColor.accentShade}
        colorTo={familyColor.accentInk}
        gradient="out"
        lineColor={color.cardLine}
        lineWidth={1.5}
        {...ground}
      />
      <Group left={1.5} right={1.5} bottom={STRIP} height={40} clip>
        <Path d="M-20 40 Q70 -8 160 40 Z" color={0x140f12} fillAlpha={0.32} />
      </Group>
    </Group>
  );
}

/** Across the foot of such a card, with the label `nameLab`. */
export const NameStrip = (label: PartProps<'Label'>): PartData => (
  <Group left={1.5} right={1.5} bottom={1.5} height={STRIP} touchChildren={false}>
    <Rectangle fill radius={8} round="bottom" color={0x17131a} fillAlpha={0.86} />
    <Label id="nameLab" style="text" size={18} bold horizontalCenter={0} verticalCenter={0} {...label} />
  </Group>
);

/** Around the chosen one: white, in a glow of the family's colour. Buttons under it take their taps. */
export const Chosen = ({ radius = 9 }: { radius?: number }): PartData => (
  <Group fill touchEnabled={false} touchChildren={false} showIn="selected">
    <Rectangle
      left={-4}
      right={-4}
      top={-4}
      bottom={-4}
      radius={radius + 4}
      lineColor={familyColor.accent}
      lineWidth={5}
      lineAlpha={0.55}
    />
    <Rectangle fill radius={radius} lineColor={0xffffff} lineWidth={2.5} />
  </Group>
);

/**
 * Figures or looks side by side, one of them chosen, which the scene of the frame shows in large:
 *
 *     <Gallery id="beastList" top={0} bottom={70} />
 *     this.beastList.dataProvider = new ArrayCollection<GalleryLook>(beasts.map(…));
 */
export function Gallery({
  left = 0,
  right = 0,
  top = 0,
  bottom = 0,
  columns = 3,
  ...list
}: ListProps & { columns?: number }): PartData {
  const { gap } = GALLERY;
  return (
    <Group left={left} right={right} top={top} bottom={bottom}>
      {/* Red dots and the light of the chosen one reach over the cells. */}
      <Scroller left={-6} right={-6} top={-6} bottom={0} horizontal="off">
        <List
          itemRenderer="GalleryCell"
          requireSelection
          layout={tiles({ columns, gap, padding: 6, virtual: true })}
          {...list}
        />
      </Scroller>
      <Empty />
    </Group>
  );
}

/**
 * Up to fourteen places around what they belong to, which stands in `children`:
 *
 *     <Ring id="slotList" top={0}>
 *       <Part is="SubjectView" id="ownView" tall={200} horizontalCenter={0} bottom={60} />
 *     </Ring>
 */
export function Ring({
  width = 444,
  height = 324,
  left,
  top,
  right,
  bottom,
  horizontalCenter = 0,
  crowned,
  children,
  ...list
}: ListProps & {
  /** With the first place above the middle, for an odd number of them around something small. */
  crowned?: boolean;
  children?: PartChildren;
}): PartData {
  const [rx, ry] = [width / 2 - 34, height / 2 - 34];
  const ellipse = `M34 ${height / 2} a${rx} ${ry} 0 1 0 ${2 * rx} 0 a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
  const place = { width, height, left, top, right, bottom, horizontalCenter };
  return (
    <Group {...place}>
      <Path d={ellipse} lineColor={familyColor.accentShade} lineWidth={3} />
      <Path d={ellipse} lineColor={familyColor.accent} lineWidth={1} lineAlpha={0.5} />
      {children}
      <List fill itemRenderer="RingCell" layout={ring({ crowned })} {...list} />
    </Group>
  );
}

/**
 * A line to choose from, with arrows while there is more: `itemList` in `itemScroller`, `leftBtn` and `rightBtn`, which an
 * `ArrowList` moves.
 */
export function Lineup({ left = 0, right, top, width, height, ...list }: ListProps): PartData {
  return (
    <Group left={left} right={right} top={top} width={width} height={height}>
      {/* Plates may stand out below the cells. */}
      <Scroller id="itemScroller" left={-6} right={-6} top={-6} bottom={-10} vertical="off">
        <List id="itemList" requireSelection layout={columns({ gap: 8, padding: 6 })} {...list} />
      </Scroller>
      <Button id="leftBtn" kind="round" label="‹" left={-6} verticalCenter={0} />
      <Button id="rightBtn" kind="round" label="›" right={-6} verticalCenter={0} />
    </Group>
  );
}

/** A line of few words, one of them chosen, which scrolls where it has no room. Its list takes `Choice`s. */
export function Strip({ left = 0, right, top, width, ...list }: ListProps): PartData {
  return (
    <Scroller left={left} right={right} top={top} width={width} height={46} vertical="off">
      <Part
        is="StripList"
        itemRenderer="ChoiceCell"
        requireSelection
        layout={columns({ gap: 8, padding: { top: 7, left: 5, right: 8 } })}
        {...list}
      />
    </Scroller>
  );
}

export interface RoadLook extends ListProps {
  /** The middles of its stops on a land of 472 x 640, x and y in turn, from the first one on. Without it there are seven. */
  stops?: readonly number[];
}

const SEVEN = [100, 566, 212, 494, 350, 444, 224, 390, 98, 338, 212, 282, 340, 230];

/** A land with a road through the stops. */
export const roadPicture = (family: FamilyName, view: string, stops: readonly number[] = SEVEN): string => {
  const points = stops.flatMap((x, i) => (i % 2 ? [] : [`${x}.${stops[i + 1]}`]));
  return `scene/road_${[families[family].land, view, ...points].join('-')}.jpg`;
};

/** From a stop to the next one, as the land has it: a smooth line through all of them. */
export function roadTo(stops: readonly number[], index: number): string {
  const [x, y] = [stops[2 * index], stops[2 * index + 1]];
  const at = (i: number): [number, number] => {
    if (i < 0) return [stops[0] + (stops[0] > FULL / 2 ? -67 : 67), ROAD_HEIGHT + 50];
    const last = Math.min(2 * i, stops.length - 2);
    return [stops[last], stops[last + 1]];
  };
  const [before, here, next, after] = [-1, 0, 1, 2].map((step) => at(index + step));
  const bend = (from: number[], by: number[], back: number[], share: number) =>
    `${from[0] + (by[0] - back[0]) * share - x} ${from[1] + (by[1] - back[1]) * share - y}`;
  const [start, end] = [bend(here, next, before, 1 / 6), bend(next, here, after, 1 / 6)];
  return `M0 0 C${start} ${end} ${next[0] - x} ${next[1] - y}`;
}

/** The cells on the stops of a road. */
export function Stops({ stops = SEVEN, ...list }: RoadLook): PartData {
  return <List width={FULL} height={ROAD_HEIGHT} itemRenderer="RoadCell" layout={spots(stops)} {...list} />;
}

/** What the land shows above its meadows. */
const SKY = 96;

/**
 * A road through a painted land, with a cell on each of its stops. It fills its frame from side to side; under another
 * scene it goes without its sky. A frame that is all road has it in its scene:
 * `scene={{ view: 'pagoda', road: { id: 'floorList' } }}`.
 */
export function Road({
  family,
  view,
  sky = false,
  height,
  top,
  bottom,
  ...road
}: RoadLook & { family: FamilyName; view: string; sky?: boolean }): PartData {
  const above = sky ? 0 : SKY;
  return (
    <Group left={-MARGIN} width={FULL} height={height ?? ROAD_HEIGHT - above} top={top} bottom={bottom}>
      <Group fill clip>
        <Image
          source={roadPicture(family, view, road.stops)}
          width={FULL}
          height={ROAD_HEIGHT}
          y={-above}
          includeInLayout={false}
        />
      </Group>
      <Rectangle fill lineColor={color.edge} lineWidth={2} touchEnabled={false} />
      <Stops {...road} y={-above} />
    </Group>
  );
}

/** Under a row of a ranking: in the state "own" jade, "selected" in the accent of the frame. */
export const PlaceGround = (place: PartProps<'Rectangle'>): PartData => (
  <CardGround
    states={{
      own: { color: 0x1d5b50, fillAlpha: 0.75, lineColor: color.good },
      selected: { color: familyColor.accentShade, fillAlpha: 1, lineColor: 0xffffff },
    }}
    {...place}
  />
);

/** The tops and middles of the plinths for first, second and third, and the scene that they fill; names stand below. */
export const PODIUM = { tops: [130, 152, 164], middles: [222, 69, 375], band: 212, height: 278 } as const;

/** The place on whose plinths all stand among whom nobody is first. */
export const EQUAL = 1;

/**
 * The first three of a ranking in full dress, for a list of up to three records. In a frame's scene it is
 * `scene={{ view: 'gate', podium: { id: 'topList' } }}`. In the state `equals` its skin shows three who each won
 * something else.
 */
export function Podium({ left = 0, top, bottom, ...list }: ListProps): PartData {
  const { tops, band, height, middles } = PODIUM;
  return (
    <Group left={left} width={444} height={height} top={top} bottom={bottom}>
      <Group width={444} height={band} clip touchEnabled={false}>
        {[1, 2, 0].map((place) => (
          <Group
            x={middles[place] - (place ? 67 : 80)}
            y={tops[place]}
            width={place ? 134 : 160}
            states={{ equals: { x: middles[place] - 67, y: tops[EQUAL], width: 134 } }}
          >
            <Image
              source={`prop/plinth_${place + 1}.png`}
              width={place ? 134 : 160}
              height={90}
              states={{ equals: { source: `prop/plinth_${EQUAL + 1}.png`, width: 134 } }}
            />
            <Label
              text={String(place + 1)}
              style="number"
              size={place ? 32 : 42}
              textColor={0xf3dcb4}
              horizontalCenter={0}
              top={place ? 15 : 20}
              states={{ equals: { visible: false } }}
            />
          </Group>
        ))}
      </Group>
      <List
        fill
        itemRenderer="PodiumCell"
        layout={spots(middles.flatMap((x) => [x, height / 2]))}
        {...list}
      />
    </Group>
  );
}
