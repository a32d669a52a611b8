import { relative } from 'node:path';
import { Transform } from 'node:stream';
import { inspect, stripVTControlCharacters } from 'node:util';

let [passed, failed] = [0, 0];
/** By file: the test that began last. */
const begun = new Map();
const isOurs = (line) => !/^\s+at .*(node:|node_modules)/.test(line);

function textOf({ type, data }) {
  if (type === 'test:dequeue') begun.set(data.file, data.name);
  if (type === 'test:pass') {
    if (data.skip === undefined) passed += 1;
    return process.stdout.isTTY ? `✓ ${data.name}\n` : '';
  }
  if (type === 'test:fail') {
    failed += 1;
    const { cause = data.details.error } = data.details.error;
    const reason = cause instanceof Error ? (cause.stack ?? cause.message) : inspect(cause);
    const lines = stripVTControlCharacters(reason).split('\n').filter(isOurs);
    // A process that was ended, or ended itself, fails as a whole: the name of its file.
    const name = data.name === data.file ? begun.get(data.file) : data.name;
    return `FAIL ${relative('', data.file ?? '')}\n  ● ${name}\n\n    ${lines.join('\n    ')}\n\n`;
  }
  if (type === 'test:stdout' || type === 'test:stderr') return data.message;
  // It fails its file, which says no more than that.
  if (type === 'test:diagnostic' && data.message.includes('unhandledRejection')) return `${data.message}\n`;
  // What the runner says last: it doesn't wait for the stream's end.
  const isOver = type === 'test:diagnostic' && data.message.startsWith('duration_ms');
  return isOver ? `Tests: ${failed} failed, ${passed} passed, ${passed + failed} total\n` : '';
}

/** What node's runner says, in the words of Jest: which tests failed and why, then the counts. */
export default new Transform({
  writableObjectMode: true,
  transform: (event, _, done) => done(null, textOf(event)),
});
