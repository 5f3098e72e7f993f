/*
 * Builds the layouts of the role screen as skin data, once, when the module loads. The gear page
 * puts a scene with the figure, the gear and the masters over a card of attributes and a grid of
 * doors, and the smaller skins lay out single cells and rows. Nothing here reacts to taps or works
 * out values: parts carry an `id` to be reached by. `skins` hands the layouts out by name, and
 * `attrList` asks for its rows by one of those names.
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
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Actions, Card, Frame } from '#widgets/look/index';

const CELL = 64;
const CELL_GAP = 12;
/**
 * Height of five cells with the four gaps between them: 5 * 64 + 4 * 12 = 368. The scene card is
 * at least 20 higher, so the column of gear still fits when the page is short.
 */
const GEAR = 5 * CELL + 4 * CELL_GAP;
/**
 * Width that both grids in the scene are spread over. Two gear columns of 64 leave a gap of 412 -
 * 128 = 284 for the figure. The masters stand inside them: a gap of 412 - 2 * (64 + 2 + 62) = 156
 * keeps each one 2 away from the gear.
 */
const INNER = 412;
const ATTRIBUTES = 68;
/** Of the figure: its hands stay clear of the masters at both sides. */
const SCALE = 0.96;

const frame = <Frame family="companions" titleKey="role_title" height={776} tabs />;

/**
 * Thirteen ids, which fill the grid of seven columns in this order, as rows of seven and six. They
 * are also keys of `roleDoors`, so a renamed door has to change in both places.
 */
const DOORS = [
  'meridianBtn',
  'titleBtn',
  'gatherBtn',
  'foodBtn',
  'bigSkillBtn',
  'suitBtn',
  'godSuitBtn',
  'runeBtn',
  'cpRingBtn',
  'prestigeBtn',
  'rankBtn',
  'otherEquipBtn',
  'lanternBtn',
];

/**
 * Only the two relic doors pass a position; those of the grid leave it to the layout.
 */
function Door({ id, ...place }: { id: string; left?: number; right?: number; bottom?: number }): PartData {
  return <Button id={id} kind="entry" width={62} {...place} />;
}

/** The figure has whatever height the doors leave. */
const character = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={62} layout={rows({ gap: 8, align: 'justify' })}>
      <Card picture="role_json.figure_scene_png" percentHeight={100} minHeight={GEAR + 20}>
        <Group
          id="figureGroup"
          width={0}
          height={0}
          horizontalCenter={0}
          bottom={64}
          scaleX={SCALE}
          scaleY={SCALE}
        />
        <Group
          id="equipGroup"
          verticalCenter={0}
          layout={tiles({ columns: 2, columnWidth: CELL, columnGap: INNER - 2 * CELL, rowGap: CELL_GAP })}
        />
        <Group horizontalCenter={0} layout={rows({ gap: 2, align: 'center' })}>
          <Label id="nameLab" style="scene" size={30} />
          <Label id="levelLab" style="text" bold shadow={5} />
        </Group>
        <Group
          id="masterGroup"
          horizontalCenter={0}
          bottom={80}
          layout={tiles({ columns: 2, columnWidth: 62, columnGap: INNER - 2 * (CELL + 2 + 62), rowGap: 6 })}
        />
        <Door id="specialEquipLeftItem" left={CELL + 6} bottom={8} />
        <Door id="specialEquipRightItem" right={CELL + 6} bottom={8} />
        <Part is="PowerView" id="fightView" horizontalCenter={0} bottom={0} />
      </Card>
      <Card height={ATTRIBUTES}>
        <List
          id="attrList"
          itemRenderer="PlayerAttributItem"
          layout={tiles({ columns: 3, columnWidth: 134, gap: 4 })}
        />
      </Card>
      <Group layout={tiles({ columns: 7, columnWidth: 62, rowGap: 6, align: 'center' })}>
        {DOORS.map((id) => (
          <Door id={id} />
        ))}
      </Group>
    </Group>
    <Actions bottom={-7}>
      <Button id="oneKeyIntensifyBtn" labelKey="role1" kind="main" />
    </Actions>
  </Skin>
);

/**
 * The picture of the empty slot lies over the item and takes no touches, so that taps still reach
 * the item below it.
 */
const place = (
  <Skin width={CELL} height={CELL}>
    <Part is="GoodsItemView" id="item" fill />
    <Image
      id="slotImg"
      width={38}
      height={38}
      horizontalCenter={0}
      verticalCenter={0}
      alpha={0.35}
      touchEnabled={false}
    />
  </Skin>
);

const attribute = (
  <Skin width={134} height={22}>
    <Group layout={columns({ gap: 5, align: 'middle' })}>
      <Label id="nameLab" style="quiet" />
      <Label id="valueLab" style="quiet" />
    </Group>
  </Skin>
);

const gem = (
  <Skin width={INNER} height={30}>
    <Part is="ImageIcon" id="gemIcon" width={28} height={28} />
    <Label id="nameLab" style="text" left={36} top={3} />
    <Label id="attrLab" style="quiet" left={36} top={28} />
  </Skin>
);

/**
 * The star starts hidden, yet the text keeps its place at 26, so lines with and without a star
 * stay aligned.
 */
const randomAttribute = (
  <Skin width={INNER} height={26}>
    <Image id="signImg" source="role_json.star_png" width={20} height={20} top={2} visible={false} />
    <Label id="attrLab" style="quiet" left={26} top={2} />
  </Skin>
);

/**
 * The keys are the names that skins are looked up by. `PlayerAttributItem` has to match the
 * `itemRenderer` of `attrList` above.
 */
export const skins: Record<string, SkinData> = {
  RoleFrame: frame,
  RoleEquipmentView: character,
  RoleEquipItem: place,
  PlayerAttributItem: attribute,
  DevelopEquipAttGemItem: gem,
  DevelopEquipAttRandomItem: randomAttribute,
};
