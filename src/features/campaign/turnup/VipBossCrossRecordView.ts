import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { WonRecords } from '#widgets/prizes/WonRecords';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';

const AGE = 300_000;

/** Who has beaten a VIP boss, or one for the reborn: its template, or the whole line as it is. */
const lineOf = ({ text, name, boss }: ChatVO & { boss?: number }) => {
  const bosses = [...TemplateManager.getVipBossList(), ...TemplateManager.getTurnupBossList()];
  const beaten = bosses.find(({ tid }) => tid === boss);
  return { text: beaten ? Language.getString('turnup_record', name, beaten.name) : text };
};

/** What players have done to these bosses, passing by. */
export class VipBossCrossRecordView extends WonRecords {
  override initData(): void {
    this.show({
      lines: () => App.campaign.crossRecords.map(lineOf),
      none: { text: Language.getString('vipboss02') },
      event: GEvent.VIP_BOSS_INFO_UPDATE,
      ask: () => {
        App.campaign.crossTime = GApp.timer;
        CampaignMsgProxy.sendAskVipBossCrossRecorInfo();
      },
      asked: () => App.campaign.crossTime,
      age: AGE,
      isCentred: true,
    });
  }
}
