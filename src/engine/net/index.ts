export * from './HttpRequest.ts';
export * from './httpGet.ts';
export * from './ImageLoader.ts';
export * from './picture.ts';
export * from './request.ts';
export * from './requestFile.ts';
export * from './Socket.ts';
export * from './transport.ts';
