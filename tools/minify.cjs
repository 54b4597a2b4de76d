const { transform } = require('esbuild');

const OPTIONS = { minify: true, legalComments: 'none' };

/**
 * Takes a fraction of the processor time that Metro's own minifier takes. All modules are functions
 * with the same parameters. Those keep their names, because repeated code compresses better.
 */
module.exports = async ({ code }) => {
  const [head, parameters] = /^\s*__d\(function \((.*?)\) \{/.exec(code) ?? [];
  if (!head) return transform(code, OPTIONS);
  // Names that are used but declared nowhere are neither changed nor given to anything else.
  const open = `__d(function(){${code.slice(head.length)};keep(${parameters})`;
  const { code: minified } = await transform(open, OPTIONS);
  return {
    code: minified
      .replace('__d(function(', (start) => start + parameters.replaceAll(' ', ''))
      .replace(/[,;]keep\([^)]*\);\s*$/, ';'),
  };
};
