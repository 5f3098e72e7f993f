import { Button, columns, Group, Label, List, Part, rows, Scroller, Skin } from '#engine/skin/parts';
import { Actions, Card } from '#widgets/look/index';

const ACTIONS = 54;
const SLOTS = 114;

export default (
  <Skin>
    <Card left={0} right={0} top={0} height={SLOTS}>
      <Label id="placeLab" textKey="skill087" style="gold" />
      <Label id="slotTipLab" style="quiet" right={0} top={1} />
      <List
        id="slotList"
        itemRenderer="SealedBookGotItem"
        layout={columns({ gap: 8 })}
        horizontalCenter={0}
        bottom={0}
      />
    </Card>
    <Group left={0} right={0} top={SLOTS + 8} height={34}>
      <Part is="PowerView" id="fightView" left={0} />
      <Group layout={columns({ gap: 6, align: 'middle' })} right={4} verticalCenter={0}>
        <Part is="ImageIcon" id="fairyismIcon" width={24} height={24} />
        <Label id="fairyismLab" style="text" />
      </Group>
    </Group>
    <Scroller id="itemScroller" left={0} right={0} top={SLOTS + 50} bottom={ACTIONS}>
      <List id="itemList" itemRenderer="SealedBookAllItem" layout={rows({ gap: 8, virtual: true })} />
    </Scroller>
    <Group id="replaceGroup" left={0} right={0} top={SLOTS + 50} layout={rows({ gap: 16, align: 'center' })}>
      <Label id="replaceTipLab" textKey="skill_choose_slot" style="text" />
      <Button id="cancelBtn" labelKey="6" />
    </Group>
    <Actions>
      <Button id="autoBtn" labelKey="skill046" />
      <Button id="oneKeyBtn" labelKey="public051" kind="primary" />
    </Actions>
  </Skin>
);
