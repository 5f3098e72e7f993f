import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import type { Table } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { clock } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';
import { PreviewMsgProxy, PreviewRequest } from './PreviewMsgProxy.ts';
import { type FunctionTemp, PreviewVo } from './PreviewVo.ts';

/** As long as a notice is on show. */
const NEWS = 1300;

declare module '#core/tables/templates' {
  interface Templates {
    /** Functions that are announced before they open. A feature adds its own, each with an id of its own from 0 on. */
    functiontemp?: Table<FunctionTemp>;
  }
}

/** The functions to come. Each has a reward for the day on which it opens. */
export class PreviewManager {
  readonly indexDict: Record<string, PreviewVo> = {};

  constructor() {
    const functions = TemplateManager.allTemplateData?.functiontemp ?? {};
    for (const [key, row] of Object.entries(functions)) this.indexDict[key] = new PreviewVo(row);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, this.announce, this);
  }

  /** Those that the player may see, the earliest first. */
  get list(): PreviewVo[] {
    const need = ({ open }: PreviewVo) => Number(open.split(',')[1]) || 0;
    return Object.values(this.indexDict)
      .filter(({ hide }) => !hide)
      .sort((a, b) => need(a) - need(b));
  }

  hasReward(): boolean {
    return Object.values(this.indexDict).some(({ isRed }) => isRed);
  }

  private announce(): void {
    for (const preview of Object.values(this.indexDict)) {
      if (preview.hide || !preview.isBoard) continue;
      App.announcements.add({
        turn: Turn.CELEBRATION,
        begin(over) {
          msgTip(Language.getString('news_opened', preview.name));
          clock.setTimeout(over, NEWS);
        },
      });
      PreviewMsgProxy.sendGetFuncOpen(PreviewRequest.ANNOUNCED, preview.index);
    }
  }
}
