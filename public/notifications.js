// Browsers on Android show a notification only by a script that outlives its page. This one does nothing else.

/** The page may be closed by now. What a press asks for is then said by a link, as widgets do it. */
function linkOf({ action, payload }) {
  const asked = Object.entries({ action, ...JSON.parse(payload) }).filter(([, value]) => typeof value === 'string');
  return `/open?${asked.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')}`;
}

async function open({ data }) {
  const [page] = await clients.matchAll({ type: 'window', includeUncontrolled: true });
  if (!page) return clients.openWindow(linkOf(data.data));
  page.postMessage(data);
  return page.focus();
}

addEventListener('notificationclick', (press) => {
  press.notification.close();
  press.waitUntil(open(press.notification));
});
