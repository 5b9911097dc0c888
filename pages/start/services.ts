/** Where an edition's services are. A deployment writes its own addresses here; these are the development server's. */
export const services = {
  serverurl: '../servers/index.php',
  login: '../account/index.php?m=login&a=login',
  register: '../account/index.php?m=login&a=register',
  wss: location.protocol === 'https:' ? 'wss://' : 'ws://',
  path: '../',
};

/** Adds the settings of a start script to those of its page, then starts the client. */
export async function start(settings: object) {
  Object.assign(globalThis, services, settings);
  await import('../../src/loading');
}
