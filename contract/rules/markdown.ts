/** Text as it may stand in HTML. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Bold, italic, code and links inside a line. */
const MARKS: [RegExp, string][] = [
  [/\[([^\]]+)\]\(([^\s)]+)\)/g, '<a href="$2">$1</a>'],
  [/\*\*(.+?)\*\*/g, '<strong>$1</strong>'],
  [/(?<![*\w])\*(?!\s)([^*]+?)(?<!\s)\*(?![*\w])/g, '<em>$1</em>'],
  [/`([^`]+)`/g, '$1'],
];
const withMarks = (text: string) => MARKS.reduce((html, [mark, tag]) => html.replace(mark, tag), escaped(text));

/** What a line begins with, what it becomes, and what stands around several of them. */
const LINES = [
  { sign: /^#{3,6} /, tag: 'h3' },
  { sign: /^##? /, tag: 'h2' },
  { sign: /^\s*[-*•] /, tag: 'li', around: 'ul' },
  { sign: /^\s*\d+[.)] /, tag: 'li', around: 'ol' },
  { sign: /^/, tag: 'p' },
];

/** Headings, paragraphs, lists and marks, as our texts and the assistant write them: one line each. */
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

/** The same without its signs, to be copied or sent. */
export const plainText = (markdown: string) =>
  markdown
    .replace(/\[([^\]]+)\]\([^\s)]+\)/g, '$1')
    .replace(/\*\*(.+?)\*\*/g, '$1')
    .replace(/(?<![*\w])\*(?!\s)([^*\n]+?)(?<!\s)\*(?![*\w])/g, '$1')
    .replace(/^#{1,6} /gm, '')
    .replace(/^\s*[-*•] /gm, '- ')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
