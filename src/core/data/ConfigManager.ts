import { contributedTable } from '../contributions.ts';
import { errorNull } from '../globals.ts';
import { instanceOf } from '../services.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { type ConfigShapes, sharedShapes } from './configShapes.ts';
import { type Notation, parseNotation, type Shape } from './notation.ts';
import { TemplateManager } from './TemplateManager.ts';

declare module '#core/contributions' {
  interface Feature {
    /** What the feature's configuration entries hold, read by `App.config`. */
    config?: Record<string, Shape>;
  }
}

type Parsed<Name> = Name extends keyof ConfigShapes ? Notation<ConfigShapes[Name] & Shape> : unknown;

interface Parser {
  fun: (text: string, param: never) => unknown;
  param: unknown;
}

/** The configuration entries as values, read once and kept: callers leave them as they are. */
export class ConfigManager {
  private readonly _configDatas: Record<string, unknown> = {};
  /** What stands in for an entry that the template files lack. */
  private readonly _defaultDic: Record<string, string> = {
    PAYTASK_PARAM: '0,86400',
    TASK_MAP_CONFIG: '0',
    UMBRA_COMMON: '0,0,120,20,5',
  };
  private readonly _resolveDic: Record<string, Parser> = {};

  static get instance(): ConfigManager {
    return instanceOf(ConfigManager);
  }

  constructor() {
    for (const [name, shape] of Object.entries({ ...sharedShapes, ...contributedTable('config') })) {
      this._resolveDic[name] = { fun: parseNotation, param: shape };
    }
  }

  getDataByName<Name extends string>(name: Name): Parsed<Name> | undefined {
    if (name in this._configDatas) return this._configDatas[name] as Parsed<Name>;
    const text = TemplateManager.getConfigValue(name) || this._defaultDic[name];
    if (!text) {
      errorNull(`未找到config配置且没有默认值!!!configName:${name}`);
      return undefined;
    }
    const parser = this._resolveDic[name] ?? this._resolveDic[name.replace(/\d+$/, '')];
    if (typeof parser?.fun !== 'function') {
      errorNull(`未找到对应的config解析方法!!!configName:${name}`);
      return undefined;
    }
    if (ConfigConst.DELETE_CONFIG) {
      TemplateManager.deleteConfigByName(name);
      delete this._defaultDic[name];
    }
    const value = parser.fun(text, parser.param as never);
    this._configDatas[name] = value;
    return value as Parsed<Name>;
  }

  /** Takes entries that the server has changed; they are read anew when next asked for. */
  update(texts: Record<string, string>): void {
    for (const [name, text] of Object.entries(texts)) {
      TemplateManager.setConfigValue(name, text);
      delete this._configDatas[name];
    }
  }
}
