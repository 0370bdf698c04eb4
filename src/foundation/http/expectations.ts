/**
 * What a service expects of an answer, in one word: `get(path, params, {expect: listOf<Tag>})`. The type of the data
 * follows from it. An answer of another shape counts as one that cannot be read.
 */
import type {TokenAnswer} from '@/foundation/storage/tokens';

/** Hands on what it can use, and throws away what it cannot. */
export type Expectation<Data> = (answer: unknown) => Data;

export type Page<Item> = {
  /** Of all pages together. */
  total: number;
  data: Item[];
  /** How many entries came, with those that were thrown away: only a page that was short is the last one. */
  count?: number;
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const must = (isFit: boolean, wanted: string) => {
  if (!isFit) throw new Error(`The answer is no ${wanted}.`);
};

/** The service may write `null` for an empty list, or leave it out of a record. What is no list is refused. */
function entriesOf(answer: unknown): unknown[] {
  must(Array.isArray(answer) || (answer ?? null) === null, 'list');
  return (answer ?? []) as unknown[];
}

/** Records. One broken entry among them must not hide the others. */
export const listOf = <Item extends object>(answer: unknown) => entriesOf(answer).filter(isRecord) as Item[];

/** Records that are of no use without these fields. */
export const listWith =
  <Item extends object>(...names: (string & keyof Item)[]): Expectation<Item[]> =>
  answer =>
    listOf<Item>(answer).filter(item => names.every(name => (item[name] ?? '') !== ''));

export const texts = (answer: unknown) =>
  entriesOf(answer).filter((entry): entry is string => typeof entry === 'string');

/** Such as points in time. */
export const numbers = (answer: unknown) =>
  entriesOf(answer)
    .map(entry => (typeof entry === 'string' ? parseFloat(entry) : entry))
    .filter((entry): entry is number => Number.isFinite(entry));

export function recordOf<Answer extends object>(answer: unknown): Answer {
  must(isRecord(answer), 'record');
  return answer as Answer;
}

/** A record that holds lists of records under these names. */
export const recordWithLists =
  <Answer extends object>(...names: (string & keyof Answer)[]): Expectation<Answer> =>
  answer => {
    const record = recordOf<Record<string, unknown>>(answer);
    const lists = names.map(name => [name, listOf(record[name])]);
    return {...record, ...Object.fromEntries(lists)} as Answer;
  };

/** One page of a long list. */
export function pageOf<Item extends object>(answer: unknown): Page<Item> {
  const page = recordWithLists<Page<Item>>('data')(answer);
  const {data} = recordOf<{data?: unknown[]}>(answer);
  must(data !== undefined || 'total' in page, 'page of a list');
  return {...page, count: data?.length ?? 0};
}

/** The same for records that are of no use without these fields. */
export const pageWith =
  <Item extends object>(...names: (string & keyof Item)[]): Expectation<Page<Item>> =>
  answer => {
    const page = pageOf<Item>(answer);
    return {...page, data: listWith<Item>(...names)(page.data)};
  };

/** Without a token nobody is signed in, whatever else the answer says. */
export function token(answer: unknown): TokenAnswer {
  const record = recordOf<TokenAnswer>(answer);
  must(Boolean(record.access_token) && typeof record.access_token === 'string', 'token');
  return record;
}

/** A page for people comes from something between here and the service, such as the sign-in of a hotel's network. */
const isWebPage = (answer: unknown) => typeof answer === 'string' && /^\s*<(!doctype|html)/i.test(answer);

/** Of requests that only have to succeed. */
export function anything(answer: unknown): unknown {
  must(!isWebPage(answer), 'answer of the service');
  return answer;
}

export function text(answer: unknown): string {
  must(typeof answer === 'string' && !isWebPage(answer), 'text');
  return answer as string;
}

/** Plain values may also come as plain text. */
export function number(answer: unknown): number {
  const value = typeof answer === 'string' && answer.trim() ? Number(answer) : answer;
  must(Number.isFinite(value), 'number');
  return value as number;
}

export function flag(answer: unknown): boolean {
  must(['true', 'false'].includes(String(answer)), 'yes or no');
  return String(answer) === 'true';
}
