/*
 * Checks that dark colours stay as they are and pale ones are darkened, further on a tinted
 * ground.
 */
import { readable } from './readable';

test.each([
  ['keeps what is dark enough', '#006491', undefined, '#006491'],
  ['darkens what is too pale on white', '#da9408', undefined, '#976500'],
  ['and more on a tinted ground', '#da9408', '#da940830', '#885b00'],
])('a text %s', (_, color, ground, expected) => {
  expect(readable(color, ground)).toBe(expected);
});
