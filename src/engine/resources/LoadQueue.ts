interface Waiting {
  readonly priority: number;
  readonly start: () => void;
}

/** Lets so many loads run at once. The others wait: the highest priority first, then who came first. */
export class LoadQueue {
  private running = 0;
  private readonly waiting: Waiting[] = [];

  constructor(private max: number) {}

  setMax(max: number): void {
    this.max = Math.max(1, max);
    this.startNext();
  }

  async run<T>(load: () => Promise<T>, priority: number): Promise<T> {
    await new Promise<void>((start) => {
      const place = this.waiting.findIndex((other) => other.priority < priority);
      this.waiting.splice(place < 0 ? this.waiting.length : place, 0, { priority, start });
      this.startNext();
    });
    try {
      return await load();
    } finally {
      this.running--;
      this.startNext();
    }
  }

  private startNext(): void {
    while (this.running < this.max && this.waiting.length) {
      this.running++;
      this.waiting.shift()!.start();
    }
  }
}
