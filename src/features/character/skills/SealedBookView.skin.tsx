/*
 * Lays out the page of the active skills, with the slots on top, the scrolling list in the middle
 * and the button that raises them all at the foot. The list and replaceGroup start at the same
 * height because SealedBookView shows only one of them at a time.
 */
import { Button, columns, Group, Label, List, Part, rows, Scroller, Skin } from '#engine/skin/parts';
import { MainAction } from '#widgets/look/index';

/**
 * Height kept free at the foot, so that the list ends above oneKeyBtn.
 */
const ACTIONS = 70;
/** The slots, and under them their power and the button that fills them. */
const SLOTS = 142;

/**
 * SealedBookGotItem is given by name and has to be registered before the slots are drawn.
 */
export default (
  <Skin>
    <Label id="placeLab" textKey="skill087" style="gold" />
    <Label id="slotTipLab" style="quiet" right={0} top={1} />
    <List
      id="slotList"
      itemRenderer="SealedBookGotItem"
      layout={columns({ gap: 12 })}
      horizontalCenter={0}
      top={28}
    />
    <Part is="PowerView" id="fightView" left={0} top={100} />
    <Button id="autoBtn" labelKey="skill046" kind="small" right={0} top={98} />
    <Scroller id="itemScroller" left={0} right={0} top={SLOTS} bottom={ACTIONS}>
      <List
        id="itemList"
        itemRenderer="SealedBookAllItem"
        layout={rows({ gap: 8, align: 'justify', virtual: true })}
      />
    </Scroller>
    <Group id="replaceGroup" left={0} right={0} top={SLOTS} layout={rows({ gap: 16, align: 'center' })}>
      <Label id="replaceTipLab" textKey="skill_choose_slot" style="text" />
      <Button id="cancelBtn" labelKey="6" />
    </Group>
    <MainAction id="oneKeyBtn" labelKey="public051">
      <Part is="ImageIcon" id="fairyismIcon" width={36} height={36} />
      <Label id="fairyismLab" style="number" size={22} />
    </MainAction>
  </Skin>
);
