import { type ChildProcess, fork } from 'node:child_process';
import { join, resolve } from 'node:path';
import type { Order } from './store.ts';

const root = resolve(import.meta.dirname, '..');
/** With nothing to draw for so long the process ends, and all that it took is free. */
const IDLE_MS = 30_000;
/** Whoever wants more at once gets nothing. */
const MOST_WAITING = 1000;

interface Wish {
  order: Order;
  done(file: Buffer | undefined): void;
}

/** Has pictures drawn by a process of its own, one after the other. Those that the game is known to show come first. */
export class Painter {
  private process?: ChildProcess;
  private current?: Wish;
  private readonly known: Wish[] = [];
  private readonly others: Wish[] = [];
  private idle?: NodeJS.Timeout;

  draw(order: Order, isKnown: boolean): Promise<Buffer | undefined> {
    if (this.known.length + this.others.length >= MOST_WAITING) return Promise.resolve(undefined);
    return new Promise((done) => {
      (isKnown ? this.known : this.others).push({ order, done });
      this.goOn();
    });
  }

  private goOn(): void {
    if (this.current) return;
    this.current = this.known.shift() ?? this.others.shift();
    clearTimeout(this.idle);
    if (this.current) this.start().send(this.current.order);
    else this.idle = setTimeout(() => this.rest(), IDLE_MS).unref();
  }

  private rest(): void {
    const { process } = this;
    this.process = undefined;
    process?.disconnect();
  }

  private finish(file?: Uint8Array): void {
    const { current } = this;
    this.current = undefined;
    current?.done(file && Buffer.from(file));
    this.goOn();
  }

  private start(): ChildProcess {
    if (this.process) return this.process;
    const child = fork(join(root, 'tools/run.mjs'), ['content/paint.ts'], {
      cwd: root,
      execArgv: ['--expose-gc'],
      serialization: 'advanced',
    });
    child.on('message', (file: Uint8Array | null) => this.finish(file ?? undefined));
    child.on('error', (error) => console.error('Nobody can draw:', error));
    child.on('exit', () => {
      if (this.process !== child) return;
      this.process = undefined;
      // It may have been this picture that ended it.
      this.finish();
    });
    // It is no reason for this process to go on.
    child.unref();
    child.channel?.unref();
    this.process = child;
    return child;
  }
}
