// Reduces the fonts to Latin characters: node tools/fonts.mjs
import fs from 'node:fs';
import subset from 'subset-font';

const FAMILIES = ['Montserrat', 'Inter'];
const STYLES = ['400Regular', '500Medium', '600SemiBold', '700Bold'];

const between = (first, last) =>
  Array.from({ length: last - first + 1 }, (_, at) => String.fromCodePoint(first + at)).join('');
const letters = `${between(0x20, 0x7e)}${between(0xa0, 0x17f)}${between(0x2010, 0x203a)}€₹™←↑→↓−×÷≤≥`;

// Keeps the licence texts in the files.
const options = { noLayoutClosure: true, preserveNameIds: [0, 13, 14] };

for (const family of FAMILIES) {
  for (const style of STYLES) {
    const source = `node_modules/@expo-google-fonts/${family.toLowerCase()}/${style}/${family}_${style}.ttf`;
    const target = `app/assets/fonts/${family}-${style.slice(3)}`;
    const font = fs.readFileSync(source);
    // Phones use the first format, browsers the second, which is smaller.
    for (const [ending, targetFormat] of Object.entries({ ttf: 'truetype', woff2: 'woff2' })) {
      fs.writeFileSync(
        `${target}.${ending}`,
        await subset(font, letters, { ...options, targetFormat }),
      );
    }
  }
}
