import { LoadingConst } from '#boot/LoadingConst';
import { LoadPostHttp } from '#boot/login/LoadPostHttp';
import { getUrlParameter } from '#boot/tavrel';
import { int } from '#core/globals';

/** Channels of the iOS app whose payments are made out by a service. */
const SERVED = ['h0114', 'h0122'];

interface ServiceReply {
  code?: number | string;
  data?: object;
}

/** What the platform gets to take the money; nothing when the service makes out no payment. */
export async function paymentFor(order: object): Promise<object | undefined> {
  const snKey = getUrlParameter('snKey');
  if (!LoadingConst.IS_NATIVE_APP || !SERVED.includes(snKey)) return order;
  const data = { ...order, system: 'ios', snKey, snOpenId: getUrlParameter('snOpenId') };
  const reply = await new Promise<ServiceReply | undefined>((answered) => {
    void LoadPostHttp.send<ServiceReply>({ url: LoadingConst.IOS_APP_PAY, data }, answered);
  });
  return reply?.code !== undefined && int(reply.code) === 0 ? reply.data : undefined;
}
