/*
 * Checks that a posted browser zone replaces the server's and renews the data only until a call is
 * recorded, and again after a reset.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { controls, record } from './control';
import { resetState, state } from './state';
import { followBrowser } from './zone';

const own = process.env.TZ;
after(() => {
  // Setting an environment variable to undefined would store the text "undefined", so an unset
  // zone is deleted instead.
  if (own === undefined) delete process.env.TZ;
  else process.env.TZ = own;
  resetState();
});

const notes = state(() => ({ taken: 0 }));

test('the demo takes the zone of its browser until somebody uses it', () => {
  followBrowser();
  const open = (zone: string) => controls['POST /control/zone']({ zone });
  // The epoch is 5:30 in Kolkata but 19:00 in New York.
  const hour = () => new Date(0).getHours();
  open('Asia/Kolkata');
  assert.equal(hour(), 5);
  open('America/New_York');
  assert.equal(hour(), 19);

  notes.taken = 1;
  record({ at: '', service: 'auth', method: 'POST', url: '/auth/login', headers: {}, body: {} });
  open('Asia/Kolkata');
  assert.deepEqual([hour(), notes.taken], [19, 1]);
  controls['POST /control/reset']({});
  open('Asia/Kolkata');
  assert.deepEqual([hour(), notes.taken], [5, 0]);
});
