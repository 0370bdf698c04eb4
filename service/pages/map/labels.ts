/** The names of countries and towns on the map, none over another. */
import {onMap, onScreen, type Point, type View} from './world';

export type NamedPlace = {name: string; latitude: number; longitude: number; isCountry: boolean};

export type LabelLook = {color: string; edge: string};

/** Countries are named from afar, towns from near. */
const isNamed = ({isCountry}: NamedPlace, zoom: number) => (isCountry ? zoom < 6 : zoom >= 5 && zoom < 15);

export function drawLabels(
  canvas: CanvasRenderingContext2D,
  view: View,
  places: NamedPlace[],
  look: LabelLook,
) {
  const zoom = Math.log2(view.worldSize / 256);
  const taken: {point: Point; width: number}[] = [];
  canvas.textAlign = 'center';
  canvas.textBaseline = 'middle';
  canvas.lineJoin = 'round';
  canvas.lineWidth = 3;
  canvas.strokeStyle = look.edge;
  canvas.fillStyle = look.color;
  for (const place of places.filter(one => isNamed(one, zoom))) {
    const point = onScreen(view, onMap(place));
    canvas.font = `${place.isCountry ? 600 : 500} 13px system-ui, sans-serif`;
    const width = canvas.measureText(place.name).width + 12;
    const isFree = taken.every(
      other =>
        Math.abs(other.point.x - point.x) > (other.width + width) / 2 ||
        Math.abs(other.point.y - point.y) > 20,
    );
    if (!isFree) continue;
    taken.push({point, width});
    canvas.strokeText(place.name, point.x, point.y);
    canvas.fillText(place.name, point.x, point.y);
  }
}
