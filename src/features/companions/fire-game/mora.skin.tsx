/*
 * Lays out the game's frame and the small panel for its result. From top to bottom come the floor
 * tabs, the cards of the flames beside their fondness, the table with both hands, the three hands
 * to choose from, and a foot with the guesses left and the ways to go on. The ids are the contract
 * with the code: views, guide and tests find the parts by them, so renaming one here means
 * renaming it there.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, familyColor, ThingButton } from '#widgets/look/index';

/**
 * The upper rows are placed from the top by these sums, each resting on the one before, so a
 * taller card moves table and hands down with it.
 */
const FLAMES = 54;
const TABLE = FLAMES + SMALL_CARD.height + 12;
/**
 * The table card is 146 high, which leaves a gap of 10; change both numbers together.
 */
const HANDS = TABLE + 156;
const HAND = { width: 142, height: 96 } as const;

/**
 * The fondness group starts at two card widths plus 26: two cards with their gap of 8, then 18 of
 * space. A third card on a floor would run beneath it. The result panel lies over the middle of
 * the table, where the VS stands. At the foot, moraBtn takes the same right corner as the price
 * and button of the sure win, so the two are not meant to be seen at once.
 */
const frame = (
  <Frame
    family="companions"
    scene={{ view: 'rock-pavilion-lantern', height: LAND_HEIGHT }}
    titleKey="mora_title"
    height={776}
  >
    <SceneButtons>
      <Button id="helpBtn" kind="round" label="?" />
    </SceneButtons>
    <Group left={0} right={0} top={0} layout={columns({ gap: 7 })}>
      <ToggleButton id="firstFloorBtn" kind="companionsTab" labelKey="mora_floor_1" minWidth={143} />
      <ToggleButton id="secondFloorBtn" kind="companionsTab" labelKey="mora_floor_2" minWidth={143} />
      <ToggleButton id="thirdlyFloorBtn" kind="companionsTab" labelKey="mora_floor_3" minWidth={143} />
    </Group>
    <List
      id="itemList"
      itemRenderer="MoraGoodsItem"
      itemRendererSkinName={smallCard}
      requireSelection
      layout={columns({ gap: 8 })}
      left={0}
      top={FLAMES}
    />
    <Group left={2 * SMALL_CARD.width + 26} right={0} top={FLAMES + 6} layout={rows({ gap: 8 })}>
      <Label id="descTxt" style="quiet" width={250} maxLines={2} />
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Image id="heartImg" source="relic/heart.png" width={30} height={30} />
        <ProgressBar id="feelBar" kind="family" width={150} />
        <Label id="feelTxt" style="number" size={20} />
      </Group>
    </Group>
    <Card left={0} right={0} top={TABLE} height={146}>
      <Image id="ownImg" source="relic/hand-fist.png" width={104} height={104} left={22} top={0} />
      <Label id="nameTxt" style="text" left={0} width={148} bottom={-4} textAlign="center" />
      <Image
        id="flameImg"
        source="relic/hand-fist.png"
        tint={0xffab6e}
        width={104}
        height={104}
        right={22}
        top={0}
      />
      <Label
        id="preName"
        style="text"
        right={0}
        width={148}
        bottom={-4}
        textAlign="center"
        maxLines={1}
        shrinks
      />
      <Label
        id="versusLab"
        text="VS"
        style="title"
        size={30}
        textColor={familyColor.accent}
        horizontalCenter={0}
        top={34}
      />
    </Card>
    <Part is="MoraResultView" id="resultView" horizontalCenter={0} top={TABLE + 18} />
    <Group left={0} right={0} top={HANDS} layout={columns({ gap: 9 })}>
      <ThingButton {...HAND} id="fistBtn" relic="hand-fist" labelKey="mora_fist" />
      <ThingButton {...HAND} id="scissorBtn" relic="hand-scissors" labelKey="mora_scissors" />
      <ThingButton {...HAND} id="clothBtn" relic="hand-cloth" labelKey="mora_cloth" />
    </Group>
    <Group horizontalCenter={0} top={HANDS + HAND.height + 8}>
      <Part is="CostLine" id="expendTxt1" />
    </Group>
    <Group left={0} right={0} bottom={0} height={62}>
      <Group left={2} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Label id="catchTxt" style="text" size={17} />
          <Button id="addBtn" kind="round" label="+" />
        </Group>
        <Part is="TimeLabel" id="recoverTxt" style="quiet" size={14} />
      </Group>
      <Group right={0} bottom={4} layout={columns({ gap: 8, align: 'middle' })}>
        <Part is="CostLine" id="expendTxt2" />
        <Button id="certainlyWinBtn" kind="gold" labelKey="mora_sure" />
      </Group>
      <Button id="moraBtn" kind="main" labelKey="mora5" right={0} bottom={0} width={220} />
    </Group>
  </Frame>
);

/**
 * Two lines at most, centred upright, so short and long results sit alike. The id must stay
 * resultLab, the field that MoraResultView writes.
 */
const result = (
  <Skin width={170} height={84}>
    <Label
      id="resultLab"
      style="title"
      size={27}
      width={170}
      textAlign="center"
      maxLines={2}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The keys are the names of the frame and of the registered part, by which each finds its skin.
 */
export const skins: Record<string, SkinData> = { MoraFrame: frame, MoraResultView: result };
