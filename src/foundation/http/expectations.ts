/**
 * Functions that check the body of a response, for the `expect` option: `get(path, params, {expect: expectList<Tag>})`.
 * They also determine the type of the result. A request fails if the body has a different shape.
 */
import type {AccessTokenResponse} from '@/foundation/storage/tokens';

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
export const expectList = <Item extends object>(body: unknown) => getEntries(body).filter(isRecord) as Item[];

/** Like `expectList`, but also removes records in which one of these fields is missing or empty. */
export const expectListWith =
  <Item extends object>(...names: (string & keyof Item)[]): Expectation<Item[]> =>
  body =>
    expectList<Item>(body).filter(item => names.every(name => (item[name] ?? '') !== ''));

export const expectTexts = (body: unknown) =>
  getEntries(body).filter((entry): entry is string => typeof entry === 'string');

/** Accepts numbers and texts that contain a number, and removes all other entries. */
export const expectNumbers = (body: unknown) =>
  getEntries(body)
    .map(entry => (typeof entry === 'string' ? parseFloat(entry) : entry))
    .filter((entry): entry is number => Number.isFinite(entry));

export function expectRecord<Data extends object>(body: unknown): Data {
  requireShape(isRecord(body), 'a record');
  return body as Data;
}

/** Expects a record in which each of these fields is a list of records. */
export const expectRecordWithLists =
  <Data extends object>(...names: (string & keyof Data)[]): Expectation<Data> =>
  body => {
    const record = expectRecord<Record<string, unknown>>(body);
    const lists = names.map(name => [name, expectList(record[name])]);
    return {...record, ...Object.fromEntries(lists)} as Data;
  };

/** Expects one page of a list of records. */
export function expectPage<Item extends object>(body: unknown): Page<Item> {
  const page = expectRecordWithLists<Page<Item>>('data')(body);
  const {data} = expectRecord<{data?: unknown[]}>(body);
  requireShape(data !== undefined || 'total' in page, 'a page of a list');
  return {...page, count: data?.length ?? 0};
}

/** Like `expectPage`, but also removes records in which one of these fields is missing or empty. */
export const expectPageWith =
  <Item extends object>(...names: (string & keyof Item)[]): Expectation<Page<Item>> =>
  body => {
    const page = expectPage<Item>(body);
    return {...page, data: expectListWith<Item>(...names)(page.data)};
  };

export function expectToken(body: unknown): AccessTokenResponse {
  const record = expectRecord<AccessTokenResponse>(body);
  requireShape(Boolean(record.access_token) && typeof record.access_token === 'string', 'a token');
  return record;
}

/**
 * Returns whether a body is a web page. It does not come from the service, but for example from the login page of a
 * hotel's Wi-Fi.
 */
const isWebPage = (body: unknown) => typeof body === 'string' && /^\s*<(!doctype|html)/i.test(body);

/** Accepts every body except a web page. */
export function expectSuccess(body: unknown): unknown {
  requireShape(!isWebPage(body), 'from the service');
  return body;
}

export function expectText(body: unknown): string {
  requireShape(typeof body === 'string' && !isWebPage(body), 'a text');
  return body as string;
}

/** Also accepts a text that contains a number, because the service may send single values as plain text. */
export function expectNumber(body: unknown): number {
  const value = typeof body === 'string' && body.trim() ? Number(body) : body;
  requireShape(Number.isFinite(value), 'a number');
  return value as number;
}

export function expectBoolean(body: unknown): boolean {
  requireShape(['true', 'false'].includes(String(body)), 'a boolean');
  return String(body) === 'true';
}
