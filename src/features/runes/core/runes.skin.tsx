/*
 * Lays out the rune panel and one line of its attribute list, and gathers them with the rune card
 * under the names of their classes. The panel has a band with picture, name, grade, power and
 * stars at the top, and a scrolling list of attributes below it.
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
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, color } from '#widgets/look/index';
import { runeCard } from './look.tsx';

const WIDTH = 444;
const LAND = { width: 472, height: 260 } as const;
/** Of the picture of a rune. */
const BAND = 128;

/**
 * The landscape is larger than the band: it starts at x = (444 - 472) / 2 = -14 and y = 128 - 260
 * = -132, so it is centred and just its lowest 128 show through the clipped group.
 */
const panel = (
  <Skin width={WIDTH} height={BAND}>
    <Group left={0} right={0} top={0} height={BAND} clipRadius={10} touchChildren={false}>
      <Image
        source="scene/ember-rune-altar.jpg"
        {...LAND}
        x={(WIDTH - LAND.width) / 2}
        y={BAND - LAND.height}
        includeInLayout={false}
      />
      <Path d={`M0 0 H${WIDTH} V${BAND} H0 Z`} color={0x1d1114} fillAlpha={0.5} />
      <Part is="SubjectView" id="goodItem" x={72} y={112} tall={98} broad={110} />
    </Group>
    <Rectangle left={0} right={0} top={0} height={BAND} radius={10} lineColor={color.edge} lineWidth={1.5} />
    <Image id="lockImg" source="goods_json.cell_lock_png" width={24} height={24} left={12} top={10} />
    <Group left={146} top={0} height={BAND} layout={rows({ gap: 3, justify: 'middle' })}>
      <Label
        id="nameTxt"
        style="title"
        size={24}
        maxLines={1}
        shrinks
        maxWidth={286}
        stroke={3}
        strokeColor={0x2a1d1c}
      />
      <Group layout={columns({ gap: 16, align: 'middle' })}>
        <Label id="gradeTxt" style="text" size={17} bold shadow={4} />
        <Label id="cpTxt" style="text" size={17} bold shadow={4} />
      </Group>
      <Label id="quaTxt" style="gold" size={17} shadow={4} />
      <Group id="starGroup" height={20} layout={columns({ gap: 1 })} />
    </Group>
    <Card id="attrGroup" left={0} right={0} top={BAND + 8} bottom={0} padding={[10, 8]}>
      <Scroller fill horizontal="off">
        <List
          id="attrList"
          itemRenderer="RuneLineItem"
          layout={tiles({ columns: 2, columnGap: 10, rowGap: 3 })}
        />
      </Scroller>
    </Card>
  </Skin>
);

/**
 * Two of these lines and the column gap of 10 take 2 * 206 + 10 = 422, which must fit into the
 * card inside its padding. Longer text shrinks.
 */
const line = (
  <Skin width={206} height={20}>
    <Label id="attrTxt" style="text" size={16} maxLines={1} shrinks maxWidth={206} verticalCenter={0} />
  </Skin>
);

/**
 * The keys match the names registered in `parts.ts`; a class renamed there needs its new name here
 * too.
 */
export const skins: Record<string, SkinData> = { RunePanel: panel, RuneLineItem: line, RuneCell: runeCard };
