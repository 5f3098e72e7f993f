/*
 * Lays out the frame of the merge days and its two tabs, gifts and ranking. The views reach the
 * parts by their ids, so an id changed here must change in the view as well.
 */
import { Button, Group, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Frame, Gallery } from '#widgets/look/index';

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'dawn-gate-pine-merge', hours: ['dawn', 'aurora'], relic: 'banners' }}
    titleKey="merge_title"
    height={740}
    tabs
  />
);

/**
 * The gallery ends 172 above the bottom, which leaves room for the chosen gift. The button and the
 * claimed label lie over the same corner and would overlap if both were shown.
 */
const gifts = (
  <Skin>
    <Gallery id="tierList" itemRenderer="MergeAreaFreeGiftItem" top={0} bottom={172} />
    <Group left={0} width={250} bottom={2} layout={rows({ gap: 6 })}>
      <Label id="worthLab" style="gold" maxWidth={250} maxLines={1} shrinks />
      <Part is="PreviewList" id="goodsList" maxWidth={444} />
      <Label id="rechargedLab" style="quiet" />
    </Group>
    <Label textKey="merge_back" style="quiet" width={190} textAlign="center" right={0} bottom={68} />
    <Button id="actBtn" kind="main" width={190} right={0} bottom={0} />
    <Label id="getImg" textKey="activity_claimed" style="heading" size={20} right={52} bottom={18} />
  </Skin>
);

/**
 * The id is the name of the field that MergeAreaRankView declares and calls show() on.
 */
const ranking = (
  <Skin>
    <Part is="RankBoard" id="board" fill />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  MergeAreaFrame: frame,
  MergeAreaFreeGiftView: gifts,
  MergeAreaRankView: ranking,
};
