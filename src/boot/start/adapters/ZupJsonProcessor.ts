import { engineLog, type Processor, type ResourceHost, type ResourceInfo } from '#engine';

/** Stands for a double quote in files that may hold none: "/-", some characters other than "-", "-/". */
const QUOTE_MARKER = /\/-[^-]+-\//g;

/** Reads JSON whose double quotes may be stored as markers. @protocol */
export class ZupJsonProcessor implements Processor {
  constructor(private readonly isReplace: boolean) {}

  async onLoadStart(host: ResourceHost, resource: ResourceInfo): Promise<unknown> {
    const text = ((await host.load(resource, 'text')) ?? '') as string;
    try {
      return JSON.parse(this.isReplace ? text.replace(QUOTE_MARKER, '"') : text);
    } catch {
      engineLog.warn(`json解析错误！${resource.root}${resource.url}`);
      return null;
    }
  }

  onRemoveStart(): void {}
}
