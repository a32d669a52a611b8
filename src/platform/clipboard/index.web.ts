/** Without HTTPS, as on a server in the family's own network, browsers know only this way. */
function copyMarked(text: string) {
  const before = document.activeElement;
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true; // no keyboard opens
  field.style.position = 'fixed'; // nothing scrolls
  field.style.opacity = '0';
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  if (before instanceof HTMLElement) before.focus({ preventScroll: true });
  if (!isCopied) throw new Error('The browser copies nothing');
}

/** Fails where the browser doesn't allow it. */
export async function copy(text: string) {
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    copyMarked(text);
  }
}
