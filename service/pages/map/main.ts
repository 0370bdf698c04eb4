/**
 * The map page, on which users select the location of a plant. The application calls the functions in `commands`,
 * and receives a message when the user taps a location.
 */
import {listenToGestures} from './gestures';
import {drawLabels, type NamedPlace} from './labels';
import {drawOwnPosition, drawPin, drawScale} from './markers';
import {
  screenToMapPoint,
  toCoordinates,
  toMapPoint,
  toScreenPoint,
  getMapWidthInMetres,
  type Coordinates,
  type Point,
  type Viewport,
} from './projection';
import {createShape, traceShapes, type Shape} from './shapes';
import {mapStyles} from './styles';
import {drawTown} from './town';

const element = document.querySelector('canvas')!;
const canvas = element.getContext('2d')!;
const language = new URLSearchParams(location.search).get('language') ?? 'en';
document.documentElement.lang = language;

const fetchJson = (address: string) => fetch(address).then(answer => answer.json());

let coasts: Shape[] = [];
let borders: Shape[] = [];
let places: NamedPlace[] = [];
let mapStyle = mapStyles.hybrid;
let selectedLocation: Coordinates | undefined;
let ownPosition: Coordinates | undefined;

/** The width of the whole world in pixels: when streets are clearly visible, and at the highest zoom level. */
const STREET_WORLD_SIZE = 256 * 2 ** 17;
const MAX_WORLD_SIZE = 256 * 2 ** 20;
const view: Viewport = {middle: toMapPoint({latitude: 30, longitude: 12}), worldSize: 1, width: 0, height: 0};

function fitWindow() {
  view.width = element.clientWidth;
  view.height = element.clientHeight;
  element.width = view.width * devicePixelRatio;
  element.height = view.height * devicePixelRatio;
  moveTo(view.middle, view.worldSize);
}

/** Moves and scales the map, but only as far as it still fills the window. */
function moveTo(middle: Point, worldSize: number) {
  view.worldSize = Math.min(MAX_WORLD_SIZE, Math.max(worldSize, view.width, view.height));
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

  canvas.fillStyle = mapStyle.land;
  canvas.beginPath();
  if (coasts.length > 0) traceShapes(canvas, view, coasts);
  else canvas.rect(0, 0, view.width, view.height);
  canvas.fill('evenodd');
  drawTownLand();

  // Streets and borders are drawn only on land, and the sea below everything else.
  canvas.globalCompositeOperation = 'source-atop';
  drawTown(canvas, view, mapStyle.town);
  canvas.strokeStyle = mapStyle.border;
  canvas.lineWidth = 1.2;
  canvas.beginPath();
  traceShapes(canvas, view, borders);
  canvas.stroke();
  canvas.globalCompositeOperation = 'destination-over';
  canvas.fillStyle = mapStyle.sea;
  canvas.fillRect(0, 0, view.width, view.height);

  canvas.globalCompositeOperation = 'source-over';
  drawLabels(canvas, view, places, mapStyle.label);
  drawScale(canvas, view, mapStyle.label);
  if (ownPosition) drawOwnPosition(canvas, toScreenPoint(view, toMapPoint(ownPosition)));
  if (selectedLocation) drawPin(canvas, toScreenPoint(view, toMapPoint(selectedLocation)));
}

/** Draws land around all towns, because the rough outlines put some coastal towns into the sea. */
function drawTownLand() {
  const metre = view.worldSize / getMapWidthInMetres(view.middle.y);
  canvas.beginPath();
  for (const place of places) {
    const {x, y} = toScreenPoint(view, toMapPoint(place));
    canvas.moveTo(x, y);
    canvas.arc(x, y, 8000 * metre, 0, 2 * Math.PI);
  }
  canvas.fill();
}

/** The target of the current zoom animation. Undefined when it ends, or when the user moves the map. */
let zoomTarget: {worldSize: number} | undefined;
const ZOOM_DURATION = matchMedia('(prefers-reduced-motion: reduce)').matches ? 1 : 220;

