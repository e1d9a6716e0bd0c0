const { withMainActivity } = require('expo/config-plugins');

const anchor = '    super.onCreate(null)';
const insertedCode = `    // When Android restarts the app, the intent may still contain the link that opened the app earlier.
    if (savedInstanceState != null || intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent.data = null
    }
`;

/** Keeps Android from opening an old link again when it restarts the app. */
module.exports = (config) =>
  withMainActivity(config, (result) => {
    const file = result.modResults;
    if (!file.contents.includes(insertedCode)) {
      if (!file.contents.includes(anchor))
        throw new Error('MainActivity has no "super.onCreate(null)", before which old links are removed');
      file.contents = file.contents.replace(anchor, insertedCode + anchor);
    }
    return result;
  });
