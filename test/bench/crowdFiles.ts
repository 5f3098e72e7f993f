import { Agent, get } from 'node:http';

const madeUp = () => Math.random().toString(36).slice(2, 10).replace(/\d/g, 'q');

/** Asks the server at a port for files over so many connections at once, each time with another name in place of `?`. */
export async function main(
  port: string,
  connections: string,
  seconds: string,
  ...files: string[]
): Promise<void> {
  const agent = new Agent({ keepAlive: true, maxSockets: Number(connections) });
  const until = performance.now() + 1000 * Number(seconds);
  const ask = () =>
    new Promise<void>((done) => {
      const path = files[Math.floor(Math.random() * files.length)].replace('?', madeUp());
      const request = get({ port, host: '127.0.0.1', path, agent }, (reply) =>
        reply.on('end', done).on('error', done).resume(),
      );
      request.on('error', () => done());
      setTimeout(() => request.destroy(), Math.max(0, until - performance.now()));
    });
  const visit = async () => {
    while (performance.now() < until) await ask();
  };
  await Promise.all(Array.from({ length: Number(connections) }, visit));
  process.exit();
}
