import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { Table } from '#core/tables/templates';
import { announceNew } from '#widgets/announcements/announceNew';
import { PreviewMsgProxy, PreviewRequest } from './PreviewMsgProxy.ts';
import { type FunctionTemp, PreviewVo } from './PreviewVo.ts';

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
    for (const event of [GEvent.CHAPTER_CHANGE, GEvent.LEVEL_CHANGE])
      DispatcherManager.addListener(event, this.announce, this);
  }

  /** Those that the player may see, the earliest first. */
  get list(): PreviewVo[] {
    const need = ({ open }: PreviewVo) => Number(open.split(',')[1]) || 0;
    return Object.values(this.indexDict)
      .filter(({ hide }) => !hide)
      .sort((a, b) => need(a) - need(b));
  }

  /** Every reward is taken. */
  get isOver(): boolean {
    return this.list.every(({ status }) => status);
  }

  hasReward(): boolean {
    return Object.values(this.indexDict).some(({ isRed }) => isRed);
  }

  private announce(): void {
    for (const preview of Object.values(this.indexDict)) {
      if (preview.hide || !preview.isBoard) continue;
      announceNew(preview.name);
      PreviewMsgProxy.sendGetFuncOpen(PreviewRequest.ANNOUNCED, preview.index);
    }
  }
}
