import { createUrl } from './url';

test.each([
  ['/status?storeId={storeId}', { storeId: 'KRV66120' }, '/status?storeId=KRV66120'],
  ['/{a}/x?b={b}&a={a}', { a: 1, b: true }, '/1/x?b=true&a=1'],
  ['/list?search={text}', { text: 'a&b c' }, '/list?search=a%26b%20c'],
  [
    '/list?search={text}',
    { text: '+91 (é) {text} 5%' },
    '/list?search=%2B91%20%28%C3%A9%29%20%7Btext%7D%205%25',
  ],
  ['/list?ids={ids}&search={text}', { ids: ['A', 'B'], text: '' }, '/list?ids=A%2CB&search='],
  ['/store/{storeId}/comments', { storeId: null }, '/store/null/comments'],
  ['/fixed', undefined, '/fixed'],
  ['/{a}/{b}', undefined, '/{a}/{b}'],
])('%s with %j', (path, variables, url) => {
  expect(createUrl(path, variables)).toBe(url);
});
