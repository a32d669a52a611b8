export { escaped, htmlOf } from '@contract/markdown';
