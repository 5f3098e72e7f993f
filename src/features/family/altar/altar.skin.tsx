/*
 * Lays out the altar tab, its gift row, the two popups and the reward row. The ids are the
 * contract with the classes: they match the fields that those declare and then fill, show or hide,
 * so renaming one means changing both sides. Row renderers are named by strings, which `parts.ts`
 * registers. Constants for the scene, the slab and the row width keep neighbouring pieces in line,
 * and the exported table ties each layout to the name of its class.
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
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  CardGround,
  color,
  familyColor,
  NextArrow,
  Popup,
  PricePlate,
  RowList,
  RowOfGoods,
  Showcase,
  shelfInks,
} from '#widgets/look/index';

/**
 * What stands below the scene is placed from this height: the week's line at 452 + 12 = 464 and
 * the step bar at 452 + 56 = 508. Changing it moves both, but not the treasury group, which hangs
 * from the bottom.
 */
const SCENE = 452;
/** Of the slab on which gifts lie. */
const SLAB = 206;

const view = (
  <Skin>
    <Showcase family="clan" view="aurora-lantern-pine-altar" height={SCENE}>
      <Image
        source="relic/incense.png"
        width={190}
        height={190}
        horizontalCenter={0}
        top={46}
        touchEnabled={false}
      />
      <Label id="gradeLab" style="heading" size={27} stroke={4} strokeColor={0x17121f} left={14} top={12} />
      <Button id="attrBtn" kind="small" labelKey="family_altar_gives" right={10} top={12} />
      <Group left={0} right={0} bottom={0} height={SLAB}>
        <Rectangle
          fill
          radius={10}
          round="bottom"
          color={0x3a2a48}
          colorTo={0x1c1526}
          lineColor={color.edge}
        />
        <Rectangle left={-2} right={-2} top={-6} height={14} radius={5} color={0x6d5588} colorTo={0x4a3962} />
        <List
          id="giftList"
          horizontalCenter={0}
          top={18}
          itemRenderer="GiftItem"
          layout={columns({ gap: 12 })}
        />
      </Group>
    </Showcase>
    <Group left={0} right={0} top={SCENE + 12} height={36}>
      <Label id="weekLab" style="text" bold left={4} verticalCenter={0} maxLines={1} shrinks maxWidth={290} />
      <Button id="awardBtn" kind="small" labelKey="family_week_all" right={0} verticalCenter={0} />
    </Group>
    <Part is="StepBar" id="stepBar" top={SCENE + 56} width={444} />
    <Group left={0} right={0} bottom={0} height={62}>
      <ProgressBar id="fundsBar" left={0} right={0} top={0} />
      <Button
        id="upBtn"
        kind="smallPrimary"
        labelKey="family_altar_raise"
        horizontalCenter={0}
        top={24}
        minWidth={220}
      />
    </Group>
  </Skin>
);

/**
 * The height must suit the slab: the list starts 18 below its top, so a row of 176 ends at 194 of
 * 206. Inside the row, the button's top edge lies at 176 - 4 - 40 = 132, which leaves 32 for the
 * price plate that starts at 100.
 */
const gift = (
  <Skin width={134} height={176}>
    <Rectangle
      fill
      radius={9}
      color={familyColor.accentShade}
      colorTo={0x1b1426}
      lineColor={color.cardLine}
    />
    <Part is="ImageIcon" id="iconImg" width={48} height={48} horizontalCenter={0} top={8} />
    <Label id="worthLab" style="gold" size={18} horizontalCenter={0} top={56} />
    <Label id="leftLab" style="quiet" size={15} horizontalCenter={0} top={78} />
    <PricePlate top={100} minWidth={70}>
      <Part is="ImageIcon" id="moneyImg" width={20} height={20} />
      <Label id="priceLab" style="button" size={18} textColor={shelfInks.price} />
    </PricePlate>
    <Button
      id="giveBtn"
      kind="smallPrimary"
      labelKey="family_offer_3"
      left={8}
      right={8}
      bottom={4}
      height={40}
    />
  </Skin>
);

/**
 * Shared by the list and its rows, so that a card fills the list's width; the popup adds 28 and
 * comes to 448.
 */
const WIDTH = 420;

/**
 * Four rows of 102 with three gaps of 8 take 432, so they fit into the list's 440; further ones
 * need scrolling.
 */
const awards = (
  <Popup titleKey="martialart29" width={WIDTH + 28}>
    <Label textKey="familylar14" style="quiet" />
    <RowList id="awardList" itemRenderer="WeekAwardItem" gap={8} width={WIDTH} height={440} />
  </Popup>
);

/**
 * The button and the taken note occupy the same side of the card, which works because the row
 * shows at most one of them. `getImg` is a label here; the row treats it as a plain display object
 * and merely shows or hides it.
 */
const award = (
  <Skin width={WIDTH} height={102}>
    <CardGround />
    <Label id="descLab" style="text" size={17} left={12} top={8} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" left={12} top={32} />
    <Button id="getBtn" kind="smallPrimary" labelKey="funny4" right={12} verticalCenter={10} minWidth={100} />
    <Label id="getImg" textKey="family_taken" style="quiet" right={24} verticalCenter={10} />
  </Skin>
);

/**
 * The id is passed in because both columns share this layout while the popup's class fills each
 * label by its own name.
 */
const Column = ({ title, id }: { title: 'familylar15' | 'familylar16'; id: string }) => (
  <Card width={182} height={170} padding={[14, 12]}>
    <Label textKey={title} style="quiet" />
    <Label id={id} style="text" top={30} lineSpacing={6} />
  </Card>
);

/**
 * Two columns of 182 leave 392 - 364 = 28 between them, enough for the arrow of 18.
 */
const strength = (
  <Popup titleKey="familylar5">
    <Group width={392} height={170}>
      <Group left={0}>
        <Column title="familylar15" id="currLab" />
      </Group>
      <NextArrow size={18} horizontalCenter={0} verticalCenter={0} />
      <Group right={0}>
        <Column title="familylar16" id="nextLab" />
      </Group>
    </Group>
    <Label id="feltLab" style="quiet" width={380} textAlign="center" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  FamilyLarView: view,
  GiftItem: gift,
  FamilyLarAwardFrame: awards,
  WeekAwardItem: award,
  FamilyLarSkillAttriView: strength,
};
