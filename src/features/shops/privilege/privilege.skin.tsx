/*
 * Lays out the ring of privilege cards, the single card, the gift popups and the offer of a fight,
 * all exported by name. The ring has only an empty group for its cards, which are added at run
 * time from the card's own skin. The gift popups share one set of parts and differ in family,
 * title and note.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { GiftParts } from '#widgets/gifts/index';
import { Actions, Card, Laurels, Popup } from '#widgets/look/index';

/**
 * Used by the card and for the height of the ring's group. That group is 444 wide, so a centred
 * card of 236 leaves 104 on either side for its neighbours.
 */
const CARD = { width: 236, height: 400 };

const ring = (
  <Skin>
    <Group horizontalCenter={0} layout={columns({ gap: 8 })}>
      <ToggleButton id="btn_0" kind="choice" />
      <ToggleButton id="btn_1" kind="choice" />
      <ToggleButton id="btn_2" kind="choice" />
    </Group>
    <Group id="cardGroup" width={444} height={CARD.height} top={58} />
    <Button id="leftBtn" kind="round" label="‹" left={-6} top={230} />
    <Button id="rightBtn" kind="round" label="›" right={-6} top={230} />
  </Skin>
);

/**
 * The words and the box of rewards are both 212 wide, the card less 12 on each side. The button
 * and the laurels share the foot of the card, so they are meant to be shown one at a time.
 */
const card = (
  <Skin {...CARD}>
    <Part is="CardFace" id="face" fill />
    <Group id="wordsGroup" fill>
      <Label
        id="perksLab"
        style="text"
        size={16}
        width={212}
        textAlign="center"
        horizontalCenter={0}
        top={198}
        lineSpacing={0}
        maxLines={3}
        shrinks
      />
      <Card left={12} right={12} top={258} height={72} padding={[0, 8]} layout={rows({ align: 'center' })}>
        <List id="rewardList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 6 })} />
      </Card>
      <Button id="buyBtn" kind="gold" horizontalCenter={0} bottom={12} width={200} height={50} />
      <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={24} />
    </Group>
  </Skin>
);

const secure = (
  <Popup family="clan" titleKey="gift_secure_title">
    <GiftParts descKey="gift_secure_note" width={380} />
  </Popup>
);

const enterGame = (
  <Popup family="festival" titleKey="gift_enter_title">
    <GiftParts descKey="gift_enter_note" width={380} />
  </Popup>
);

const singleDay = (
  <Popup family="festival" titleKey="gift_single_title">
    <GiftParts descKey="gift_single_note" width={380} more />
  </Popup>
);

/**
 * The text and both buttons are empty here and get their words when the popup opens.
 */
const fightOffer = (
  <Popup family="battle">
    <Label id="desc" style="text" width={360} textAlign="center" />
    <Actions>
      <Button id="cancelBtn" />
      <Button id="goBtn" kind="primary" />
    </Actions>
  </Popup>
);

export const skins: Record<string, SkinData> = {
  SupremesView: ring,
  SupremeView: card,
  PrivilegePopUi: fightOffer,
  SecureFrame: secure,
  EnterGameGiftFrame: enterGame,
  SingleDayFrame: singleDay,
};
