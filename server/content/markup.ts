/** Text as it may stand in HTML. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const withMarks = (text: string) => escaped(text).replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>');

/** What a line begins with, what it becomes, and what stands around several of them. */
const LINES = [
  { sign: /^### /, tag: 'h3' },
  { sign: /^## /, tag: 'h2' },
  { sign: /^- /, tag: 'li', around: 'ul' },
  { sign: /^\d+\. /, tag: 'li', around: 'ol' },
  { sign: /^/, tag: 'p' },
];

/** Headings, paragraphs, lists and bold words, as our texts are written: one line each. */
export function htmlOf(markdown: string) {
  let html = '';
  let open: string | undefined;
  const within = (around?: string) => {
    if (around === open) return;
    html += `${open ? `</${open}>` : ''}${around ? `<${around}>` : ''}`;
    open = around;
  };
  for (const line of markdown.split('\n').filter((text) => text.trim())) {
    const { sign, tag, around } = LINES.find((kind) => kind.sign.test(line))!;
    within(around);
    html += `<${tag}>${withMarks(line.replace(sign, ''))}</${tag}>`;
  }
  within();
  return html;
}
