// External services redirect here after a sign-in. Passes this page's address on to the app, which waits for it.
const { host, pathname, search, href } = location;
const isForPhoneApp = new URLSearchParams(search).get('state')?.startsWith('phone-');

if (!isForPhoneApp) {
  const channel = new BroadcastChannel('authorization');
  channel.postMessage(href);
  // Usually, the app closes this window. The app can't if the sign-in service's pages have separated the two windows.
  setTimeout(() => close(), 1000);
} else if (/Android/.test(navigator.userAgent)) {
  // Many browsers open an app only after a tap.
  const link = document.querySelector('a');
  link.href = `intent://${host}${pathname}${search}#Intent;scheme=https;package=app.ombrel.mobile;end`;
  link.hidden = false;
} else {
  location.replace(`ombrel:/${pathname}${search}`);
}
