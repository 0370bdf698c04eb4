/**
 * A map on which one chooses the place of a plant. The application around it calls the functions in `commands`, and hears
 * each place that somebody taps.
 */
import {listen} from './gestures';
import {drawLabels, type NamedPlace} from './labels';
import {looks} from './looks';
import {shapeOf, trace, type Shape} from './shapes';
import {drawTown} from './town';
import {
  fromScreen,
  onEarth,
  onMap,
  onScreen,
  widthInMetres,
  type Degrees,
  type Point,
  type View,
} from './world';

const element = document.querySelector('canvas')!;
const canvas = element.getContext('2d')!;
const language = new URLSearchParams(location.search).get('language') ?? 'en';
document.documentElement.lang = language;

let coasts: Shape[] = [];
let borders: Shape[] = [];
let places: NamedPlace[] = [];
let look = looks.hybrid;
let chosen: Degrees | undefined;
let own: Degrees | undefined;

/** The size at which streets can be told apart, and the one at which a finger meets a single metre. */
const STREETS = 256 * 2 ** 17;
const NEAREST = 256 * 2 ** 20;
const view: View = {middle: onMap({latitude: 30, longitude: 12}), worldSize: 1, width: 0, height: 0};

function fitWindow() {
  view.width = element.clientWidth;
  view.height = element.clientHeight;
  element.width = view.width * devicePixelRatio;
  element.height = view.height * devicePixelRatio;
  show(view.middle, view.worldSize);
}

/** The world fills the window, and its ends stay outside. */
function show(middle: Point, worldSize: number) {
  view.worldSize = Math.min(NEAREST, Math.max(worldSize, view.width, view.height));
  const reach = view.height / 2 / view.worldSize;
  view.middle = {x: (middle.x + 1) % 1, y: Math.min(1 - reach, Math.max(reach, middle.y))};
  requestDrawing();
}

let isDrawingDue = false;
function requestDrawing() {
  if (isDrawingDue) return;
  isDrawingDue = true;
  requestAnimationFrame(() => {
    isDrawingDue = false;
    draw();
  });
}

function draw() {
  canvas.setTransform(devicePixelRatio, 0, 0, devicePixelRatio, 0, 0);
  canvas.globalCompositeOperation = 'source-over';
  canvas.clearRect(0, 0, view.width, view.height);

  canvas.fillStyle = look.land;
  canvas.beginPath();
  trace(canvas, view, coasts);
  canvas.fill('evenodd');
  drawTownLand();

  // On the land alone, and the sea below it.
  canvas.globalCompositeOperation = 'source-atop';
  drawTown(canvas, view, look.town);
  canvas.strokeStyle = look.border;
  canvas.lineWidth = 1.2;
  canvas.beginPath();
  trace(canvas, view, borders);
  canvas.stroke();
  canvas.globalCompositeOperation = 'destination-over';
  canvas.fillStyle = look.sea;
  canvas.fillRect(0, 0, view.width, view.height);

  canvas.globalCompositeOperation = 'source-over';
  drawLabels(canvas, view, places, look.label);
  drawScale();
  if (own) drawOwnPosition(onScreen(view, onMap(own)));
  if (chosen) drawPin(onScreen(view, onMap(chosen)));
}

/** The coasts are rough. No town that somebody may look for lies in the sea. */
function drawTownLand() {
  const metre = view.worldSize / widthInMetres(view.middle.y);
  canvas.beginPath();
  for (const place of places) {
    const {x, y} = onScreen(view, onMap(place));
    canvas.moveTo(x, y);
    canvas.arc(x, y, 8000 * metre, 0, 2 * Math.PI);
  }
  canvas.fill();
}

function drawPin({x, y}: Point) {
  canvas.beginPath();
  canvas.moveTo(x, y);
  canvas.bezierCurveTo(x - 4, y - 12, x - 13, y - 16, x - 13, y - 26);
  canvas.arc(x, y - 26, 13, Math.PI, 0);
  canvas.bezierCurveTo(x + 13, y - 16, x + 4, y - 12, x, y);
  canvas.fillStyle = '#EA5514';
  canvas.strokeStyle = '#FFFFFF';
  canvas.lineWidth = 2;
  canvas.fill();
  canvas.stroke();
  dot({x, y: y - 26}, 5, '#FFFFFF');
}

function drawOwnPosition(point: Point) {
  dot(point, 16, '#399C9F33');
  dot(point, 8, '#FFFFFF');
  dot(point, 6, '#399C9F');
}

function dot({x, y}: Point, radius: number, color: string) {
  canvas.beginPath();
  canvas.arc(x, y, radius, 0, 2 * Math.PI);
  canvas.fillStyle = color;
  canvas.fill();
}

