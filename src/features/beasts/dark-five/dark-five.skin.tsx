/*
 * Lays out the wheel, its cells and the attribute popup. The positions of the elements come from
 * LOOKS, and both the list and the lines between the discs are placed by them. The ids are the
 * names under which the view classes declare their parts, so the two have to change together.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { color, familyColor, MainAction, Popup, RedDot } from '#widgets/look/index';
import { LOOKS } from './looks.ts';

/**
 * Height of the wheel's picture. What follows below is placed from it, at SKY + 10, + 50 and + 84.
 */
const SKY = 410;
const CELL = { width: 104, height: 112 } as const;
/**
 * The radius of a disc. Its centre lies DISC + 4 = 42 below the top of the cell.
 */
const DISC = 38;
/**
 * The wheel's middle, measured like the places of the elements: the disc drawn there has its
 * centre at 222, 186, raised by the same 14 as theirs.
 */
const MIDDLE = [222, 200] as const;
/** From the middle of a cell up to that of its disc. */
const RISE = CELL.height / 2 - DISC - 4;

const places = LOOKS.map(({ place }) => place);
/**
 * Named by position, so LOOKS must keep this order. RISE is 112 / 2 - 38 - 4 = 14, which leads the
 * lines to the centres of the discs and not of the cells.
 */
const [metal, wood, water, fire, earth] = places.map(([x, y]) => `${x} ${y - RISE}`);
/** Each one feeds the next around the wheel, and rules the one after it. */
const FEEDS = `M${fire} Q326 66 ${earth} Q384 250 ${metal} Q222 372 ${water} Q60 250 ${wood} Q118 66 ${fire}`;
/**
 * Straight lines follow the places by themselves. The bends in FEEDS are fixed numbers and need
 * adjusting by hand when an element moves.
 */
const RULES = `M${fire} L${metal} L${wood} L${earth} L${water} Z`;

/** Under words through which a line of the wheel would run. */
const Words = () => <Rectangle fill radius={7} color={0x141c28} fillAlpha={0.88} />;

/**
 * Later parts lie over earlier ones: sky, lines, middle, then the elements, whose discs cover the
 * ends of the lines. Sky and lines take no touches. The bar's maximum of 100 is also what
 * DarkFiveView writes behind the level.
 */
const view = (
  <Skin>
    <Group left={0} right={0} top={0} height={SKY} clipRadius={10} touchEnabled={false}>
      <Image source="scene/moon-rocks-elements.jpg" width={720} height={SKY} x={-138} alpha={0.55} />
    </Group>
    <Rectangle
      left={0}
      right={0}
      top={0}
      height={SKY}
      radius={10}
      lineColor={color.cardLine}
      touchEnabled={false}
    />
    <Path d={RULES} lineColor={0xe9dcc0} lineWidth={1.5} lineAlpha={0.4} touchEnabled={false} />
    <Path d={FEEDS} lineColor={familyColor.accent} lineWidth={3} lineAlpha={0.75} touchEnabled={false} />
    <Group x={MIDDLE[0] - 52} y={MIDDLE[1] - 62} width={104} height={118}>
      <Path
        d="M8 48 a44 44 0 1 0 88 0 a44 44 0 1 0 -88 0 Z"
        color={0x10161f}
        fillAlpha={0.85}
        lineColor={familyColor.accent}
        lineWidth={2}
      />
      <Image source="relic/yin-yang.png" width={66} height={66} x={19} y={15} />
      <Group horizontalCenter={0} top={94} height={22}>
        <Words />
        <Label id="wheelLab" style="text" size={16} bold left={7} right={7} verticalCenter={0} />
      </Group>
      <Button id="wheelBtn" kind="bare" fill />
    </Group>
    <List
      id="itemList"
      left={0}
      right={0}
      top={0}
      height={SKY}
      itemRenderer="DarkFiveItem"
      requireSelection
      layout={spots(places.flat())}
    />
    <Part is="PowerView" id="fightView" left={8} top={8} />
    <Button id="attrBtn" kind="small" labelKey="suits_attributes" right={8} top={8} />
    <Group left={4} top={SKY + 10} layout={columns({ gap: 12, align: 'bottom' })}>
      <Label id="nameLab" style="title" size={27} />
      <Label id="stepLab" style="text" size={18} />
    </Group>
    <ProgressBar id="stepBar" kind="family" left={0} right={0} top={SKY + 50} maximum={100} />
    <Part is="NowNext" id="nowNext" left={0} right={0} top={SKY + 84} height={92} />
    <MainAction is="RaiseButton" id="upBtn" holds>
      <Part is="CostLine" id="costLine" />
      <Label id="needLab" style="text" size={14} width={124} maxLines={4} />
    </MainAction>
  </Skin>
);

/**
 * Each circle is drawn as two half arcs around its own 0, 0, which x and y move to the disc's
 * centre. The ring of a selected cell has a radius of 46, so it reaches 4 above the cell, and the
 * words end 4 below it, at 79 + 37 = 116.
 */
const item = (
  <Skin width={CELL.width} height={CELL.height}>
    <Path
      x={CELL.width / 2}
      y={DISC + 4}
      d={`M-46 0 a46 46 0 1 0 92 0 a46 46 0 1 0 -92 0 Z`}
      color={0xffffff}
      fillAlpha={0.3}
      showIn="selected"
    />
    <Path
      id="discPath"
      x={CELL.width / 2}
      y={DISC + 4}
      d={`M-${DISC} 0 a${DISC} ${DISC} 0 1 0 ${2 * DISC} 0 a${DISC} ${DISC} 0 1 0 -${2 * DISC} 0 Z`}
      lineWidth={3}
    />
    <Part is="SubjectView" id="subjectView" tall={54} x={CELL.width / 2} y={DISC + 31} />
    <Group horizontalCenter={0} top={79} height={37}>
      <Words />
      <Group left={7} right={7} top={1} layout={rows({ align: 'center' })}>
        <Label id="nameLab" style="text" size={17} bold />
        <Label id="gradeLab" style="quiet" size={14} />
      </Group>
    </Group>
    <RedDot id="redPointImg" right={14} top={4} />
  </Skin>
);

const attributes = (
  <Popup titleKey="darkFive6" width={360}>
    <Label id="attrLab" style="text" size={18} lineSpacing={4} width={300} textAlign="center" />
  </Popup>
);

/**
 * Keyed by the names of the classes that wear them.
 */
export const skins: Record<string, SkinData> = {
  DarkFiveView: view,
  DarkFiveItem: item,
  DarkFiveAttPopUi: attributes,
};
