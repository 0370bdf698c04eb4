/*
 * Renders one label per case and checks that its accessible name joins title, flow direction and
 * power, and that the house has no direction in it.
 */
import {render, screen} from '@testing-library/react-native';
import {FlowLabel} from './FlowLabel';

test.each([
  ['grid', 'forward', 'Power grid, Power purchase, 1.65 kW'],
  ['grid', 'reverse', 'Power grid, Electricity sales, 1.65 kW'],
  ['battery', 'reverse', 'Battery, Charge, 1.65 kW'],
  ['consumption', 'reverse', 'Power consumption, 1.65 kW'],
] as const)('the screen reader label of the %s with the flow "%s" is "%s"', (name, flowStatus, label) => {
  render(<FlowLabel name={name} node={{value: 1.65, unit: 'kW', enable: true, flowStatus}} />);
  expect(screen.getByRole('img', {name: label})).toBeTruthy();
});
