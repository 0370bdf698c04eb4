import {render, screen} from '@testing-library/react-native';
import {FlowLabel} from './FlowLabel';

test.each([
  ['grid', 'forward', 'Power grid, Power purchase, 1.65 kW'],
  ['grid', 'reverse', 'Power grid, Electricity sales, 1.65 kW'],
  ['battery', 'reverse', 'Battery, Charge, 1.65 kW'],
  ['consumption', 'reverse', 'Power consumption, 1.65 kW'],
] as const)('whoever hears the %s learns which way its power goes: %s', (name, flowStatus, words) => {
  render(<FlowLabel name={name} node={{value: 1.65, unit: 'kW', enable: true, flowStatus}} />);
  expect(screen.getByRole('img', {name: words})).toBeTruthy();
});
