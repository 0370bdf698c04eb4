/** All screens by name, with what each is opened with. Nobody lists them: the sum of the route tables fills this. */
export interface Routes {}

export type RouteName = Extract<keyof Routes, string>;

/** What follows a screen's name. Parameters that may be undefined may be left out. */
export type Opening<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];