/** A line of a round length, to see how far things are from one another. */
function drawScale() {
  const metre = view.worldSize / widthInMetres(view.middle.y);
  const most = 90 / metre;
  const tens = 10 ** Math.floor(Math.log10(most));
  const length = tens * ([5, 2].find(times => times * tens <= most) ?? 1);
  const text = length < 1000 ? `${length} m` : `${length / 1000} km`;
  const [left, bottom] = [12, view.height - 12];
  const line = new Path2D(`M${left} ${bottom - 5}v5h${length * metre}v-5`);
  canvas.font = '11px system-ui, sans-serif';
  canvas.textAlign = 'left';
  canvas.textBaseline = 'alphabetic';
  for (const [color, width] of [
    [look.label.edge, 4],
    [look.label.color, 1.5],
  ] as const) {
    canvas.strokeStyle = color;
    canvas.lineWidth = width;
    canvas.stroke(line);
  }
  canvas.strokeStyle = look.label.edge;
  canvas.lineWidth = 3;
  canvas.strokeText(text, left + 5, bottom - 5);
  canvas.fillStyle = look.label.color;
  canvas.fillText(text, left + 5, bottom - 5);
}

/** Whoever moves the map himself ends what moves by itself. */
let motion = 0;
const GLIDE = matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 220;

/** In steps that the eye can follow. */
function zoom(factor: number, around: Point = {x: view.width / 2, y: view.height / 2}) {
  const mine = ++motion;
  const [start, from] = [performance.now(), view.worldSize];
  const step = (now: number) => {
    if (mine !== motion) return;
    const done = GLIDE ? Math.min(1, Math.max(0, now - start) / GLIDE) : 1;
    scaleTo(from * factor ** (1 - (1 - done) ** 2), around);
    if (done < 1) requestAnimationFrame(step);
  };
  requestAnimationFrame(step);
}

function scaleTo(worldSize: number, around: Point) {
  const fixed = fromScreen(view, around);
  const size = Math.min(NEAREST, Math.max(worldSize, view.width, view.height));
  const [x, y] = [around.x - view.width / 2, around.y - view.height / 2];
  show({x: fixed.x - x / size, y: fixed.y - y / size}, size);
}

listen(element, {
  onMove: ({x, y}) => {
    motion++;
    show({x: view.middle.x - x / view.worldSize, y: view.middle.y - y / view.worldSize}, view.worldSize);
  },
  onZoom: (factor, around) => {
    motion++;
    scaleTo(view.worldSize * factor, around);
  },
  onTap: point => void choose(onEarth(fromScreen(view, point))),
});

async function choose(place: Degrees) {
  chosen = place;
  requestDrawing();
  const {latitude, longitude} = place;
  tell({latitude, longtitude: longitude, address: ''});

  const query = new URLSearchParams({latlng: `${latitude},${longitude}`, language});
  const answer = await fetch(`/google/maps/api/geocode/json?${query}`);
  const {results = []} = answer.ok ? await answer.json() : {};
  if (chosen === place && results[0]) tell({address: results[0].formatted_address});
}

/** On phones the application puts a function of its own in the place of the window's. */
const tell = (place: object) =>
  window.parent.postMessage(JSON.stringify({type: 'locationChanged', ...place}), '*');

const placeOf = (latitude?: number | null, longitude?: number | null): Degrees | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number' ? {latitude, longitude} : undefined;

/** What the application may call. */
const commands = {
  postChoosedLatLngToWeb(...[latitude, longitude, ownLatitude, ownLongitude]: (number | null)[]) {
    chosen = placeOf(latitude, longitude);
    own = placeOf(ownLatitude, ownLongitude);
    motion++;
    show(chosen ? onMap(chosen) : view.middle, chosen ? Math.max(STREETS, view.worldSize) : view.worldSize);
  },
  /** Whoever chooses a place wants to see its street, so the own position comes into sight only when it is near. */
  fitMarkers() {
    if (!chosen || !own) return;
    const [one, other] = [onMap(chosen), onMap(own)];
    const size = Math.min(
      view.worldSize,
      (0.7 * view.width) / Math.abs(one.x - other.x),
      (0.6 * view.height) / Math.abs(one.y - other.y),
    );
    if (size > STREETS / 4) show({x: (one.x + other.x) / 2, y: (one.y + other.y) / 2}, size);
  },
  setMapType(type: string) {
    look = type === 'roadmap' ? looks.roadmap : looks.hybrid;
    requestDrawing();
  },
  zoomIn: () => zoom(2),
  zoomOut: () => zoom(0.5),
};

Object.assign(window, commands);

/** In a browser the application cannot reach into this page, and sends what it wants called. */
window.addEventListener('message', ({source, data}) => {
  if (source !== window.parent || !Object.hasOwn(commands, data?.call)) return;
  (commands[data.call as keyof typeof commands] as (...values: unknown[]) => void)(...(data.values ?? []));
});

new ResizeObserver(fitWindow).observe(element);

const read = (file: string) => fetch(file).then(answer => answer.json());

void read('outlines.json').then(outlines => {
  coasts = outlines.coasts.map(shapeOf);
  borders = outlines.borders.map(shapeOf);
  requestDrawing();
});
void read(`places.json?language=${encodeURIComponent(language)}`).then(all => {
  places = all;
  requestDrawing();
});
