import {type Point, toMapPoint, toScreenPoint, type Viewport} from './projection';

export type NamedPlace = {name: string; latitude: number; longitude: number; isCountry: boolean};

export type LabelStyle = {color: string; edge: string};

/** Countries have labels when the user has zoomed out, towns when the user has zoomed in. */
const isLabelVisible = ({isCountry}: NamedPlace, zoom: number) =>
  isCountry ? zoom < 6 : zoom >= 5 && zoom < 15;

/** Draws the names of countries and towns, without those that would overlap another. */
export function drawLabels(
  canvas: CanvasRenderingContext2D,
  view: Viewport,
  places: NamedPlace[],
  style: LabelStyle,
) {
  const zoom = Math.log2(view.worldSize / 256);
  const drawnLabels: {point: Point; width: number}[] = [];
  canvas.textAlign = 'center';
  canvas.textBaseline = 'middle';
  canvas.lineJoin = 'round';
  canvas.lineWidth = 3;
  canvas.strokeStyle = style.edge;
  canvas.fillStyle = style.color;
  for (const place of places.filter(one => isLabelVisible(one, zoom))) {
    const point = toScreenPoint(view, toMapPoint(place));
    canvas.font = `${place.isCountry ? 600 : 500} 13px system-ui, sans-serif`;
    const width = canvas.measureText(place.name).width + 12;
    const isFree = drawnLabels.every(
      other =>
        Math.abs(other.point.x - point.x) > (other.width + width) / 2 ||
        Math.abs(other.point.y - point.y) > 20,
    );
    if (!isFree) continue;
    drawnLabels.push({point, width});
    canvas.strokeText(place.name, point.x, point.y);
    canvas.fillText(place.name, point.x, point.y);
  }
}
