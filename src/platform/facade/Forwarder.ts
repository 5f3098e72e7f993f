import { trace } from '#core/globals';
import { engineLog } from '#engine';

// biome-ignore lint/suspicious/noExplicitAny: each operation has arguments of its own
export type Method = (...values: any[]) => unknown;

/** What a channel's own script hands over: any object whose functions have the names of the operations. */
export type Channel = Record<string, unknown>;

/** What the log says of an operation: that it was called, that there is no channel, that the channel lacks it. */
export interface Lines {
  readonly entry: boolean;
  readonly unloaded: boolean;
  readonly unsupported: boolean;
}

export interface Operation<F extends Method = Method> {
  /** The answer without a channel, or from one that lacks the operation. */
  readonly otherwise: F;
  /** What the caller gets after the channel has been asked: the channel's answer, true, or nothing. */
  readonly after: 'answer' | 'true' | 'nothing';
}

const ALL: Lines = { entry: true, unloaded: true, unsupported: true };

/** Passes calls to the channel that the game runs on, or answers in its place. */
export class Forwarder {
  curPlatform = '';
  /** None in a plain browser. */
  platformSdk: Channel | null = null;
  /** What the log says already: the bars ask again at every change. */
  private readonly told = new Set<string>();

  /** Whether the channel offers an operation; the log tells once what is missing. */
  protected offers(name: string, lines: Lines = ALL): boolean {
    if (lines.entry) this.tell(`platform: ${name}`);
    if (!this.platformSdk) {
      if (lines.unloaded) this.tell(`${this.curPlatform}平台SDK文件未加载！`);
      return false;
    }
    if (typeof this.platformSdk[name] === 'function') return true;
    if (lines.unsupported) this.tell(`${this.curPlatform}平台不支持该接口===${name}===`);
    return false;
  }

  private tell(line: string): void {
    if (this.told.has(line)) return;
    this.told.add(line);
    trace(line);
  }

  /** The channel's answer; nothing when it has no such operation. */
  protected askChannel<Answer>(name: string, ...values: unknown[]): Answer | undefined {
    const member = this.platformSdk?.[name];
    return typeof member === 'function' ? member.apply(this.platformSdk, values) : undefined;
  }

  forward(
    name: string,
    { otherwise, after }: Operation,
    lines: Lines | undefined,
    values: unknown[],
  ): unknown {
    if (!this.offers(name, lines)) return otherwise(...values);
    // Whoever waits for a channel that breaks down hears the same as without one.
    const failed = (error: unknown) => {
      engineLog.warn(`The platform has failed at ${name}.`, error);
      return otherwise(...values);
    };
    try {
      const answer = this.askChannel(name, ...values);
      if (answer instanceof Promise) answer.catch(failed);
      if (after === 'answer') return answer;
      return after === 'true' ? true : undefined;
    } catch (error) {
      return failed(error);
    }
  }
}
