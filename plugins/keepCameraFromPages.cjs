const { withProjectBuildGradle } = require('expo/config-plugins');

const keep = `
// Once the app may use the camera, this library gives it to every page that it shows. Without its answer Android refuses.
def pageClient = new File(project(':react-native-webview').projectDir, 'src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java')
pageClient.text = pageClient.text.replaceFirst(/@Override\\s+public void onPermissionRequest/, 'void unusedPermissionRequest')
`;

/** Pages of the web get no camera and no microphone on Android. iPhones ask the person, and browsers refuse. */
module.exports = (config) =>
  withProjectBuildGradle(config, (result) => {
    const file = result.modResults;
    if (!file.contents.includes(keep)) file.contents += keep;
    return result;
  });
