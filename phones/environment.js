const Base = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

const { startServer } = tsx.require('../server/core/server', __filename);
const { controls } = tsx.require('../server/core/control', __filename);

/** Others may run on this machine: takes the first four ports in a row that are free. */
const serve = async (port) => {
  try {
    return { port, stop: await startServer(port) };
  } catch (error) {
    if (error.code !== 'EADDRINUSE') throw error;
    return serve(port + 4);
  }
};

/** Gives each test file a phone and a stand-in server of its own. */
module.exports = class extends Base {
  constructor(...given) {
    super(...given);
    // What the app can't reach by itself.
    this.global.outside = { fetch, AbortController, controls };
  }

  async setup() {
    await super.setup();
    const { port, stop } = await serve(31_000 + 4 * (process.pid % 400));
    this.stop = stop;
    controls['POST /control/reset']({});
    const service = (number) => `http://localhost:${port + number}`;
    Object.assign(this.global.process.env, {
      EXPO_PUBLIC_USE_RN_FETCH: '1',
      API_URL_AUTH: service(1),
      API_URL_ADAPTER: service(2),
      API_URL_ANNOUNCEMENT: service(3),
      API_URL: service(2),
    });
  }

  async teardown() {
    this.stop?.();
    await super.teardown();
  }
};
