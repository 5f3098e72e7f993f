/*
 * Lays out the climb's page: the road on top, the level's name and progress below, then the
 * prizes, and the tries and buttons at the bottom. Challenge, duel, next chapter and the laurels
 * lie on the same spot, and SeasonCopyView decides what is seen there.
 */
import {
  Button,
  Group,
  Image,
  Label,
  Part,
  ProgressBar,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color, Laurels, ROAD_HEIGHT, roadPicture, Stops } from '#widgets/look/index';
import { STOPS } from './lands.ts';

/**
 * The frame around the road is 4 wider and starts 2 further left, so it stands out by 2 on both
 * sides.
 */
const WIDTH = 472;
/**
 * Height of the visible part of the road; the texts below start at LAND + 10, so they move with
 * it.
 */
const LAND = 456;

/**
 * The picture here is the first chapter's, until showRoad sets another. The frame takes no
 * touches, which leaves the stops beneath it tappable, and vipLab fills the whole area over the
 * tries.
 */
const view = (
  <Skin>
    <Scroller id="scrollerView" left={-14} width={WIDTH} top={0} height={LAND} horizontal="off">
      <Group width={WIDTH} height={LAND} clip>
        <Group width={WIDTH} height={ROAD_HEIGHT} bottom={0}>
          <Image
            id="imgBg"
            source={roadPicture('battle', 'mist-pine-climb', STOPS)}
            width={WIDTH}
            height={ROAD_HEIGHT}
          />
          <Stops id="floorList" stops={[...STOPS]} />
        </Group>
      </Group>
    </Scroller>
    <Rectangle
      left={-16}
      width={WIDTH + 4}
      top={0}
      height={LAND}
      lineColor={color.edge}
      lineWidth={2}
      touchEnabled={false}
    />
    <Button id="seasonChangeBtn" kind="pill" labelKey="season_change" right={0} top={8} />
    <Group left={0} right={0} top={LAND + 10} height={54}>
      <Label id="nameTxt" style="gold" size={21} left={0} top={0} />
      <Group id="bigGroup" left={0} right={0} top={0} height={54}>
        <ProgressBar id="progressBar" kind="family" left={0} width={250} top={36} />
        <Label id="progressTxt" style="quiet" left={260} top={30} />
        <Part is="BaseItemView" id="bigRewardView" width={54} height={54} right={0} top={0} />
      </Group>
    </Group>
    <Part is="PreviewList" id="itemGroup" left={0} width={444} bottom={76} />
    <Group left={0} width={150} bottom={0} height={62}>
      <Label id="challengeTimeTxt" style="quiet" width={150} left={0} verticalCenter={0} />
      <Button id="vipLab" kind="bare" fill />
    </Group>
    <Group left={156} right={0} bottom={0} height={62}>
      <Button id="challengeBtn" kind="main" labelKey="37" left={0} right={0} />
      <Button id="grindBtn" kind="main" labelKey="demonsuptower25" left={0} right={0} />
      <Button id="nextBtn" kind="main" labelKey="season_copy_next" left={0} right={0} />
      <Laurels id="yiTongGuan" textKey="funnyCopy22" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * The key has to match the view's class name and the id of its tab.
 */
export const skins: Record<string, SkinData> = { SeasonCopyView: view };
