const controlOf = ({ target }: Event) => (target as Element).closest('button, a, input, textarea, [role]');

/** In a browser screens change at once: the second press of a double one would fall on whatever has come there since. */
export function holdBackDoublePresses() {
  let pressed: Element | null = null;
  const listener = (event: MouseEvent) => {
    if (event.detail < 2) pressed = controlOf(event);
    else if (controlOf(event) !== pressed) {
      event.stopPropagation();
      event.preventDefault();
    }
  };
  window.addEventListener('click', listener, true);
}
