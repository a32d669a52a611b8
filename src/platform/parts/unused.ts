/** In place of what libraries bring along and nobody here shows: `metro.config.js` says of which. */
const Unused = () => null;

export { Unused as Badge, Unused as Button, Unused as default, Unused as Header };
