export { ChannelType } from '#boot/ChannelType';
