/*
 * Describes how the soaring frames, pages and popups look, as data under the name of the class
 * that uses it. Three layouts are shared: one by both race pages, one by the three reward popups,
 * and one for the shop page. The ids are the link to the code, since the view classes declare
 * fields of the same names and fill them. A change to a shared layout therefore reaches each class
 * that uses it.
 */
import { Button, columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Frame, Laurels, Popup, RowList } from '#widgets/look/index';

/**
 * Height of the reward card. With `HEAD`, the space above it, it sets where the rest begins: 58 +
 * 116 = 174, so the countdown stands at 184 and the board starts at 216. Changing either number
 * moves all that lies below.
 */
const STAGE = 116;
const HEAD = 58;

/** A race: its goods and times, the next reward of the player's own way, and who stands where. */
const race = (
  <Skin>
    <Part is="ImageIcon" id="soarDayItemImg" left={4} top={2} width={50} height={50} />
    <Label id="nextTitleTxt" style="gold" size={19} left={62} top={2} maxWidth={250} maxLines={1} shrinks />
    <Label id="updateTxt" style="text" size={16} left={62} top={28} maxWidth={250} maxLines={1} shrinks />
    <Group right={2} top={8} layout={columns({ gap: 6, align: 'middle' })}>
      <Button id="boxBtn" kind="pill" labelKey="harry43" />
      <Button id="descBtn" kind="round" label="?" />
    </Group>
    <Card left={0} right={0} top={HEAD} height={STAGE}>
      <Label textKey="soaring_reward" style="quiet" size={16} left={12} top={8} />
      <Label id="targetTxt" style="text" size={17} right={14} top={8} />
      <List
        id="rewardGroup"
        left={12}
        top={36}
        itemRenderer="GoodsItemRenderer"
        layout={columns({ gap: 8 })}
      />
      <Button id="receiveBtn" kind="primary" labelKey="Cp5" right={12} bottom={16} width={120} />
      <Label
        id="receivedImg"
        textKey="soaring_taken"
        style="gold"
        size={20}
        right={36}
        bottom={28}
        visible={false}
      />
    </Card>
    <Part is="TimeLabel" id="timeTxt" style="text" size={16} left={4} top={HEAD + STAGE + 10} />
    <Group right={0} top={HEAD + STAGE + 4} height={32} layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="timeTxt2" style="quiet" size={14} maxWidth={170} maxLines={1} shrinks />
      <Button id="refreshBtn" kind="small" labelKey="soaring_again" />
    </Group>
    <Part is="RankBoard" id="board" left={0} right={0} top={HEAD + STAGE + 42} bottom={0} />
  </Skin>
);

/**
 * The button and the laurels exclude each other: the laurels start hidden, and
 * `SoaringRewView.update` shows one or the other, depending on whether the stage is taken. The
 * item list is centred in its card, so it suits rewards of one or of several goods.
 */
const stage = (
  <Popup titleKey="harry43" width={380}>
    <Label id="descTxt" style="text" size={20} />
    <Card width={340} height={90}>
      <List
        id="itemList"
        horizontalCenter={0}
        verticalCenter={0}
        itemRenderer="GoodsItemRenderer"
        layout={columns({ gap: 10 })}
      />
    </Card>
    <Button id="getBtn" kind="primary" width={180} labelKey="Cp5" />
    <Laurels id="getedImg" textKey="soaring_taken" visible={false} />
  </Popup>
);

/**
 * Only a list of bags filling the page; each row is drawn by `BagRow`.
 */
const wares = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <RowList id="bagList" itemRenderer="BagRow" width={444} height={440} />
    </Group>
  </Skin>
);

/**
 * The keys have to match the class names. A new subclass of a race page or popup needs its own
 * line here, even when it reuses a layout, as `NewSoaringRewView` and `SoaringTwoRewView` do.
 */
export const skins: Record<string, SkinData> = {
  SoaringFrame: (
    <Frame
      family="festival"
      scene={{ view: 'heaven-pagoda-kites', hours: ['dawn', 'noon', 'dusk', 'mist', 'aurora'] }}
      titleKey="soaring_title"
      height={784}
      tabs
    />
  ),
  SoaringTwoFrame: (
    <Frame
      family="festival"
      scene={{ view: 'moon-gate-lotus-soaring', hours: ['frost', 'aurora', 'dusk'] }}
      titleKey="soaring_moon"
      height={784}
      tabs
    />
  ),
  SoaringRankView: race,
  SoaringTwoView: race,
  SoaringRewView: stage,
  NewSoaringRewView: stage,
  SoaringTwoRewView: stage,
  SoaringPackTwoView: wares,
};
