/** Whether a browser runs on a phone or tablet. Television sets with Android don't count. */
export function isMobileDevice(userAgent: string): boolean {
  const agent = userAgent.toLowerCase();
  return /mobile|android|iphone|ipad|ipod|windows phone/.test(agent) && !agent.includes('android tv');
}
