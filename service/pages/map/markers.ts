/*
 * Draws the marks that lie on top of the map: the pin, the user's own position and the scale bar.
 * The map page calls these functions at the end of each drawing, after the sea has been filled in
 * behind the land, so that nothing covers them. Points arrive in screen pixels, while the scale
 * derives its length from the view. The canvas keeps its settings between calls, so each function
 * sets the colours it uses.
 */
import type {LabelStyle} from './labels';
import {getMapWidthInMetres, type Point, type Viewport} from './projection';

type Canvas = CanvasRenderingContext2D;

/** Draws the pin at the selected location. */
export function drawPin(canvas: Canvas, {x, y}: Point) {
  canvas.beginPath();
  canvas.moveTo(x, y);
  canvas.bezierCurveTo(x - 4, y - 12, x - 13, y - 16, x - 13, y - 26);
  // The y axis points down, so this arc from left to right passes over the top and joins the two
  // curves that meet at the tip.
  canvas.arc(x, y - 26, 13, Math.PI, 0);
  canvas.bezierCurveTo(x + 13, y - 16, x + 4, y - 12, x, y);
  canvas.fillStyle = '#EA5514';
  canvas.strokeStyle = '#FFFFFF';
  canvas.lineWidth = 2;
  canvas.fill();
  canvas.stroke();
  drawDot(canvas, {x, y: y - 26}, 5, '#FFFFFF');
}

export function drawOwnPosition(canvas: Canvas, point: Point) {
  // The circles go from large to small, because each one covers the middle of the one before.
  drawDot(canvas, point, 16, '#399C9F33');
  drawDot(canvas, point, 8, '#FFFFFF');
  drawDot(canvas, point, 6, '#399C9F');
}

function drawDot(canvas: Canvas, {x, y}: Point, radius: number, color: string) {
  canvas.beginPath();
  canvas.arc(x, y, radius, 0, 2 * Math.PI);
  canvas.fillStyle = color;
  canvas.fill();
}

/** Draws a scale bar with a round length, such as 500 m. */
export function drawScale(canvas: Canvas, view: Viewport, {color, edge}: LabelStyle) {
  const pixelsPerMetre = view.worldSize / getMapWidthInMetres(view.middle.y);
  const maxLength = 90 / pixelsPerMetre;
  const tens = 10 ** Math.floor(Math.log10(maxLength));
  // Takes the largest of 5, 2 or 1 times a power of ten that fits into 90 pixels. If 750 m fit,
  // `tens` is 100 and the bar shows 500 m, 60 pixels long. If 130 m fit, neither 500 nor 200 does,
  // so it shows 100 m.
  const length = tens * ([5, 2].find(times => times * tens <= maxLength) ?? 1);
  const text = length < 1000 ? `${length} m` : `${length / 1000} km`;
  const [left, bottom] = [12, view.height - 12];
  const line = new Path2D(`M${left} ${bottom - 5}v5h${length * pixelsPerMetre}v-5`);
  canvas.font = '11px system-ui, sans-serif';
  canvas.textAlign = 'left';
  canvas.textBaseline = 'alphabetic';
  canvas.strokeStyle = edge;
  canvas.lineWidth = 4;
  // The wide edge goes first, so that it remains visible as an outline around the thinner line.
  canvas.stroke(line);
  canvas.strokeText(text, left + 5, bottom - 5);
  canvas.strokeStyle = color;
  canvas.lineWidth = 1.5;
  canvas.stroke(line);
  canvas.fillStyle = color;
  canvas.fillText(text, left + 5, bottom - 5);
}
