const { withProjectBuildGradle } = require('expo/config-plugins');

const insertedCode = `
// If the app may use the camera, react-native-webview grants it to all web pages. Without this method, Android denies it.
def pageClient = new File(project(':react-native-webview').projectDir, 'src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java')
pageClient.text = pageClient.text.replaceFirst(/@Override\\s+public void onPermissionRequest/, 'void unusedPermissionRequest')
`;

/** Denies web pages the camera and microphone on Android. iOS asks the user, and browsers deny them by themselves. */
module.exports = (config) =>
  withProjectBuildGradle(config, (result) => {
    const file = result.modResults;
    if (!file.contents.includes(insertedCode)) file.contents += insertedCode;
    return result;
  });
