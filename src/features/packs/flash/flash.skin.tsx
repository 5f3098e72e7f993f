/*
 * Describes how the frames, pages, the row and the popup of these sales look, and exports them by
 * name. An id here is the name of the field through which a class reaches the part, such as buyBtn
 * in GodCardBuyView, so both must be renamed together. Texts given as textKey or titleKey stand in
 * the skin, the others are set by the classes.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  ProgressBar,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Frame, familyColor, Laurels, NameStrip, OnShow, Popup, RowOfGoods } from '#widgets/look/index';

const sale = (
  <Frame
    family="shop"
    scene={{ view: 'rain-pine-lantern-flash', hours: ['rain', 'aurora'], relic: 'firework' }}
    height={750}
    tabs
  />
);

/**
 * The description stands outside the scroller and stays in place while the packs move below it.
 * FlashSaleItem is the name under which parts.ts registers the row.
 */
const packs = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={444} textAlign="center" />
      <Scroller width={444} percentHeight={100} horizontal="off">
        <List id="bagList" itemRenderer="FlashSaleItem" layout={rows({ virtual: true })} />
      </Scroller>
    </Group>
  </Skin>
);

/**
 * The ground ends 8 above the lower edge, so it is 120 high and rows without a gap still look
 * apart. The button and the claimed label share the right side, so only one of them should be
 * visible at a time.
 */
const pack = (
  <Skin width={444} height={128}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={8} />
    <Label id="titleLab" style="text" left={14} top={9} width={280} maxLines={1} />
    <ProgressBar id="proBar" kind="thin" left={14} top={34} width={270} />
    <Label id="proLab" visible={false} />
    <Label id="rewardLab" visible={false} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={14} y={50} />
    <Button id="actionBtn" kind="small" x={304} y={42} width={124} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" x={330} y={50} />
  </Skin>
);

const godFrame = (
  <Frame family="shop" scene={{ view: 'aurora-gate-god', relic: 'strongbox' }} height={650} tabs />
);

/**
 * Three of these with gaps of 10 take 3 * 141 + 2 * 10 = 443, so a wider card needs a look at the
 * row in god.
 */
const Card = ({ relic, textKey }: { relic: string; textKey: PartProps<'Label'>['textKey'] }) => (
  <Group width={141} height={162}>
    <OnShow />
    <Image source={`relic/${relic}.png`} width={112} height={112} horizontalCenter={0} top={12} />
    <NameStrip textKey={textKey} size={17} />
  </Group>
);

/**
 * The tip lies over the place of the button, which reaches from 2 to 58 above the lower edge.
 * GodCardBuyView therefore shows the button and the former price before the purchase and the tip
 * after it. The former price at 70 leaves 12 free above the button.
 */
const god = (
  <Skin>
    <Group left={0} right={0} top={6} layout={rows({ gap: 22, align: 'center' })}>
      <Label textKey="god_cards" style="gold" width={400} textAlign="center" />
      <Group height={162} layout={columns({ gap: 10 })}>
        <Card relic="hourglass" textKey="time_week" />
        <Card relic="calendar" textKey="time_month" />
        <Card relic="sundial" textKey="time_lasting" />
      </Group>
      <Part is="PreviewList" id="goodsList" maxWidth={420} />
    </Group>
    <Label id="lastMoney" style="quiet" horizontalCenter={0} bottom={70} />
    <Button id="buyBtn" kind="gold" width={300} height={56} horizontalCenter={0} bottom={2} />
    <Laurels id="boughtTip" textKey="god_bought" horizontalCenter={0} bottom={16} />
  </Skin>
);

/** The card alone, or all that there is. */
const choice = (
  <Popup family="shop" titleKey="god_choice" width={420}>
    <Group width={388} height={170}>
      {(['card', 'pack'] as const).map((kind, index) => (
        <Group x={index * 200} width={188} height={170}>
          <Image
            source={`relic/${index ? 'strongbox' : 'ticket'}.png`}
            width={84}
            height={84}
            horizontalCenter={0}
          />
          <Label
            id={`${kind}Lab`}
            style="text"
            textColor={index ? familyColor.accent : undefined}
            horizontalCenter={0}
            top={90}
            maxWidth={184}
            maxLines={1}
            shrinks
          />
          <Button id={`${kind}Btn`} kind="gold" left={0} right={0} bottom={0} height={46} />
        </Group>
      ))}
    </Group>
  </Popup>
);

/**
 * The keys match the names of the classes that wear the skins. In the popup the ids come from the
 * loop: card and pack give cardLab, cardBtn, packLab and packBtn, which GodCardBuyPopUi declares.
 */
export const skins: Record<string, SkinData> = {
  FlashSaleFrame: sale,
  FlashSaleView: packs,
  FlashSaleItem: pack,
  GodCardBuyFrame: godFrame,
  GodCardBuyView: god,
  GodCardBuyPopUi: choice,
};
