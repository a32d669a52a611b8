/** What had the focus last, on each page that is still there. */
const lastOn = new WeakMap<Element, HTMLElement>();

document.addEventListener('focusin', ({ target }) => {
  const page = (target as HTMLElement).closest('[role=main]');
  if (page && page !== target) lastOn.set(page, target as HTMLElement);
});

const isInSight = (element: Element | null | undefined): element is HTMLElement => !!element?.checkVisibility();
/** On a phone it would open the keyboard. */
const isField = (element: Element) => element.matches('input, textarea');

let titles = 0;
let waiting: MutationObserver | undefined;

/**
 * Where the focus was lost with an earlier page, it goes to the one in front: to what had it there before, else to the
 * page itself, once that has a title to be read out.
 */
export function resumePlace() {
  waiting?.disconnect();
  const held = document.activeElement;
  const isHeld = held !== document.body && isInSight(held);
  const page = [...document.querySelectorAll<HTMLElement>('[role=main]')].find(isInSight);
  if (isHeld || !page || document.querySelector('[role=dialog]')) return;
  const last = lastOn.get(page);
  if (isInSight(last) && !isField(last)) return last.focus({ preventScroll: true });
  const title = page.querySelector('h1');
  if (title?.textContent) {
    title.id ||= `title-${++titles}`;
    page.setAttribute('aria-labelledby', title.id); // what it says may change: another baby, another name
    return page.focus({ preventScroll: true });
  }
  waiting = new MutationObserver(resumePlace);
  waiting.observe(page, { childList: true, subtree: true });
}

export const leadsOn: object = { dataSet: { leadsOn: true } };

const WAYS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };
const SCROLLING = [...Object.keys(WAYS), 'PageDown', 'PageUp', 'Home', 'End', ' '];

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

document.addEventListener('keydown', (event) => {
  const held = event.target as HTMLElement;
  if (event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
  // The page has the focus at first, but a part of it scrolls.
  if (held.role === 'main' && SCROLLING.includes(event.key)) {
    const part = [...held.querySelectorAll<HTMLElement>('div')].find(scrolls);
    if (!part) return;
    part.tabIndex = -1;
    part.style.outline = 'none';
    return part.focus({ preventScroll: true }); // and the key goes there
  }
  // From one answer to the next, which is chosen by it as in every form of a browser.
  const way = WAYS[event.key];
  const group = /^(radio|tab)$/.test(held.role ?? '') && held.closest('[role=radiogroup], [role=tablist]');
  if (!way || !group) return;
  event.preventDefault();
  const all = [...group.querySelectorAll<HTMLElement>(`[role=${held.role}]:not([aria-disabled=true])`)];
  const shown = all.filter(isInSight);
  const next = shown.at((shown.indexOf(held) + way) % shown.length)!;
  next.focus();
  // A press on the chosen one may take it back.
  if (next.ariaChecked === 'false' && !group.closest('[data-leads-on]')) next.click();
});
