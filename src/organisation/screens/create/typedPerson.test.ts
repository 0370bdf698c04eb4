/*
 * Runs `findPersonFaults` and `newAccountOf` on plain objects, with no rendering and no service.
 * The cases are variations of one valid person.
 */
import {findPersonFaults, newAccountOf} from './typedPerson';

const whole = {
  isEmailInput: true,
  name: ' Olaf Berg ',
  email: ' olaf@example.test ',
  phone: ' 3125550 ',
  password: ' Cloudy-2025 ',
};
/**
 * Both addresses stay filled in, so the tests show that `isEmailInput` alone picks the one that
 * counts.
 */
const byPhone = {...whole, isEmailInput: false};

// In the blank case the e-mail address is a single space. Trimming makes it empty, so it is
// reported as missing and not as a wrong format.
test.each([
  ['nothing, by e-mail', whole, []],
  ['nothing, by mobile number', byPhone, []],
  [
    'everything that is blank, without words',
    {...whole, name: ' ', email: ' ', password: '  '},
    ['name', 'account', 'password'],
  ],
  ['a letter in the number', {...byPhone, phone: '312x'}, ['account: Incorrect format']],
  ['what is no address', {...whole, email: 'olaf'}, ['account: Incorrect format']],
  ['a short password', {...whole, password: 'abc-123 '}, ['password: Password must be at least 8 digits']],
  [
    'a password of digits alone',
    {...whole, password: '12345678'},
    ['password: Password cannot be numbers only'],
  ],
])('in the way of a new account stands %s', (_, person, expected) => {
  const faults = findPersonFaults(person);
  // Faults with words become text such as `account: Incorrect format`, while missing fields leave
  // just their name.
  expect(faults.map(({field, message, isMissing}) => (isMissing ? field : `${field}: ${message}`))).toEqual(
    expected,
  );
});

test('the service gets one address, and the password as it was typed', () => {
  const {name, password} = {name: 'Olaf Berg', password: whole.password};
  expect(newAccountOf(whole, '39')).toEqual({
    name,
    password,
    email: 'olaf@example.test',
    countryCode: '',
    phone: '',
  });
  expect(newAccountOf(byPhone, '39')).toEqual({
    name,
    password,
    email: '',
    countryCode: '39',
    phone: '3125550',
  });
});
