/*
 * Lays out the gift screen: three tabs, a card for the goods, the recharge line, and at the bottom
 * the button to take a gift and the note that it is taken. The tests find the parts by these ids.
 */
import { columns, Group, Label, Part, type PartProps, type SkinData, ToggleButton } from '#engine/skin/parts';
import { Card, Frame, MainAction } from '#widgets/look/index';

/**
 * The button's own properties are spread last, so a tab can override the kind and the width.
 */
const Tier = (button: PartProps<'ToggleButton'>) => <ToggleButton kind="choice" width={143} {...button} />;

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'dawn-arch-peony-lantern-vows', height: 206, relic: 'heart', nameKey: 'marry_title' }}
    titleKey="couple_gift"
    height={534}
  >
    <Group layout={columns({ gap: 7 })}>
      <Tier id="oneTabBtn" />
      <Tier id="twoTabBtn" />
      <Tier id="threeTabBtn" />
    </Group>
    <Card left={0} right={0} top={58} height={140} padding={[14, 12]}>
      <Label textKey="marry_brings" style="quiet" size={17} />
      <Part is="PreviewList" id="previewGroup" left={0} right={0} top={34} />
    </Card>
    <Label id="rechargeDec" style="text" size={17} horizontalCenter={0} bottom={70} />
    <MainAction id="depBtn" />
    <Label id="getImg" textKey="gift_taken" style="gold" size={22} horizontalCenter={0} bottom={24} />
  </Frame>
);

export const skins: Record<string, SkinData> = { CpActivityFrame: frame };
