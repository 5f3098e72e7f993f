/*
 * Checks the net helpers without a server: answers are staged by path or by a replaced
 * `transport.http`, and time passes only as a test moves the engine clock. A test starts a request
 * without awaiting it, lets time pass, then compares what was heard.
 */
import { expect, test } from 'vitest';
import { type Answers, serve, settle } from '#test/network';
import { clock } from '../clock/index.ts';
import { Events } from '../events/index.ts';
import { HttpRequest } from './HttpRequest.ts';
import { httpGet } from './httpGet.ts';
import { pictureSize } from './picture.ts';
import { FILE_SILENCE, request } from './request.ts';
import { type HttpCall, transport } from './transport.ts';

/**
 * Moves in steps of 100 ms and settles promises after each, because a retry sets its next timer
 * only once the failure before it has been handled.
 */
async function pass(ms: number): Promise<void> {
  await settle();
  for (let at = 0; at < ms; at += 100) {
    clock.advance(100);
    await settle();
  }
}

// An error uses up two of the five tries, so sends happen at 1, 3 and 5; silence uses one each,
// giving five sends and 25 000 ms.
test.each([
  ['always refuses', 500, 3, 'status 500'],
  ['never answers', null, 5, 'no answer within 5000 ms'],
])('httpGet gives up on a server that %s', async (_, answer, sends, error) => {
  const asked = serve({ '/list': answer });
  const reply = httpGet('/list');
  await pass(25_100);
  expect(await reply).toEqual({ ok: false, error });
  expect(asked.length).toBe(sends);
});

test('httpGet goes on after an error', async () => {
  const answers: Answers = { '/list': 503 };
  serve(answers);
  const reply = httpGet('/list');
  await settle();
  // Changed during the 100 ms pause, so the second send meets it.
  answers['/list'] = '{}';
  await pass(200);
  expect(await reply).toEqual({ ok: true, text: '{}' });
});

test('a request object answers its newest send only, and meets silence as an error', async () => {
  serve({ '/slow': null, '/quick': 'yes' });
  const request = new HttpRequest();
  const heard: unknown[] = [];
  request.addEventListener(Events.COMPLETE, () => heard.push(request.response));
  request.addEventListener(Events.ERROR, ({ data }) => heard.push(data));
  request.timeout = 10_000;
  request.open('/slow');
  void request.send();
  request.open('/quick');
  void request.send();
  await settle();
  expect(heard).toEqual(['yes']);
  request.open('/slow');
  void request.send();
  await pass(10_000);
  expect(heard).toEqual(['yes', 'no answer within 10000 ms']);
});

test('a file may take its time while it arrives, and wait while others do; silence ends it', async () => {
  const calls: HttpCall[] = [];
  transport.http = (call) => {
    calls.push(call);
    return new Promise(() => {});
  };
  const ends: string[] = [];
  for (const url of ['first', 'second'])
    request(url, { silence: FILE_SILENCE }).catch((error) => ends.push(`${url}: ${error.message}`));
  // Ten gaps of 19 900 ms far exceed the limit, yet each piece of the first also restarts the
  // second's timer.
  for (let piece = 0; piece < 10; piece++) {
    calls[0].onData();
    await pass(FILE_SILENCE - 100);
  }
  expect(ends).toEqual([]);
  // The second has begun: from now on it speaks for itself.
  for (const call of calls) call.onData();
  await pass(FILE_SILENCE - 100);
  // Renews only the first; 100 ms later the second reaches 20 000.
  calls[0].onData();
  await pass(100);
  expect(ends).toEqual(['second: no answer within 20000 ms']);
  await pass(FILE_SILENCE);
  expect(ends).toHaveLength(2);
});

test('the size of a picture is read from its head', () => {
  const png = Uint8Array.from([
    0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10, 0, 0, 0, 13, 73, 72, 68, 82, 0, 0, 1, 4, 0, 0, 0, 9,
  ]);
  // The segment at 2 has length 4, so the search jumps to 8, where 0xC2 marks the frame.
  const jpeg = Uint8Array.from([
    0xff, 0xd8, 0xff, 0xe0, 0, 4, 1, 1, 0xff, 0xc2, 0, 11, 8, 0, 20, 1, 0, 3, 0, 0,
  ]);
  expect(pictureSize(png)).toEqual({ width: 260, height: 9 });
  expect(pictureSize(jpeg)).toEqual({ width: 256, height: 20 });
  expect(() => pictureSize(new TextEncoder().encode('<html>'))).toThrow();
});
