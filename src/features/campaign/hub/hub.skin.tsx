/*
 * Describes the look of the trials, the bosses and the popup of limited drops as plain data,
 * gathered at the end in one record with an entry for each screen.
 */
import { Label, List, rows, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { Card, Frame, Popup, RowOfGoods } from '#widgets/look/index';

/** Every trial has its own subject and name in the scene; the tabs stand below them. */
const copies = (
  <Frame
    family="realm"
    scene={{ view: 'pagoda-pine-trials', relic: 'pagoda', height: 232 }}
    titleKey="right_copies"
    height={778}
    tabs="row"
  />
);

const bosses = (
  <Frame
    family="battle"
    scene={{ view: 'gate-rock-bosses', hours: ['dusk', 'mist', 'noon', 'dawn'] }}
    titleKey="right_bosses"
    height={752}
    tabs
  />
);

/**
 * The id goodsList is also the name by which code reads the list from CampaignDisFrame, so both
 * have to change together.
 */
const drops = (
  <Popup titleKey="pboss40" family="battle">
    <Label style="text" textKey="funny41" width={380} textAlign="center" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 4, gap: 16, align: 'center' })}
    />
  </Popup>
);

const drop = (
  <Skin width={420}>
    <Card fill layout={rows({ gap: 8, align: 'center', padding: 10 })}>
      <Label id="timeLab" style="quiet" />
      <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" />
    </Card>
  </Skin>
);

/**
 * The keys are looked up by name: CampaignDisFrame, for one, is also the name of the popup's
 * class.
 */
export const skins: Record<string, SkinData> = {
  CampaignFrame: copies,
  BossFrame: bosses,
  CampaignDisFrame: drops,
  CampaignDisItemView: drop,
};
