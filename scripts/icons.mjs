/**
 * Writes src/ui/icons/shapes.ts after a change of what src/ui/icons/drawings.ts uses: `node scripts/icons.mjs`. Each
 * icon becomes one path, because every path is a view of its own on a phone.
 */
import {readFileSync, writeFileSync} from 'node:fs';
import {icons} from 'lucide';
import {format, resolveConfig} from 'prettier';
import {root} from './tools.mjs';

const folder = `${root}/src/ui/icons`;

const short = number => String(Number(number.toFixed(3)));
const numbers = values =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, Number(value)]));

/** What each element is as a part of one path. */
const parts = {
  // A small letter at the beginning counts from where the part before it ended.
  path: ({d}) => d.replace(/^m/, 'M0 0m'),
  line: ({x1, y1, x2, y2}) => `M${x1} ${y1}L${x2} ${y2}`,
  circle: values => {
    const {cx, cy, r} = numbers(values);
    return `M${short(cx - r)} ${cy}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0z`;
  },
  rect: values => {
    const {x, y, width, height, rx: r = 0} = numbers(values);
    const corner = (right, down) => `a${r} ${r} 0 0 1 ${right * r} ${down * r}`;
    const [across, along] = [short(width - 2 * r), short(height - 2 * r)];
    return `M${short(x + r)} ${y}h${across}${corner(1, 1)}v${along}${corner(-1, 1)}h-${across}${corner(-1, -1)}v-${along}${corner(1, -1)}z`;
  },
};

const used = readFileSync(`${folder}/drawings.ts`, 'utf8').matchAll(/shapes\.(\w+)/g);
const known = new Map(Object.entries(icons));
const names = [...new Set(Array.from(used, ([, name]) => name))].sort();
const shapes = names.map(name => [
  name,
  known
    .get(name)
    .map(([element, values]) => parts[element](values))
    .join(''),
]);

const text = `/** The icons as paths on a grid of 24, written by scripts/icons.mjs. © Lucide Contributors, ISC licence. */
export const shapes = ${JSON.stringify(Object.fromEntries(shapes))};`;
const style = await resolveConfig(folder);
writeFileSync(`${folder}/shapes.ts`, await format(text, {...style, parser: 'typescript'}));