/** Zooms with an animation. If it is called again before the animation ends, the factors are multiplied. */
function zoom(factor: number, around: Point = {x: view.width / 2, y: view.height / 2}) {
  const mine = {worldSize: Math.min(MAX_WORLD_SIZE, (zoomTarget ?? view).worldSize * factor)};
  zoomTarget = mine;
  const [start, from] = [performance.now(), view.worldSize];
  const step = (now: number) => {
    if (zoomTarget !== mine) return;
    const done = Math.min(1, Math.max(0, now - start) / ZOOM_DURATION);
    scaleTo(from * (mine.worldSize / from) ** (1 - (1 - done) ** 2), around);
    if (done < 1) requestAnimationFrame(step);
    else zoomTarget = undefined;
  };
  requestAnimationFrame(step);
}

function scaleTo(worldSize: number, around: Point) {
  const fixed = screenToMapPoint(view, around);
  const size = Math.min(MAX_WORLD_SIZE, Math.max(worldSize, view.width, view.height));
  const [x, y] = [around.x - view.width / 2, around.y - view.height / 2];
  moveTo({x: fixed.x - x / size, y: fixed.y - y / size}, size);
}

listenToGestures(element, {
  onMove: ({x, y}) => {
    zoomTarget = undefined;
    moveTo({x: view.middle.x - x / view.worldSize, y: view.middle.y - y / view.worldSize}, view.worldSize);
  },
  onZoom: (factor, around) => {
    zoomTarget = undefined;
    scaleTo(view.worldSize * factor, around);
  },
  onDoubleTap: at => zoom(2, at),
  onTap: point => void selectLocation(toCoordinates(screenToMapPoint(view, point))),
});

async function selectLocation(place: Coordinates) {
  selectedLocation = place;
  requestDrawing();
  const {latitude, longitude} = place;
  sendToApplication({latitude, longtitude: longitude, address: ''});

  const address = await fetchAddress(place).catch(() => undefined);
  if (address && selectedLocation === place) sendToApplication({address});
}

async function fetchAddress({latitude, longitude}: Coordinates): Promise<string | undefined> {
  const query = new URLSearchParams({latlng: `${latitude},${longitude}`, language});
  const {results} = await fetchJson(`/google/maps/api/geocode/json?${query}`);
  return results?.[0]?.formatted_address;
}

/**
 * Sends a message to the application. On phones, `window.parent` is `window`, where the application replaces
 * `postMessage`.
 */
const sendToApplication = (place: object) =>
  window.parent.postMessage(JSON.stringify({type: 'locationChanged', ...place}), '*');

const createLocation = (latitude?: number | null, longitude?: number | null): Coordinates | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number' ? {latitude, longitude} : undefined;

/** The functions that the application can call: by scripts on phones, by messages in a browser. */
const commands: Record<string, (...values: any[]) => void> = {
  postChoosedLatLngToWeb(...[latitude, longitude, ownLatitude, ownLongitude]: (number | null)[]) {
    selectedLocation = createLocation(latitude, longitude);
    ownPosition = createLocation(ownLatitude, ownLongitude);
    zoomTarget = undefined;
    moveTo(
      selectedLocation ? toMapPoint(selectedLocation) : view.middle,
      selectedLocation ? Math.max(STREET_WORLD_SIZE, view.worldSize) : view.worldSize,
    );
  },
  /**
   * Shows both the selected location and the user's position, unless they are so far apart that streets would
   * disappear.
   */
  fitMarkers() {
    if (!selectedLocation || !ownPosition) return;
    const [one, other] = [toMapPoint(selectedLocation), toMapPoint(ownPosition)];
    const size = Math.min(
      view.worldSize,
      (0.7 * view.width) / Math.abs(one.x - other.x),
      (0.6 * view.height) / Math.abs(one.y - other.y),
    );
    if (size > STREET_WORLD_SIZE / 4) moveTo({x: (one.x + other.x) / 2, y: (one.y + other.y) / 2}, size);
  },
  setMapType(type: string) {
    mapStyle = type === 'roadmap' ? mapStyles.roadmap : mapStyles.hybrid;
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

void fetchJson('outlines.json').then(outlines => {
  coasts = outlines.coasts.map(createShape);
  borders = outlines.borders.map(createShape);
  requestDrawing();
});
void fetchJson(`places.json?language=${encodeURIComponent(language)}`).then(all => {
  places = all;
  requestDrawing();
});
