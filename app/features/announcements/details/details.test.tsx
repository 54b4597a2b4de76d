import type { ComponentType } from 'react';
import { openScreen } from '@/components/openScreen';
import { EditAnnouncements } from './EditAnnouncements';
import { ViewAnnouncementComponent } from './ViewAnnouncementComponent';

test.each<[string, ComponentType]>([
  ['read', ViewAnnouncementComponent],
  ['edited', EditAnnouncements],
])(
  'an announcement can be %s when the server sends null for "no attachments"',
  async (_, Screen) => {
    const message = { title: 'Stocktaking', messageDetail: 'On Friday', attachments: null };
    const { text } = await openScreen(Screen, {
      params: { requestedData: { notificationId: 1, message, recipients: null } },
    });
    expect(text()).toContain('On Friday');
    expect(text()).not.toContain('Attachment');
  },
);
