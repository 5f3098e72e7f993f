import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { WonRecords } from '#widgets/prizes/WonRecords';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';

const AGE = 300_000;

/** Who has beaten a VIP boss: its template, or the whole line as it is. */
const lineOf = ({ text, name, boss }: ChatVO & { boss?: number }) => {
  const beaten = TemplateManager.getVipBossList().find(({ tid }) => tid === boss);
  return { text: beaten ? Language.getString('turnup_record', name, beaten.name) : text };
};

/** What players of all servers have done to the VIP bosses, passing by. */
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
