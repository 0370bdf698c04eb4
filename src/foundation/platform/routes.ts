/** The parameters of each screen, by its name. `src/app/navigation/routes.ts` derives them from the route tables. */
export interface Routes {}

export type RouteName = Extract<keyof Routes, string>;

/** The arguments after a screen's name in a call. The parameters are optional if the screen can open without them. */
export type ParamsArgument<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];
