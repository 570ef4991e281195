// A feature may use another one's shared pieces, never the other way round as well. A run of its own,
// which sees nothing but the features: through the navigators every folder leads to every other.
const { options } = require('./.dependency-cruiser.cjs');

/** @type {import('dependency-cruiser').IConfiguration} */
module.exports = {
  forbidden: [
    {
      name: 'features-both-ways',
      severity: 'error',
      scope: 'folder',
      from: { path: '^src/components/views/[^/]+$' },
      to: { circular: true },
    },
  ],
  options: { ...options, includeOnly: '^src/components/views/', exclude: '\\.test\\.tsx?$' },
};
