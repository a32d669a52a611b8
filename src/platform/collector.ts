/** Reports go out and nothing comes back. Without an address they go nowhere. */
export function report(address: string | undefined, content: object) {
  if (!address) return;
  fetch(address, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ at: new Date().toISOString(), ...content }),
  }).catch(() => {});
}
