/** @jest-environment node */
import { encodePassword } from './base64';

// Characters beyond Latin-1 would make btoa throw if they weren't encoded first.
test.each(['Tavir@123', ' Übung€1a ', '🍕Pizza#1'])('%s is Base64 of UTF-8', (password) => {
  expect(Buffer.from(encodePassword(password), 'base64').toString('utf8')).toBe(password);
});
