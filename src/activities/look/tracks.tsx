import { Button, Group, Image, Label, Part, type PartData } from '#engine/skin/parts';
import { MainAction, PaidBar } from '#widgets/look/index';

const TRACK_HEIGHT = 222;

/**
 * A track with a free and a paid line, as `bagTrack` fills it; below it what opens the paid one, and the buttons that claim
 * all there is, or lead to where there will be more.
 */
export const PaidTrack = ({ top, claimId = 'oneKeyBtn' }: { top: number; claimId?: string }): PartData => (
  <>
    <Part is="RewardTrack" id="track" left={0} right={0} top={top} />
    <Group id="unlockGroup" left={0} right={0} top={top + TRACK_HEIGHT}>
      <PaidBar>
        <Image source="relic/crown.png" width={32} height={32} />
        <Label style="gold" textKey="achievement2" />
        <Group />
        <Button id="unlockBtn" kind="gold" height={42} labelKey="achievement3" />
      </PaidBar>
    </Group>
    <MainAction id={claimId} labelKey="elim5" />
    <MainAction id="goBtn" labelKey="103" />
  </>
);
