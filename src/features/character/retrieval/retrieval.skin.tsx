import { Button, columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Laurels, MainAction, RowList, RowOfGoods } from '#widgets/look/index';

const WIDE = 444;

const page = (
  <Skin width={WIDE}>
    <RowList id="itemList" itemRenderer="FindBackItem" gap={8} bottom={72} />
    <Group
      id="todayGroup"
      left={0}
      right={0}
      top={10}
      visible={false}
      layout={rows({ gap: 26, align: 'center' })}
    >
      <Laurels textKey="retrieval_all" />
      <Label style="text" textKey="retrieval_later" />
      <List id="todayList" itemRenderer="TodayItem" layout={rows({ gap: 10 })} />
    </Group>
    <MainAction id="receiveBtn" labelKey="retrieval_take" />
  </Skin>
);

const item = (
  <Skin width={WIDE} height={96}>
    <Card fill padding={[12, 10]}>
      <Group left={0} width={150} verticalCenter={0} layout={columns({ gap: 10, align: 'middle' })}>
        <Part is="ImageIcon" id="iconImg" width={52} height={52} />
        <Group layout={rows({ gap: 4 })}>
          <Label id="nameLab" style="text" width={88} maxLines={2} />
          <Label id="countLab" style="quiet" />
        </Group>
      </Group>
      <RowOfGoods id="rewardList" right={0} verticalCenter={0} gap={10} itemRenderer="GoodsItemRenderer" />
    </Card>
  </Skin>
);

const todayItem = (
  <Skin width={WIDE} height={84}>
    <Card fill padding={[12, 10]}>
      <Part is="ImageIcon" id="iconImg" width={52} height={52} left={0} verticalCenter={0} />
      <Group left={68} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="nameLab" style="heading" size={20} />
        <Label id="noteLab" style="quiet" />
      </Group>
      <Button id="goBtn" kind="smallPrimary" labelKey="103" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  FindBackView: page,
  FindBackItem: item,
  TodayItem: todayItem,
};
