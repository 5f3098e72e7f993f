export interface HttpCall {
  readonly url: string;
  readonly method: 'GET' | 'POST';
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | Uint8Array;
  /** Ends the call when nobody waits for its answer any more. */
  readonly signal: AbortSignal;
  /** To be called whenever a piece of the answer has come. */
  readonly onData: () => void;
}

export interface HttpReply {
  readonly status: number;
  readonly body: string | Uint8Array;
}

/** What a socket needs of the host's. */
export type HostSocket = Pick<
  WebSocket,
  'binaryType' | 'readyState' | 'onopen' | 'onmessage' | 'onclose' | 'onerror' | 'send' | 'close'
>;

/**
 * All that leaves this machine goes through these functions, or comes from elsewhere. Tests and programs on Node put their
 * own in place and answer without a server.
 */
export const transport: {
  http(call: HttpCall): Promise<HttpReply>;
  socket(url: string): HostSocket;
  /** Loads code that comes when it is first needed, by its `import`. */
  code<Loaded>(load: () => Promise<Loaded>): Promise<Loaded>;
} = {
  async http({ url, method, headers, body, signal, onData }) {
    const response = await fetch(url, { method, headers, body: body as BodyInit, signal });
    onData();
    const watch = new TransformStream<Uint8Array, Uint8Array>({
      transform(piece, out) {
        onData();
        out.enqueue(piece);
      },
    });
    const whole = new Response(response.body?.pipeThrough(watch)).arrayBuffer();
    return { status: response.status, body: new Uint8Array(await whole) };
  },
  socket: (url) => new WebSocket(url),
  code: (load) => load(),
};
