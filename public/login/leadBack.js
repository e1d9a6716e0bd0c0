// A service has sent somebody here after asking whether Ombrel may know them. The app waits for this address.
const { host, pathname, search, href } = location;
const isForPhoneApp = new URLSearchParams(search).get('state')?.startsWith('phone-');

if (!isForPhoneApp) {
  const channel = new BroadcastChannel('authorization');
  channel.postMessage(href);
  // The waiting page closes this window, unless the service has cut the tie between the two.
  setTimeout(() => close(), 1000);
} else if (/Android/.test(navigator.userAgent)) {
  // Browsers often leave for an app only after a tap.
  const link = document.querySelector('a');
  link.href = `intent://${host}${pathname}${search}#Intent;scheme=https;package=app.ombrel.mobile;end`;
  link.hidden = false;
} else {
  location.replace(`ombrel:/${pathname}${search}`);
}
