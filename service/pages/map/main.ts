/**
 * A map on which one chooses the place of a plant. The application around it calls the functions in `commands`, and hears
 * each place that somebody taps.
 */
import {listen} from './gestures';
import {drawLabels, type NamedPlace} from './labels';
import {looks} from './looks';
import {drawOwnPosition, drawPin, drawScale} from './marks';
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

const read = (address: string) => fetch(address).then(answer => answer.json());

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
  if (coasts.length > 0) trace(canvas, view, coasts);
  else canvas.rect(0, 0, view.width, view.height);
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
  drawScale(canvas, view, look.label);
  if (own) drawOwnPosition(canvas, onScreen(view, onMap(own)));
  if (chosen) drawPin(canvas, onScreen(view, onMap(chosen)));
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

/** Where the map glides to. Whoever moves it himself ends that. */
let goal: {worldSize: number} | undefined;
const GLIDE = matchMedia('(prefers-reduced-motion: reduce)').matches ? 1 : 220;

/** In steps that the eye can follow. Those that are asked for while it glides add up. */
function zoom(factor: number, around: Point = {x: view.width / 2, y: view.height / 2}) {
  const mine = {worldSize: Math.min(NEAREST, (goal ?? view).worldSize * factor)};
  goal = mine;
  const [start, from] = [performance.now(), view.worldSize];
  const step = (now: number) => {
    if (goal !== mine) return;
    const done = Math.min(1, Math.max(0, now - start) / GLIDE);
    scaleTo(from * (mine.worldSize / from) ** (1 - (1 - done) ** 2), around);
    if (done < 1) requestAnimationFrame(step);
    else goal = undefined;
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
    goal = undefined;
    show({x: view.middle.x - x / view.worldSize, y: view.middle.y - y / view.worldSize}, view.worldSize);
  },
  onZoom: (factor, around) => {
    goal = undefined;
    scaleTo(view.worldSize * factor, around);
  },
  onDoubleTap: at => zoom(2, at),
  onTap: point => void choose(onEarth(fromScreen(view, point))),
});

async function choose(place: Degrees) {
  chosen = place;
  requestDrawing();
  const {latitude, longitude} = place;
  tell({latitude, longtitude: longitude, address: ''});

  const address = await addressAt(place).catch(() => undefined);
  if (address && chosen === place) tell({address});
}

async function addressAt({latitude, longitude}: Degrees): Promise<string | undefined> {
  const query = new URLSearchParams({latlng: `${latitude},${longitude}`, language});
  const {results} = await read(`/google/maps/api/geocode/json?${query}`);
  return results?.[0]?.formatted_address;
}

/** On phones the application puts a function of its own in the place of the window's. */
const tell = (place: object) =>
  window.parent.postMessage(JSON.stringify({type: 'locationChanged', ...place}), '*');

const placeOf = (latitude?: number | null, longitude?: number | null): Degrees | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number' ? {latitude, longitude} : undefined;

/** What the application may call, by scripts on phones and by messages in a browser. */
const commands: Record<string, (...values: any[]) => void> = {
  postChoosedLatLngToWeb(...[latitude, longitude, ownLatitude, ownLongitude]: (number | null)[]) {
    chosen = placeOf(latitude, longitude);
    own = placeOf(ownLatitude, ownLongitude);
    goal = undefined;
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

window.addEventListener('message', ({source, data}) => {
  if (source === window.parent && Object.hasOwn(commands, data?.call)) commands[data.call]!(...data.values);
});

new ResizeObserver(fitWindow).observe(element);

void read('outlines.json').then(outlines => {
  coasts = outlines.coasts.map(shapeOf);
  borders = outlines.borders.map(shapeOf);
  requestDrawing();
});
void read(`places.json?language=${encodeURIComponent(language)}`).then(all => {
  places = all;
  requestDrawing();
});
