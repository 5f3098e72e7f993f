/*
 * Describes the page and its two kinds of row as data, which skins hands out by class name. The
 * ids are the link to the code: FindBackView and TodayItem declare fields of the same names
 * without setting them, so an id and its field have to be renamed together.
 */
import { Button, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Laurels, MainAction, RowList, RowOfGoods } from '#widgets/look/index';

const WIDE = 444;

/**
 * The list and todayGroup take the same area. The group starts hidden, and initData shows it only
 * when the list has no rows.
 */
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
      <Label style="text" textKey="retrieval_later" width={430} textAlign="center" lineSpacing={4} />
      <List id="todayList" itemRenderer="TodayItem" layout={rows({ gap: 10 })} />
    </Group>
    <MainAction id="receiveBtn" labelKey="retrieval_take" />
  </Skin>
);

/** What was missed, and below it all that it would have brought. */
const item = (
  <Skin width={WIDE} height={150}>
    <Card fill padding={[12, 10]}>
      <Part is="ImageIcon" id="iconImg" width={52} height={52} left={0} top={0} />
      <Label id="nameLab" style="heading" size={20} left={64} top={2} />
      <Label id="countLab" style="quiet" left={64} top={29} />
      <RowOfGoods id="rewardList" left={0} bottom={0} gap={10} itemRenderer="GoodsItemRenderer" />
    </Card>
  </Skin>
);

/**
 * The texts start at 68, which is the icon's 52 and a gap of 16. TodayItem hides goBtn once the
 * entry is done.
 */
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
