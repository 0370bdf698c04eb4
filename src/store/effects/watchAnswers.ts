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

/**
 * The same action, with the waiting functions watched: `isAnswering` while one of them is being told, `answerFailed`
 * tells those that have heard nothing, and `end` tells the page that nothing more will come.
 */
export function watchAnswers(given: AnyAction) {
  const {type, payload, page} = given;
  const silent = new Map<string, Waiting>();
  const watched: Record<string, unknown> = {...payload};
  let answersUnderWay = 0;

  for (const name of answerNames) {
    const waiting = payload?.[name] as Waiting | undefined;
    if (typeof waiting !== 'function') continue;
    silent.set(name, waiting);
    watched[name] = (...answer: unknown[]) => {
      silent.delete(name);
      answersUnderWay++;
      const heard = tell(type, waiting, answer);
      answersUnderWay--;
      return heard;
    };
  }
  return {
    action: silent.size > 0 ? {...given, payload: watched} : given,
    isAnswering: () => answersUnderWay > 0,
    answerFailed: () => silent.forEach(waiting => tell(type, waiting, [false])),
    end: () => page && tell(type, page.onEnd, []),
  };
}
