/** Sees to it that whoever waits for an answer gets one, and that his failure stays his own. */

/** A page that asks, and wants to know when its run has ended in whatever way. */
export type AskingPage = {id: string; onEnd: () => void};

export type AnyAction = {type: string; payload?: Record<string, unknown>; page?: AskingPage};
type Waiting = (...answer: unknown[]) => unknown;

/** The names under which screens leave the function that waits for the answer. */
const answerNames = ['goNextCallback', 'callback', 'callBack'];

/** A screen that fails over its answer has no part in the handler's work. */
function tell(type: string, waiting: Waiting, answer: unknown[]) {
  try {
    return waiting(...answer);
  } catch (failure) {
    console.error(`A screen failed over the answer to "${type}".`, failure);
    return undefined;
  }
}

const isFunction = (value: unknown) => typeof value === 'function';

/** Two actions that read alike ask for the same. */
const textOf = ({type, payload}: AnyAction) =>
  JSON.stringify([type, payload], (_, value) => (isFunction(value) ? 'function' : value));

/**
 * The same action, with the waiting functions watched: `isAnswering` while one of them is being told, `answerFailed`
 * tells those that have heard nothing, and `end` tells the page that nothing more will come. Somebody who asks for the
 * same can `join` as long as nobody has been told.
 */
export function watchAnswers(given: AnyAction) {
  const {type, payload} = given;
  const asking = [given];
  const silent = new Set(answerNames.filter(name => isFunction(payload?.[name])));
  const watched: Record<string, unknown> = {...payload};
  let hasAnswered = false;
  let answersUnderWay = 0;

  const tellAll = (name: string, answer: unknown[]) =>
    asking.map(({payload: {[name]: waiting} = {}}) => tell(type, waiting as Waiting, answer))[0];

  for (const name of silent) {
    watched[name] = (...answer: unknown[]) => {
      silent.delete(name);
      hasAnswered = true;
      answersUnderWay++;
      const heard = tellAll(name, answer);
      answersUnderWay--;
      return heard;
    };
  }
  return {
    action: silent.size > 0 ? {...given, payload: watched} : given,
    isAnswering: () => answersUnderWay > 0,
    answerFailed: () => [...silent].forEach(name => (watched[name] as Waiting)(false)),
    end: () => asking.forEach(({page}) => page && tell(type, page.onEnd, [])),
    join(other: AnyAction): boolean {
      if (hasAnswered || textOf(other) !== textOf(given)) return false;
      asking.push(other);
      return true;
    },
  };
}
