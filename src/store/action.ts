/** What screens and effect handlers dispatch. */
export type Action<Payload = any> = {type: string; payload: Payload};

/** An action whose payload may be left out. */
export type AppAction<Payload = any> = {type: string; payload?: Payload};
