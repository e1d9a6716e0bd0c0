const { withMainActivity } = require('expo/config-plugins');

const anchor = '    super.onCreate(null)';
const forget = `    // Android brings back an app that it had ended with the link that had once opened it.
    if (savedInstanceState != null || intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent.data = null
    }
`;

/** Opens each link once on Android. */
module.exports = (config) =>
  withMainActivity(config, (result) => {
    const file = result.modResults;
    if (!file.contents.includes(forget)) {
      if (!file.contents.includes(anchor)) throw new Error('No place found to forget old links');
      file.contents = file.contents.replace(anchor, forget + anchor);
    }
    return result;
  });
