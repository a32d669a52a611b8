// Browsers on Android show a notification only by a script that outlives its page. This one does nothing else.

async function open({ data }) {
  const [page] = await clients.matchAll({ type: 'window', includeUncontrolled: true });
  if (!page) return clients.openWindow('/');
  page.postMessage(data);
  return page.focus();
}

addEventListener('notificationclick', (press) => {
  press.notification.close();
  press.waitUntil(open(press.notification));
});
