/*
 * Lays out the two armour pages and the three raise popups, and maps class names to those layouts
 * in skins. Both pages share Parts, a list with four cells at each side, and put their own content
 * in MIDDLE, the space between the columns. The ids are the names under which the classes declare
 * their controls, so the two have to change together. Controls that take turns, such as costLine
 * and conditionLab, rely on the class to hide one of them.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { RAISE_WIDTH, RaiseLook } from '#widgets/growth/looks/index';
import { Card, Gallery, MainAction, PageAreaLook } from '#widgets/look/index';
import { platedCell } from '../core/platedCell.tsx';

const WIDTH = 444;
const CELL = 68;
/** Four parts stand at each side, with room for what belongs to all of them. */
const PITCH = 80;
/**
 * Three steps from the first to the fourth cell, one cell, and 8 to spare: 3 * 80 + 68 + 8 = 316.
 */
const HEIGHT = 3 * PITCH + CELL + 8;
/**
 * Cell centres as one flat run of x and y. Index 0 gives 34, 34; index 3 gives 34, 274; index 4
 * starts the right column at 410, 34.
 */
const places = Array.from({ length: 8 }, (_, index) => [
  index < 4 ? CELL / 2 : WIDTH - CELL / 2,
  CELL / 2 + PITCH * (index % 4),
]).flat();
/**
 * 68 + 8 = 76 is kept free on each side, which leaves 444 - 152 = 292 in a width of 444.
 */
const MIDDLE = { left: CELL + 8, right: CELL + 8, top: 0, height: HEIGHT } as const;

/**
 * With chosen, a selection is required, as SoulArmourPartView reads its part from it. Without it a
 * tap just opens a popup, and the cells take their own skin instead of the one listed for
 * SoulArmourItemView.
 */
const Parts = ({ chosen }: { chosen?: boolean }) => (
  <List
    id="itemGroup"
    left={0}
    right={0}
    top={0}
    height={HEIGHT}
    itemRenderer="SoulArmourItemView"
    {...(!chosen && { itemRendererSkinName: platedCell() })}
    requireSelection={chosen}
    layout={spots(places)}
  />
);

const advance = (
  <Skin>
    <Parts />
    <Group {...MIDDLE}>
      <Label id="bonusLab" style="gold" size={16} horizontalCenter={0} top={2} />
      <Gallery
        id="itemList"
        itemRenderer="SoulRingitemRenderer"
        columns={2}
        requireSelection={false}
        top={28}
      />
    </Group>
    <Card
      id="descGroup"
      left={0}
      right={84}
      bottom={0}
      height={126}
      layout={rows({ gap: 9, justify: 'middle' })}
    >
      <Label id="descLab" style="heading" size={19} />
      <ProgressBar id="descBar" percentWidth={100} height={18} />
      <Label id="hintLab" style="quiet" size={15} percentWidth={100} maxLines={2} />
    </Card>
    <Button id="decomposeBtn" kind="entry" labelKey="armour_apart" right={0} bottom={28} />
  </Skin>
);

/**
 * ACTION + 8 = 70 is kept free below nowNext, which then reaches up to 70 + 62 = 132 from the
 * bottom.
 */
const GAINS = 62;
const ACTION = 62;

const evolve = (
  <Skin>
    <Parts chosen />
    <Card {...MIDDLE} layout={rows({ gap: 13, align: 'center', justify: 'middle' })}>
      <Part is="GrowthCell" id="suitCell" />
      <Label id="suitNameLab" style="heading" size={20} maxLines={1} shrinks maxWidth={260} />
      <Label id="descLab" style="text" size={15} textAlign="center" width={264} />
      <Label id="brilTxt" style="quiet" textAlign="center" width={264} lineSpacing={4} />
      <Button id="masterBtn" kind="small" labelKey="ssuit3" />
    </Card>
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION + 8} height={GAINS} />
    <MainAction is="RaiseButton" id="evolutionBtn" labelKey="soularmour01">
      <Part is="CostLine" id="costLine" />
      <Label id="conditionLab" style="text" size={15} width={124} maxLines={3} />
    </MainAction>
  </Skin>
);

/**
 * Holds the controls for both ways of showing a ring: updateView shows basicGroup for another
 * player's, and showBtn and suitStatusLab for one's own.
 */
const ringPopup = RaiseLook({
  titleKey: 'armour_ring',
  family: 'realm',
  view: 'dusk-moon-crystal-rings',
  above: <Button id="showBtn" kind="small" labelKey="knight31" left={10} top={10} />,
  children: [
    <Card id="basicGroup" width={RAISE_WIDTH} layout={rows({ gap: 4 })}>
      <Label textKey="store043" style="gold" />
      <Label id="basicAttrLab" style="text" lineSpacing={4} />
    </Card>,
    <Card width={RAISE_WIDTH} layout={rows({ gap: 4 })}>
      <Group layout={columns({ gap: 14, align: 'bottom' })}>
        <Label id="suitTitleLab" style="gold" maxWidth={350} maxLines={1} />
        <Label id="suitLab" style="text" />
      </Group>
      <Label id="suitStatusLab" style="quiet" />
    </Card>,
    <Label id="activeItemLab" style="quiet" />,
    <Group id="gotoGroup" layout={rows({ gap: 4 })} />,
  ],
});

export const skins: Record<string, SkinData> = {
  SoulArmourView: PageAreaLook('public098', 'soularmour01'),
  SoulRingView: advance,
  SoulArmourPartView: evolve,
  SoulArmourItemView: platedCell(true),
  SoulArmourPartAdvancePopUi: RaiseLook({
    titleKey: 'souls_armour',
    family: 'realm',
    view: 'frost-moon-crystal-armour',
    holds: true,
    above: <Button id="seeBtn" kind="small" labelKey="soularmour16" left={10} top={10} />,
  }),
  SoulArmourSuitPopui: RaiseLook({
    titleKey: 'ssuit3',
    family: 'realm',
    view: 'frost-moon-pagoda-suit',
    height: 220,
  }),
  SoulArmourRingPopUi: ringPopup,
};
