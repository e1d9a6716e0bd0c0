const { experiments, name, platforms, slug, web } = require('../../app.json').expo;

module.exports = { experiments, name, platforms, slug, web: { ...web, favicon: undefined } };
