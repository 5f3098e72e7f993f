/*
 * Lays out the showroom as plain skin data: the veiled map behind, the frame with its three tabs,
 * the rows and cells of its lists, and the question. The markup holds looks and fixed words; the
 * classes in `Showroom.ts` find a skin by its key in `skins` and fill the parts by their ids, so
 * an id changed here has to change there, too. Lists name their cells by class, as in
 * `itemRenderer="RewardRow"`, and these names must be registered as parts.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Actions,
  Card,
  Divider,
  Frame,
  GoodsGround,
  InputField,
  Popup,
  RedDot,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * `showIn` ties each of the three bodies to a state of the skin, and its words are those that
 * `#showTab` takes from `TABS`. In the first body the scroller ends 150 above the bottom, because
 * the card below it reaches up to 58 + 84 = 142. The rank list is `virtual` and gets 10,000 rows;
 * the reward list gets 20 and isn't. The class also expects `titleLab`, `tabGroup` and `closeBtn`,
 * which aren't among the children here and have to come from `Frame`.
 */
const showroom = (
  <Frame height={776} tabs>
    <Group fill showIn="rewards">
      <Card left={0} right={0} top={0} height={90}>
        <Label id="gradeLab" style="heading" top={0} />
        <Label id="endLab" style="quiet" right={0} top={4} />
        <ProgressBar id="proBar" kind="thin" left={0} right={0} top={36} />
        <Label id="pointsLab" style="quiet" right={0} top={52} />
      </Card>
      <Scroller left={0} right={0} top={100} bottom={150}>
        <List id="rewardList" itemRenderer="RewardRow" layout={rows({ gap: 8, align: 'justify' })} />
      </Scroller>
      <Card left={0} right={0} bottom={58} height={84}>
        <Label text="Next great reward" style="quiet" top={8} />
        <Label id="nextLab" style="heading" top={28} />
        <RowOfGoods id="nextList" itemRenderer="GoodsCell" right={0} verticalCenter={0} />
      </Card>
      <Actions>
        <Button id="unlockBtn" kind="gold" label="Unlock advanced" />
        <Button id="claimBtn" kind="primary" label="Claim all" />
      </Actions>
    </Group>
    <Group fill showIn="pieces">
      <Card left={0} right={0} top={0} height={190}>
        <Label text="Enter a gift code" style="heading" />
        <InputField
          id="codeInput"
          prompt="Letters and figures"
          maxChars={12}
          place={{ left: 0, right: 0, top: 42 }}
        />
        <CheckBox id="mailBox" label="Send the gift by mail" top={88} />
        <Button id="sendBtn" kind="small" label="Send" right={0} bottom={0} />
      </Card>
      <Card left={0} right={0} top={200} layout={rows({ gap: 12 })}>
        <Group layout={columns({ gap: 8, align: 'middle' })}>
          <Button kind="primary" label="Do it" />
          <Button kind="gold" label="Buy it" />
          <Button label="Leave it" />
        </Group>
        <Group layout={columns({ gap: 8, align: 'middle' })}>
          <Button kind="primary" label="Not yet" enabled={false} />
          <Button kind="smallPrimary" label="Claim" />
          <Button kind="small" label="Go" />
          <Button kind="round" label="?" />
        </Group>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Image id="jadeIcon" width={24} height={24} />
          <Label id="jadeLab" style="text" />
        </Group>
        <CheckBox label="Ticked" selected />
      </Card>
      <Card left={0} right={0} top={424} layout={rows({ gap: 12, align: 'justify' })}>
        <ProgressBar value={64} />
        <ProgressBar kind="thin" value={100} />
        <ProgressBar kind="life" value={38} />
        <ProgressBar kind="gold" value={2} />
      </Card>
    </Group>
    <Scroller fill showIn="rank">
      <List
        id="rankList"
        itemRenderer="PlaceRow"
        layout={rows({ gap: 4, align: 'justify', virtual: true })}
      />
    </Scroller>
  </Frame>
);

/**
 * The divider at 247 stands between the free goods, which start at 98, and the paid ones at 260.
 * Caption and number share one `horizontalCenter`, so they stay in line however many digits the
 * grade has.
 */
const rewardRow = (
  <Skin height={86}>
    <Card fill />
    <Label text="Grade" style="quiet" horizontalCenter={-167} top={16} />
    <Label id="gradeLab" style="number" horizontalCenter={-167} top={36} />
    <RowOfGoods id="freeList" itemRenderer="GoodsCell" left={98} verticalCenter={0} />
    <Divider vertical left={247} top={13} bottom={13} />
    <RowOfGoods id="paidList" itemRenderer="GoodsCell" left={260} verticalCenter={0} />
  </Skin>
);

/**
 * The power is tied to the right edge and keeps its place in a row of any width. From 16 to 80
 * there is room for the place, which has five digits in the last row.
 */
const placeRow = (
  <Skin height={44}>
    <Card fill selectable />
    <Label id="placeLab" style="gold" left={16} verticalCenter={0} />
    <Label id="nameLab" style="text" left={80} verticalCenter={0} />
    <Label id="powerLab" style="quiet" right={16} verticalCenter={0} />
  </Skin>
);

/**
 * An icon of 40 in a cell of 62 leaves 11 on each side. `GoodsCell` writes to `iconImg`,
 * `countLab` and `redPointImg` for each record, so none of the three may be left out.
 */
const goodsCell = (
  <Skin width={62} height={62}>
    <GoodsGround />
    <Image id="iconImg" width={40} height={40} horizontalCenter={0} verticalCenter={0} />
    <Label id="countLab" style="count" right={5} bottom={2} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * `Question` finds its buttons by the ending `Btn` and closes on a tap on any of them, so a
 * further button with such an id would close it as well. The title it sets has to come from
 * `Popup`, as no `titleLab` stands here.
 */
const question = (
  <Popup>
    <Label
      id="textLab"
      style="text"
      percentWidth={100}
      textAlign="center"
      text="It goes to the mail of your role, where it waits for thirty days. A code counts only once."
    />
    <Actions>
      <Button id="noBtn" label="Not now" />
      <Button id="yesBtn" kind="primary" label="Send" />
    </Actions>
  </Popup>
);

/** A corner of a map under the veil that lies behind an open frame. */
const backdrop = (
  <Skin>
    <Group horizontalCenter={0} layout={tiles({ columns: 2 })}>
      {['0_1', '0_2', '1_1', '1_2'].map((tile) => (
        <Image source={`/resource/map/1/${tile}.jpg`} width={512} height={512} />
      ))}
    </Group>
    <Rectangle fill color={0x0a0f14} fillAlpha={0.6} />
  </Skin>
);

/**
 * The keys are what the classes give to `theme.pathOf`. The showroom's page spreads these skins
 * after the game's controls, so a key that both have is taken from here.
 */
export const skins: Record<string, SkinData> = {
  Backdrop: backdrop,
  Showroom: showroom,
  RewardRow: rewardRow,
  PlaceRow: placeRow,
  GoodsCell: goodsCell,
  Question: question,
};
