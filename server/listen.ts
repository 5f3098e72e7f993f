import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { addressOf } from './addressOf.ts';
import { SLOW_SECONDS } from './Faults.ts';
import { sendPage } from './files.ts';
import { GameSockets } from './GameSockets.ts';
import { pace } from './pace.ts';
import type { World } from './World.ts';

export type Handler = (request: IncomingMessage, response: ServerResponse) => void;

export interface ListenOptions {
  port: number;
  host: string;
  silenceMs: number;
  serveClient: Handler;
  origins?: readonly string[];
}

export interface Listener {
  server: Server;
  port: number;
  close(): Promise<void>;
}

/** Opens a port to the world. */
export async function listen(world: World, options: ListenOptions): Promise<Listener> {
  const server = createServer((request, response) => {
    serve(world, options.serveClient, request, response).catch((error) => {
      const isTheirs = error instanceof URIError;
      if (!isTheirs && mayWrite(world, performance.now()))
        console.error(`${withoutQueries(request.url ?? '')}:`, error);
      // What has begun can only be broken off.
      if (response.headersSent) response.destroy();
      else response.writeHead(isTheirs ? 400 : 500).end();
    });
  });
  const sockets = new GameSockets(world, options.silenceMs, options.origins);
  server.on('upgrade', (request, socket, head) => {
    const known = sockets.upgrade(request, socket, head);
    // Somebody else may serve sockets here, too: the development server.
    if (!known && server.listenerCount('upgrade') === 1) socket.destroy();
  });
  await new Promise<void>((ready, failed) => {
    server.once('error', failed);
    server.listen(options.port, options.host, ready);
  });
  return {
    server,
    port: (server.address() as AddressInfo).port,
    async close() {
      sockets.close();
      server.closeAllConnections();
      await new Promise((closed) => server.close(closed));
    },
  };
}

async function serve(
  world: World,
  serveClient: Handler,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  const address = request.url ?? '/';
  if (!(await isSpared(world, address, response))) return;
  // The client may stand on another web host.
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', '*');
  if (request.method === 'OPTIONS') response.writeHead(204).end();
  else if (address.startsWith('/statistics/error')) await noteError(world, request, response);
  else {
    const page = await world.get(address, hostOf(request), addressOf(request));
    if (page) await sendPage(request, response, page);
    else serveClient(request, response);
  }
}

/** Lets a fault strike. Answers whether the request still gets its answer. */
async function isSpared(world: World, address: string, response: ServerResponse): Promise<boolean> {
  const fault = world.faults.strike(address);
  if (!fault) return true;
  if (fault.kind === 'slow')
    await new Promise((done) => setTimeout(done, (fault.seconds ?? SLOW_SECONDS) * 1000));
  if (fault.kind === 'down') response.destroy();
  if (fault.kind === 'missing') response.writeHead(404).end();
  if (fault.kind === 'html') {
    const page = '<html><body>Please log in to this network</body></html>';
    response.writeHead(200, { 'Content-Type': 'text/html' }).end(page);
  }
  return fault.kind === 'slow';
}

function hostOf(request: IncomingMessage): string {
  const host = request.headers.host ?? '';
  return /^[\w.:[\]-]+$/.test(host) ? host : 'localhost';
}

/** A log that anybody can fill would hide what matters: least of all do players' reports hide the server's own errors. */
const mayWrite = pace<World>(100, 600_000);
const mayReport = pace<World>(100, 600_000);
const LONGEST_REPORT = 4000;

/** Behind the "?" of a log-in stands what proves who the player is. */
const withoutQueries = (text: string) => text.replace(/\?[^\s"'<>)]*/g, '?…');

/** What players' browsers report. */
async function noteError(world: World, request: IncomingMessage, response: ServerResponse): Promise<void> {
  let text = '';
  try {
    for await (const chunk of request) if (text.length < LONGEST_REPORT) text += chunk;
  } catch {
    // Whoever breaks off has reported nothing.
    return;
  }
  if (text && mayReport(world, performance.now()))
    console.warn('A client reports:', JSON.stringify(withoutQueries(text).slice(0, LONGEST_REPORT)));
  response.writeHead(204).end();
}
