import {
  Button,
  CheckBox,
  Group,
  Image,
  Label,
  List,
  ProgressBar,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Actions,
  Card,
  Divider,
  Frame,
  GoodsGround,
  InputField,
  RedDot,
  RowOfGoods,
} from '#widgets/look/index';

const showroom = (
  <Frame
    title="Achievements"
    height={776}
    tabs={{ rewardsBtn: 'Rewards', tasksBtn: 'Gift code', rankBtn: 'Ranking' }}
  >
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
    <Group fill showIn="code">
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
    </Group>
    <Scroller fill showIn="rank">
      <List id="rankList" itemRenderer="RankRow" layout={rows({ gap: 4, align: 'justify', virtual: true })} />
    </Scroller>
  </Frame>
);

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

const rankRow = (
  <Skin height={44}>
    <Card fill />
    <Label id="placeLab" style="gold" left={16} verticalCenter={0} />
    <Label id="nameLab" style="text" left={80} verticalCenter={0} />
    <Label id="powerLab" style="quiet" right={16} verticalCenter={0} />
  </Skin>
);

const goodsCell = (
  <Skin width={62} height={62}>
    <GoodsGround />
    <Image id="iconImg" width={40} height={40} horizontalCenter={0} verticalCenter={0} />
    <Label id="countLab" style="count" right={5} bottom={2} />
    <RedDot id="redPointImg" />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  Showroom: showroom,
  RewardRow: rewardRow,
  RankRow: rankRow,
  GoodsCell: goodsCell,
};
