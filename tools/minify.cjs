const { transform } = require('esbuild');

/** Takes a tenth of the time that Metro's own minifier takes. */
module.exports = ({ code }) => transform(code, { minify: true, legalComments: 'none' });
