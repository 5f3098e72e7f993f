/*
 * Lays out the forge window and the ring of slots inside it. The frame places a `SlotGrid` part,
 * and that part's own layout is the second skin, found under the same name in `skins`.
 */
import { Button, Part, Skin, type SkinData } from '#engine/skin/parts';
import { Frame, Ring } from '#widgets/look/index';
import { RING_HEIGHT } from '../ForgeView.ts';

const frame = (
  <Frame
    family="forge"
    scene={{
      view: 'rock-anvil-forge',
      hours: ['noon', 'aurora', 'dawn', 'mist', 'dusk', 'frost', 'rain'],
      height: 148,
      relic: 'anvil',
    }}
    titleKey="bar_forge"
    height={800}
    tabs
  >
    <Part is="SlotGrid" id="slotGrid" left={0} right={0} top={0} />
    <Part is="StoreIconItem" id="masterItem" left={-6} top={-10} />
    <Button id="furnaceBtn" kind="entry" right={-6} top={-10} />
  </Frame>
);

/**
 * Skin and ring take the same `RING_HEIGHT`, which comes from `ForgeView`, so a change there moves
 * both together.
 */
const slotGrid = (
  <Skin height={RING_HEIGHT}>
    <Ring id="slotList" height={RING_HEIGHT} requireSelection>
      <Part is="SubjectView" id="ownView" tall={190} horizontalCenter={0} bottom={62} />
    </Ring>
  </Skin>
);

export const skins: Record<string, SkinData> = { StoreFrame: frame, SlotGrid: slotGrid };
