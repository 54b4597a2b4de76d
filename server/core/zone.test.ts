import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { controls } from './control';
import { resetState } from './state';
import { followBrowser } from './zone';

const own = process.env.TZ;
after(() => {
  if (own === undefined) delete process.env.TZ;
  else process.env.TZ = own;
  resetState();
});

test('the demo writes times in the zone of the browser that has opened it', () => {
  followBrowser();
  for (const [zone, hour] of [
    ['Asia/Kolkata', 5],
    ['America/New_York', 19],
  ] as const) {
    controls['POST /control/zone']({ zone });
    assert.equal(new Date(0).getHours(), hour);
  }
});
