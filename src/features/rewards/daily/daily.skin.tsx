/*
 * Lays out the daily pages: one layout shared by the gift views, one for a cell of their goods
 * list, and one for the code page. The skins table hands them out by view name. The ids are the
 * link to the code, so those of the cell and the code page must match the fields that their
 * classes declare.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, GoodsGround, InputField, Laurels, MainAction } from '#widgets/look/index';

/** A gift of the day, each of its goods in a niche; once it is taken the words say when the next one comes. */
const gift = (noteKey: 'daily_parcel_note' | 'daily_meal_note'): SkinData => (
  <Skin width={444} height={478}>
    <Label textKey={noteKey} style="text" width={400} textAlign="center" horizontalCenter={0} top={26} />
    <List
      id="goodsList"
      itemRenderer="PresentCell"
      top={90}
      horizontalCenter={0}
      layout={columns({ gap: 10 })}
    />
    <MainAction id="getBtn" />
    <Group id="getImg" horizontalCenter={0} bottom={12} layout={rows({ gap: 16, align: 'center' })}>
      <Laurels textKey="gift_taken" />
      <Label textKey="fuliguan1" style="quiet" />
    </Group>
  </Skin>
);

/**
 * The name is 129 wide in a cell of 141, which leaves 6 on either side, and it may take two lines.
 */
const present = (
  <Skin width={141} height={204}>
    <GoodsGround quality={5} radius={16} />
    <Part is="GoodsItemRenderer" id="item" x={24} top={28} scaleX={1.5} scaleY={1.5} />
    <Label
      id="nameLab"
      style="text"
      size={18}
      width={129}
      textAlign="center"
      horizontalCenter={0}
      bottom={14}
      maxLines={2}
    />
  </Skin>
);

/**
 * The first card ends at 4 + 130 = 134, so the second, at 150, leaves a gap of 16. Only the
 * bulletin's text lies in the scroller; its title stays in place.
 */
const code = (
  <Skin>
    <Card left={0} right={0} top={4} height={130} padding={[16, 14]}>
      <InputField
        id="redemption_codeTxt"
        promptKey="rewardhal62"
        maxChars={40}
        height={46}
        place={{ left: 0, right: 0 }}
      />
      <Button id="submitBtn" labelKey="rewardhall001" kind="primary" horizontalCenter={0} bottom={0} />
    </Card>
    <Card left={0} right={0} top={150} bottom={4} padding={[16, 14]}>
      <Label id="titleTxt" style="heading" maxLines={1} maxWidth={410} />
      <Scroller id="bulletinScroller" left={0} right={0} top={36} bottom={0} horizontal="off">
        <Label id="contentTxt" style="text" width={410} lineSpacing={5} />
      </Scroller>
    </Card>
  </Skin>
);

/**
 * Each call of gift builds a layout of its own; the views differ in the note alone.
 */
export const skins: Record<string, SkinData> = {
  SentTreasureView: gift('daily_parcel_note'),
  SentTreasureQevView: gift('daily_parcel_note'),
  FuLiGuanView: gift('daily_meal_note'),
  PresentCell: present,
  RewardHallActivationCodeView: code,
};
