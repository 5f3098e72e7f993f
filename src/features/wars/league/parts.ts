/*
 * Makes the nine row and card classes of the league known by name, so that skins can ask for them
 * with strings such as itemRenderer="BannerItem". The registration happens on import, which
 * therefore has to come before a skin that uses one of the names is built.
 */
import { registerPart } from '#engine';
import { BannerItem } from './hall/BannerItem.ts';
import { TaiChenItem } from './hall/TaiChenItem.ts';
import { TaiChenRedBagItem } from './hall/TaiChenRedBagItem.ts';
import { LeagueSeat } from './LeagueSeat.ts';
import { PavilioNoticeItem } from './pavilion/PavilioNoticeItem.ts';
import { PavilionItem } from './pavilion/PavilionItem.ts';
import { AllianceRankItem } from './tower/AllianceRankItem.ts';
import { PersonalRankItem } from './tower/PersonalRankItem.ts';
import { WushenRecordItem } from './tower/WushenRecordItem.ts';

/**
 * Adds the names to the engine's types and does nothing at run time. A name here needs its
 * registerPart below as well, or it would compile and still be unknown to the running game.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    AllianceRankItem: AllianceRankItem;
    BannerItem: BannerItem;
    LeagueSeat: LeagueSeat;
    PavilionItem: PavilionItem;
    PavilioNoticeItem: PavilioNoticeItem;
    PersonalRankItem: PersonalRankItem;
    TaiChenItem: TaiChenItem;
    TaiChenRedBagItem: TaiChenRedBagItem;
    WushenRecordItem: WushenRecordItem;
  }
}

registerPart('AllianceRankItem', AllianceRankItem);
registerPart('BannerItem', BannerItem);
registerPart('LeagueSeat', LeagueSeat);
registerPart('PavilionItem', PavilionItem);
registerPart('PavilioNoticeItem', PavilioNoticeItem);
registerPart('PersonalRankItem', PersonalRankItem);
registerPart('TaiChenItem', TaiChenItem);
registerPart('TaiChenRedBagItem', TaiChenRedBagItem);
registerPart('WushenRecordItem', WushenRecordItem);
