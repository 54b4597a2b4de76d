/*
 * Checks through the gateway how reading and deleting an announcement affect its sender and two
 * recipients. The steps depend on their order: who has read the announcement before it is deleted
 * decides who still sees it. The data comes from the fixtures.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Announcement, AnnouncementPage } from '../../app/features/announcements/records';
import { call, serveTests, signIn } from '../testing';

serveTests();

const DM = '10020';
const GDM = '10010';

const as = async (employeeCode: string) => {
  const { access_token: token } = await signIn(employeeCode);
  const ask = async (request: string, body?: object) => {
    // Replaces just the first space, so "GET user/{empId}/announcements/count" becomes "GET
    // /notification-service/v1/announcement-mgmt/user/10010/announcements/count" for 10010.
    const path = request.replace(' ', ' /notification-service/v1/announcement-mgmt/');
    return (await call('gateway', path.replace('{empId}', employeeCode), { token, body })).body;
  };
  const list = async (listtype: string, search = ''): Promise<Announcement[]> => {
    // `search` is sent even when blank, because the handler trims it without checking that it
    // exists.
    const query = new URLSearchParams({ listtype, search, pageNo: '0', pageSize: '50' });
    const { content }: AnnouncementPage = await ask(`GET user/{empId}/announcements?${query}`);
    return content ?? [];
  };
  const count = async () => (await ask('GET user/{empId}/announcements/count')).count;
  return { ask, list, count };
};

test('reading is recorded per recipient, and recipients keep a deleted announcement that they have read', async () => {
  const [dm, gdm, other] = [await as(DM), await as(GDM), await as('10015')];
  const [{ notificationId: id }] = await gdm.list('received', 'hygiene');
  const before = await gdm.count();
  // The sender isn't a recipient, so this is answered without recording anything and the
  // recipient's count stays.
  await dm.ask(`PATCH user/{empId}/announcement/${id}/acknowledgement/READ`);
  assert.equal(await gdm.count(), before);
  await gdm.ask(`PATCH user/{empId}/announcement/${id}/acknowledgement/READ`);
  assert.equal(await gdm.count(), before - 1);

  // Both refusals are needed: the recipient can delete neither under their own code nor by naming
  // the sender's code.
  const path = `DELETE announcement?announcementId=${id}&employeeCode=`;
  assert.equal((await gdm.ask(path + GDM)).error_code, 1065);
  assert.equal((await gdm.ask(path + DM)).error_code, 1065);
  await dm.ask(path + DM);
  assert.equal((await dm.list('created', 'hygiene'))[0].status, 'DELETED');
  assert.equal((await gdm.list('received', 'hygiene')).length, 1);
  assert.equal((await other.list('received', 'hygiene')).length, 0);
});
