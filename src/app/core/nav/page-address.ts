import { PageName, isPageName, pageTable } from './page-table';

/** Servers make the links to these pages, and want the values back as they stand in them. */
const asWritten: readonly PageName[] = ['LinkRegPage'];

/** They are only shown. An address may be anybody's, who could put words into the app's mouth: the pages ask who knows. */
const told = [':lotteryName', ':casinoTypeName', ':casinoName', ':verifyMsg'];

/** What else an address says is the name or number of something; never a sentence. */
const plain = /^[!-~]+$/;

/** "order-detail/:orderID" with {orderID: "a/b"} gives "#/order-detail/a%2Fb". Values that an address cannot carry stay out of it. */
export function addressOf(page: PageName, params: Record<string, unknown> = {}): string {
  const encode = asWritten.includes(page) ? String : encodeURIComponent;
  const parts = pageTable[page].segment.split('/').map((part) => {
    if (!part.startsWith(':')) return part;
    const value = params[part.slice(1)];
    return typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean' ? encode(value) : '';
  });
  return `#/${parts.join('/').replace(/\/+$/, '')}`;
}

/** What a page can take of the parameters of another one, whose address brings it along. */
export function ownParams(page: PageName, params: Record<string, unknown>): Record<string, unknown> {
  const names = pageTable[page].segment.split('/').map((part) => part.slice(1));
  return Object.fromEntries(Object.entries(params).filter(([name]) => names.includes(name)));
}

interface OpenedAddress {
  page: PageName;
  params: Record<string, string>;
}

/** Null when the fragment names no page. */
export function readAddress(fragment: string): OpenedAddress | null {
  const [first, ...values] = fragment.replace(/^#?\/?/, '').split('/');
  if (!first) return null;
  for (const page of Object.keys(pageTable)) {
    if (!isPageName(page)) continue;
    const [segment, ...names] = pageTable[page].segment.split('/');
    if (segment !== first) continue;
    const params: Record<string, string> = {};
    const read = asWritten.includes(page) ? String : decode;
    names.forEach((name, index) => {
      const value = read(values[index] ?? '');
      if (plain.test(value) && !told.includes(name)) params[name.slice(1)] = value;
    });
    return { page, params };
  }
  return null;
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}
