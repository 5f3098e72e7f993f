/*
 * Describes the looks of the garden's main frame, its board, a single gem and three popups, and
 * exports them by the names of the classes that wear them. The ids given here are the names by
 * which code reaches the parts, so renaming one needs a change on both sides. The board skin is
 * embedded in the main frame as a scaled part, and its measures depend on those of a gem: seven
 * gems of 79 make 553.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround, Frame, Popup, RedDot, RowList } from '#widgets/look/index';

/** The board has its own measures; here it is shown so large. */
const BOARD = 553;
/**
 * The grid is scaled by 440 / 553, so a gem of 79 appears about 63 wide. That is 440 / 7, the
 * width of the tinted cells behind it, and keeps both in line.
 */
const SHOWN = 440;

/**
 * The inner group clips whatever the grid draws beyond the board. The red dot stands outside that
 * group and after it, so it lies on top and may stick out at the corner.
 */
const frame = (
  <Frame
    family="festival"
    titleKey="garden_title"
    scene={{ view: 'dawn-willow-peach', height: 176 }}
    height={784}
  >
    <Group horizontalCenter={0} top={0} width={SHOWN} height={SHOWN}>
      <Rectangle
        left={-6}
        right={-6}
        top={-6}
        bottom={-6}
        radius={16}
        color={0x3f6b46}
        colorTo={0x27452f}
        lineColor={0xd9b072}
        lineWidth={3}
      />
      {Array.from({ length: 49 }, (_, cell) =>
        (cell + Math.floor(cell / 7)) % 2
          ? []
          : [
              <Rectangle
                x={((cell % 7) * SHOWN) / 7}
                y={(Math.floor(cell / 7) * SHOWN) / 7}
                width={SHOWN / 7}
                height={SHOWN / 7}
                radius={8}
                color={0x86b36a}
                fillAlpha={0.2}
              />,
            ],
      ).flat()}
      <Group fill clip>
        <Part
          is="EliminateGridView"
          id="grid"
          width={BOARD}
          height={BOARD}
          scaleX={SHOWN / BOARD}
          scaleY={SHOWN / BOARD}
        />
      </Group>
      <RedDot id="redPointImg" right={-2} top={-2} />
    </Group>
    <Group left={0} right={0} bottom={48} height={40}>
      <Label id="movesLab" style="gold" size={20} left={4} verticalCenter={0} />
      <Button id="buyBtn" kind="small" label="+" right={46} width={40} verticalCenter={0} />
      <Button id="rulesBtn" kind="small" label="?" right={0} width={40} verticalCenter={0} />
    </Group>
    <Group horizontalCenter={0} bottom={0} layout={columns({ gap: 8, align: 'middle' })}>
      <Button id="stageBtn" kind="primary" labelKey="elim17" width={190} height={44} />
      <Button id="rankBtn" kind="small" labelKey="elim7" width={118} />
      <Button id="dropBtn" kind="small" labelKey="garden_drops" width={118} />
    </Group>
  </Frame>
);

/**
 * A frame around a chosen gem. With 2 + 75 + 2 = 79 it sits in the middle of a gem's skin. It
 * starts hidden, and takes no touches so that the gem beneath still gets them.
 */
const mark = (id: string) => (
  <Rectangle
    id={id}
    width={75}
    height={75}
    x={2}
    y={2}
    radius={14}
    lineColor={0xfff6d8}
    lineWidth={5}
    visible={false}
    touchEnabled={false}
  />
);

/**
 * The combo label starts at alpha 0 in the middle of the board. Its anchor is half its width, so
 * it spans the board exactly, and it lets touches through to the gems it covers.
 */
const grid = (
  <Skin width={BOARD} height={BOARD}>
    {mark('selImg_1')}
    {mark('selImg_2')}
    <Label
      id="comboLab"
      style="title"
      size={54}
      width={BOARD}
      textAlign="center"
      x={BOARD / 2}
      y={BOARD / 2}
      anchorX={BOARD / 2}
      anchorY={34}
      alpha={0}
      touchEnabled={false}
    />
  </Skin>
);

/**
 * The anchor is the middle of the image, so scaling or turning it leaves the gem in its place.
 */
const gem = (
  <Skin width={79} height={79}>
    <Image id="gemImg" width={70} height={70} x={39} y={39} anchorX={35} anchorY={35} />
  </Skin>
);

const stages = (
  <Popup titleKey="elim17" width={472}>
    <Group width={444} height={520}>
      <RowList id="itemList" itemRenderer="ClaimRow" gap={8} virtual />
    </Group>
  </Popup>
);

const ranking = (
  <Popup titleKey="elim7" width={472}>
    <Label id="descLab" style="quiet" />
    <Part is="RankBoard" id="board" width={444} height={540} />
    <Button id="refreshBtn" kind="small" labelKey="shop4" width={140} />
  </Popup>
);

/**
 * The index counts from 0 and the previews from 1, so the three cards show 194_1 to 194_3, the
 * same lists from which the server draws the finds.
 */
const drops = (
  <Popup titleKey="garden_drops" width={430}>
    {(['elim12', 'elim13', 'elim14'] as const).map((key, index) => (
      <Group width={402} height={104}>
        <CardGround />
        <Label textKey={key} style="gold" left={14} top={6} />
        <Part is="PreviewList" previewKey={`194_${index + 1}`} left={14} top={32} width={374} height={66} />
      </Group>
    ))}
    <Label textKey="elim15" style="gold" />
    <Label textKey="garden_combo_help" style="quiet" width={390} textAlign="center" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  EliminateDropFrame: drops,
  EliminateFrame: frame,
  EliminateGridView: grid,
  EliminateItem: gem,
  EliminateRankFrame: ranking,
  EliminateStageFrame: stages,
};
