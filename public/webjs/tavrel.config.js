// Settings of the host that serves the client. The page reads them anew each time; no build is needed to change one.
globalThis.tavrel_config = {
  // The log-in server. This page's own host serves the sample world.
  loginServer: location.origin,
  // Hears what fails in players' browsers. Without an address nobody does.
  errorReport: `${location.origin}/statistics/error`,
  // Where the resources lie. The language becomes a part of it: "resource/" is read as "resource_en_us//".
  resource: 'resource/',
  // Fixes the language ("en_us", "de_de"). Without one the browser's decides, and players may choose another beside the
  // list of servers; the log-in server remembers that.
  language: '',
  // The platform to log in, pay and share by, with its script in "js/". The sample world's only pretends. Without one
  // the game runs in a plain browser, and nothing can be bought.
  platform: 'demo',
  // Outside pages that some platforms lead to, by the names in src/core/tables/OpenUrlConst.ts.
  links: {},
};
// Ends the address of the pictures that show before the game; another number has browsers fetch them anew.
globalThis.local_route = 2;
