/*
 * Lays out the pages, rows and frame of the dark series as skins, collected at the end in one
 * record by the name of the class that wears them. The ids are the link to the code: a view such
 * as DarkSuitView declares fields of the same names, so an id can't be changed on one side alone.
 * Positions are mostly sums of a few shared heights, which keeps the rows in step when one of them
 * changes.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartData,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { GREAT_LAND, SceneButtons, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import { Card, CardGround, Frame, Laurels, MainAction } from '#widgets/look/index';

/**
 * The height kept for the lineup of cloths; what follows on that page is placed from here.
 */
const LINEUP = 88;
/**
 * Two rows of cells with a gap of 10 begin at 88 + 14 = 102 and end at 102 + 62 + 10 + 62 = 236.
 * The text below starts at 88 + 124 + 36 = 248, so 12 stay free. A third row would run into it.
 */
const CELL = 62;
/** Of the land in which the suits stand. */
const LAND = 300;

/** The sign's name stands below it, and how much there is of it on it. */
const DarkPower = (): PartData => (
  <Group width={58} height={62}>
    <Button id="darkPowerBtn" kind="entry" labelKey="dark_power_held" />
    <Label
      id="darkPowerLab"
      style="count"
      size={18}
      bold
      stroke={4}
      strokeColor={0x141c24}
      horizontalCenter={0}
      top={12}
      touchEnabled={false}
    />
  </Group>
);

/**
 * Five columns give the ten parts of a cloth two rows, and the place of descTxt1 counts on that.
 */
const cloths = (
  <Skin>
    <SceneButtons land={GREAT_LAND}>
      <Button id="suitBtn" kind="entry" labelKey="dark_suits" />
      <DarkPower />
      <Part is="WarOrderButton" id="advanceBtn" warOrder={13} />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <List
      id="equipGroup"
      itemRenderer="DarkClothEquipItem"
      layout={tiles({ columns: 5, gap: 10 })}
      horizontalCenter={0}
      top={LINEUP + 14}
    />
    <Label id="descTxt1" style="text" size={18} horizontalCenter={0} top={LINEUP + 2 * CELL + 36} />
    <MainAction is="RaiseButton" id="activateBtn">
      <Button id="turnedBtn" width={126} />
    </MainAction>
  </Skin>
);

/**
 * Worn by both the parts of a cloth and the shared skills, so a change here shows on two pages.
 */
const cell = (
  <Skin>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);

/**
 * The name gets 141 - 76 - 5 = 60 in width, which is why it may break into three lines.
 */
const part = (
  <Skin width={141} height={78}>
    <CardGround />
    <Part is="GrowthCell" id="cell" left={8} verticalCenter={0} />
    <Label id="nameLab" style="text" size={15} left={76} right={5} verticalCenter={0} maxLines={3} />
  </Skin>
);

/**
 * All rows are placed from the height of the small cards. The parts begin 12 below them and are 78
 * high, so they end at 90; the condition follows at 98 and the skills at 128.
 */
const suits = (
  <Skin>
    <SceneButtons land={LAND} lined>
      <Button id="skillBtn" kind="entry" labelKey="imm133" />
      <DarkPower />
    </SceneButtons>
    <List
      id="itemList"
      itemRenderer="GalleryCell"
      itemRendererSkinName={smallCard}
      requireSelection
      layout={columns({ gap: 8 })}
      horizontalCenter={0}
      top={0}
    />
    <List
      id="partList"
      itemRenderer="DarkSuitPart"
      layout={columns({ gap: 10 })}
      horizontalCenter={0}
      top={SMALL_CARD.height + 12}
    />
    <Label id="conditionLab" style="quiet" horizontalCenter={0} top={SMALL_CARD.height + 98} />
    <List
      id="skillList"
      itemRenderer="DarkSkillItem"
      layout={columns({ gap: 16 })}
      horizontalCenter={0}
      top={SMALL_CARD.height + 128}
    />
    <MainAction is="RaiseButton" id="upgradeBtn">
      <Button id="wearBtn" width={126} labelKey="fashion_wear" />
    </MainAction>
    <Laurels id="maxTip" right={60} bottom={20} />
  </Skin>
);

/**
 * The card reaches from 190 to 302, within the area that the seats fill from 40 downwards, so the
 * seats have to keep their own content above it.
 */
const battle = (
  <Skin>
    <Label id="battleLabel" style="gold" size={20} horizontalCenter={0} top={2} />
    <Part is="BattleSeats" id="battleGroup" left={0} right={0} top={40} bottom={0} />
    <Card left={0} right={0} top={190} height={112} padding={[16, 0]}>
      <Label
        style="text"
        size={18}
        textKey="dark_form_rules"
        left={0}
        right={0}
        verticalCenter={0}
        textAlign="center"
        lineSpacing={6}
      />
    </Card>
  </Skin>
);

/**
 * The height of the scene in DarkSuitFrame is the same LAND that the buttons of the suits page
 * get; the two have to change together.
 */
export const skins: Record<string, SkinData> = {
  DarkClothView: cloths,
  DarkClothEquipItem: cell,
  DarkSuitFrame: (
    <Frame
      family="battle"
      scene={{ view: 'dusk-stupa-rocks-dark', height: LAND }}
      titleKey="dark_suits"
      height={776}
      tabs
    />
  ),
  DarkSuitView: suits,
  DarkSuitPart: part,
  DarkSkillItem: cell,
  DarkBattleView: battle,
};
