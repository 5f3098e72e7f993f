/*
 * Lays out the discount view and the popup that proposes the bundle. Several parts share one
 * place, such as the button, the bought label and the hint in the card, and the view shows or
 * hides them by the state of the bag. The ids must match the fields of the two classes.
 */
import { Button, columns, Group, Label, Part, rows, type SkinData, ToggleButton } from '#engine/skin/parts';
import { Card, Popup, Showcase } from '#widgets/look/index';

/**
 * Showcase, card and bottom group share this width; the goods get 28 less, for the card's padding
 * of 14 on both sides.
 */
const WIDTH = 424;

/**
 * The tabs become tog_1 to tog_3, and take 3 times 134 plus two gaps of 10, which is 422 of the
 * 424.
 */
const sale = (
  <Popup family="shop" width={456}>
    <Showcase family="shop" view="dusk-gate-pine-discount" width={WIDTH} height={250}>
      <Part is="TimeLabel" id="timeLab" style="count" size={16} left={14} top={10} />
      <Part is="PowerView" id="fightView" left={14} bottom={12} />
      <Button id="leftBtn" kind="round" label="‹" left={-10} verticalCenter={0} />
      <Button id="rightBtn" kind="round" label="›" right={-10} verticalCenter={0} />
    </Showcase>
    <Group layout={columns({ gap: 10 })}>
      {[1, 2, 3].map((place) => (
        <ToggleButton id={`tog_${place}`} kind="shopTab" width={134} />
      ))}
    </Group>
    <Card width={WIDTH} height={164} padding={[12, 14]} layout={rows({ gap: 12, align: 'center' })}>
      <Part is="PreviewList" id="goodsList" maxWidth={WIDTH - 28} />
      <Label id="descLab" textKey="521" style="quiet" />
      <Label id="boughtImg" textKey="discount_bought" style="gold" />
      <Label id="limitLab" style="quiet" />
      <Button id="buyBtn" kind="gold" width={200} height={44} />
    </Card>
    <Group width={WIDTH} height={58}>
      <Button id="allBtn" kind="gold" width={320} height={56} horizontalCenter={0} />
      <Part is="Laurels" id="allBoughtImg" style="heading" size={20} textKey="discount_all_bought" />
    </Group>
  </Popup>
);

/**
 * The bundle's price stands large, and its button is the wider, golden one.
 */
const tip = (
  <Popup family="shop" titleKey="discount_tip" width={410}>
    <Label textKey="recharge26" style="text" width={370} textAlign="center" />
    <Label id="allLab" style="number" size={44} />
    <Group layout={columns({ gap: 12 })}>
      <Button id="oneBtn" kind="plain" width={160} height={48} />
      <Button id="allBtn" kind="gold" width={200} height={48} />
    </Group>
  </Popup>
);

export const skins: Record<string, SkinData> = { DiscountGifView: sale, DiscountGifTipsPopUI: tip };
