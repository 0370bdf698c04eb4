/** Names of additional users and organisations, which fill the lists of the demonstration. */

/** Additional members of Feld Solar, the large installer, by department id. */
// prettier-ignore
export const extraMembers: Record<number, string[]> = {
  5011: ['Anton Reuter', 'Birgit Sommer', 'Cem Aydin', 'Doris Lang', 'Emil Vogt', 'Fatima Haddad', 'Georg Winkler'],
  5012: ['Hanna Vogel', 'Ivan Petrov', 'Jana Richter', 'Kofi Mensah', 'Lena Schuster', 'Marek Nowak', 'Nina Albrecht', 'Oskar Thiel'],
  5013: ['Petra Seidel', 'Rafael Ortiz', 'Silke Maurer', 'Timo Engel', 'Yusuf Demir'],
};

/** End users with whom Feld Solar may share plants. */
// prettier-ignore
export const extraEndUsers = [
  'Agnes Dorn', 'Bernd Hollmann', 'Carla Weiss', 'Dieter Kuhn', 'Eva Lindner', 'Frank Ostermann', 'Greta Maibach',
  'Holger Brandis', 'Irina Sokolova', 'Johann Pichler', 'Katrin Ebert', 'Ludwig Haas', 'Marlene Fuchs', 'Norbert Stein',
  'Olga Weber', 'Paul Zander', 'Renate Busch', 'Sven Krüger', 'Theresa Ullmann', 'Uwe Jahnke', 'Vera Hoffmann', 'Wolfgang Ritter',
];

/**
 * The labels exist only for the compiler, so an entry is read by position: with 'AT' and 2, the
 * country is at index 1 and the category at index 2. Three of the four values are strings, so
 * swapping name, country and admin still compiles; only a misplaced category is a type error. The
 * country is a plain string too, so the compiler accepts a mistyped code. Without this tuple type
 * on the list below, TypeScript would infer each entry as an array of `string | number`, and code
 * that destructures it would lose the type of each position.
 */
type Partner = [name: string, country: string, category: number, admin: string];

/** Organisations with which Feld Solar may share plants. */
export const extraOrganisations: Partner[] = [
  ['Hofer Dachstrom', 'AT', 1, 'Lukas Hofer'],
  ['Inntal Anlagenpflege', 'AT', 2, 'Sabine Auer'],
  ['Vermeulen Zonnedaken', 'NL', 1, 'Pieter Vermeulen'],
  ['Duinstroom Beheer', 'NL', 2, 'Sanne de Wit'],
  ['Keller & Egli Solartechnik', 'CH', 1, 'Reto Keller'],
  ['Aarebogen Energiefonds', 'CH', 5, 'Nadja Zurbriggen'],
  ['Costa Tetti Solari', 'IT', 1, 'Paolo Costa'],
  ['Ferrante Ingrosso Solare', 'IT', 3, 'Giulia Ferrante'],
  ['Roux Toits de Garonne', 'FR', 1, 'Camille Roux'],
  ['Morel Distribution Solaire', 'FR', 3, 'Bastien Morel'],
  ['Soto Cubiertas Solares', 'ES', 1, 'Marta Soto'],
  ['Navarro Mantenimiento', 'ES', 2, 'Iker Navarro'],
  ['Zieliński Dach i Słońce', 'PL', 1, 'Piotr Zieliński'],
  ['Wrona Hurt Solarny', 'PL', 3, 'Agnieszka Wrona'],
  ['Bergmann Speicherbau', 'DE', 4, 'Tobias Bergmann'],
  ['Bürgersonne Elbmarsch', 'DE', 5, 'Heike Petersen'],
  ['Huber Anlagenwartung', 'DE', 2, 'Florian Huber'],
  ['Elektro Kaya am Rheinbogen', 'DE', 1, 'Miriam Kaya'],
  ['Wechselrichterwerk Kaiser', 'DE', 4, 'Stefan Kaiser'],
  ['Lindqvist Solcellstak', 'SE', 1, 'Elin Lindqvist'],
  ['Dvořák Solární střechy', 'CZ', 1, 'Tomáš Dvořák'],
  ['Kranjc Sončne strehe', 'SI', 1, 'Maja Kranjc'],
];
