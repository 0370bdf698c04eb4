/**
 * Functions that check the body of a response, for the `expect` option: `get(path, params, {expect: expectList<Tag>})`.
 * They also determine the type of the result. A request fails if the body has a different shape.
 */
import type {TokenAnswer} from '@/foundation/storage/tokens';

/** Returns the usable part of a response body, or throws an error if the body has the wrong shape. */
export type Expectation<Data> = (body: unknown) => Data;

export type Page<Item> = {
  /** Number of entries on all pages. */
  total: number;
  data: Item[];
  /** Number of entries in the response, including unusable ones. The last page has fewer than requested. */
  count?: number;
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const requireShape = (hasShape: boolean, expected: string) => {
  if (!hasShape) throw new Error(`The body of the response is not ${expected}.`);
};

/** The service may send `null` instead of an empty list, or omit the field. */
function getEntries(body: unknown): unknown[] {
  requireShape(Array.isArray(body) || (body ?? null) === null, 'a list');
  return (body ?? []) as unknown[];
}

/** Removes entries that are not records, so that one broken entry does not hide the others. */
export const listOf = <Item extends object>(body: unknown) => getEntries(body).filter(isRecord) as Item[];

/** Like `expectList`, but also removes records in which one of these fields is missing or empty. */
export const listWith =
  <Item extends object>(...names: (string & keyof Item)[]): Expectation<Item[]> =>
  body =>
    listOf<Item>(body).filter(item => names.every(name => (item[name] ?? '') !== ''));

export const texts = (body: unknown) =>
  getEntries(body).filter((entry): entry is string => typeof entry === 'string');

/** Accepts numbers and texts that contain a number, and removes all other entries. */
export const numbers = (body: unknown) =>
  getEntries(body)
    .map(entry => (typeof entry === 'string' ? parseFloat(entry) : entry))
    .filter((entry): entry is number => Number.isFinite(entry));

export function recordOf<Data extends object>(body: unknown): Data {
  requireShape(isRecord(body), 'a record');
  return body as Data;
}

/** Expects a record in which each of these fields is a list of records. */
export const recordWithLists =
  <Data extends object>(...names: (string & keyof Data)[]): Expectation<Data> =>
  body => {
    const record = recordOf<Record<string, unknown>>(body);
    const lists = names.map(name => [name, listOf(record[name])]);
    return {...record, ...Object.fromEntries(lists)} as Data;
  };

/** Expects one page of a list of records. */
export function pageOf<Item extends object>(body: unknown): Page<Item> {
  const page = recordWithLists<Page<Item>>('data')(body);
  const {data} = recordOf<{data?: unknown[]}>(body);
  requireShape(data !== undefined || 'total' in page, 'a page of a list');
  return {...page, count: data?.length ?? 0};
}

/** Like `expectPage`, but also removes records in which one of these fields is missing or empty. */
export const pageWith =
  <Item extends object>(...names: (string & keyof Item)[]): Expectation<Page<Item>> =>
  body => {
    const page = pageOf<Item>(body);
    return {...page, data: listWith<Item>(...names)(page.data)};
  };

export function token(body: unknown): TokenAnswer {
  const record = recordOf<TokenAnswer>(body);
  requireShape(Boolean(record.access_token) && typeof record.access_token === 'string', 'a token');
  return record;
}

/** A web page does not come from the service, but for example from the login page of a hotel's Wi-Fi. */
const isWebPage = (body: unknown) => typeof body === 'string' && /^\s*<(!doctype|html)/i.test(body);

/** For requests that only have to succeed. */
export function anything(body: unknown): unknown {
  requireShape(!isWebPage(body), 'from the service');
  return body;
}

export function text(body: unknown): string {
  requireShape(typeof body === 'string' && !isWebPage(body), 'a text');
  return body as string;
}

/** Also accepts a text that contains a number, because the service may send single values as plain text. */
export function number(body: unknown): number {
  const value = typeof body === 'string' && body.trim() ? Number(body) : body;
  requireShape(Number.isFinite(value), 'a number');
  return value as number;
}

export function flag(body: unknown): boolean {
  requireShape(['true', 'false'].includes(String(body)), 'a boolean');
  return String(body) === 'true';
}
