import { ElementType, parseDocument } from 'htmlparser2';
import { CONFIG } from '@/foundation/config';

export interface Tag {
  tag: string;
  /** Where a link leads. */
  href?: string;
  /** The address of a picture. */
  src?: string;
  alt?: string;
  children: Piece[];
}
export type Piece = string | Tag;

const words = (text: string) => new Set(text.split(' '));
const BLOCKS = words(
  'p div section article header footer main address center h1 h2 h3 h4 h5 h6 ul ol li dl dt dd blockquote pre hr img figure figcaption table thead tbody tfoot tr td th',
);
const INLINE = words('a b strong i em u ins s del mark small sub sup code span br');
/** Of these nothing is kept; of any other unknown tag its content is. */
const DROPPED = words(
  'script style iframe object embed svg math template noscript head title audio video canvas input button select textarea',
);

/** The full address if it is of a kind that can't run anything. */
function safeAddress(address: string | undefined, kinds: string[]): string | undefined {
  if (!address) return undefined;
  try {
    const url = new URL(address, CONFIG.BASE_WEB_URL);
    return kinds.includes(url.protocol) ? url.href : undefined;
  } catch {
    return undefined;
  }
}

type Nodes = ReturnType<typeof parseDocument>['children'];

const read = (nodes: Nodes): Piece[] =>
  nodes.flatMap((node): Piece[] => {
    if (node.type === ElementType.Text) return [node.data.replace(/[ \t\r\n\f]+/g, ' ')];
    if (!('attribs' in node) || DROPPED.has(node.name)) return [];
    const children = read(node.children);
    if (!BLOCKS.has(node.name) && !INLINE.has(node.name)) return children;
    const { href, src, alt } = node.attribs;
    if (node.name === 'a') {
      return [{ tag: 'a', href: safeAddress(href, ['http:', 'https:', 'mailto:', 'tel:']), children }];
    }
    if (node.name === 'img') {
      const address = safeAddress(src, ['http:', 'https:']);
      return address ? [{ tag: 'img', src: address, alt, children }] : [];
    }
    return [{ tag: node.name, children }];
  });

/** Reads HTML that others wrote: text, its marks, lists, tables, links and pictures, and nothing that could run. */
export const readHtml = (html: string): Piece[] => read(parseDocument(html).children);

const wordsOf = (piece: Piece): string => (typeof piece === 'string' ? piece : piece.children.map(wordsOf).join(''));

/** Its words alone, as they are read. */
export const readText = (html: string) => readHtml(html).map(wordsOf).join(' ').trim();

/** Whether it starts on a line of its own. */
export const isBlock = (piece: Piece): piece is Tag =>
  typeof piece !== 'string' && (BLOCKS.has(piece.tag) || piece.children.some(isBlock));

export const isBlank = (piece: Piece): boolean =>
  typeof piece === 'string' ? !piece.trim() : piece.tag !== 'br' && piece.children.every(isBlank);
