import {Animated} from 'react-native';
import {animateTo} from '@/ui/motion';

const MAX_SCALE = 4;
/** A fraction of the viewer's width. A longer drag leads to the next or the previous picture. */
const MIN_SWIPE_DISTANCE = 0.3;
/** Points per second. A faster drag leads to another picture, even if it is shorter. */
const MIN_SWIPE_SPEED = 500;

/** Holds the positions and the zoom of the pictures in `ZoomViewer`, and changes them during a drag or a pinch. */
export function createZoomController() {
  let size = {width: 0, height: 0};
  let index = 0;
  let zoom = {scale: 1, x: 0, y: 0};
  let start = zoom;

  /** `strip` moves the row of all pictures. `scale`, `x` and `y` enlarge and move the current one. */
  const values = {
    strip: new Animated.Value(0),
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  };

  /** Changes the scale and the position within limits, so that an enlarged picture always covers the whole viewer. */
  const setZoom = (scale: number, x: number, y: number) => {
    const newScale = Math.max(1, Math.min(MAX_SCALE, scale));
    const clamp = (length: number, shift: number) => {
      const maxShift = (length * (newScale - 1)) / 2;
      return Math.max(-maxShift, Math.min(maxShift, shift));
    };
    zoom = {scale: newScale, x: clamp(size.width, x), y: clamp(size.height, y)};
    values.scale.setValue(zoom.scale);
    values.x.setValue(zoom.x);
    values.y.setValue(zoom.y);
  };

  const scrollToPicture = () => animateTo(values.strip, -index * size.width, false);

  return {
    values,

    /** Scrolls to a picture and resets its zoom. */
    show(nextIndex: number, nextSize: {width: number; height: number}) {
      index = nextIndex;
      size = nextSize;
      setZoom(1, 0, 0);
      scrollToPicture();
    },

    /** Call this when a drag or a pinch starts: `drag` and `pinch` are relative to the zoom at that time. */
    startGesture() {
      start = zoom;
    },

    /** Moves the enlarged picture, or the row of pictures if none is enlarged. */
    drag(byX: number, byY: number) {
      if (zoom.scale > 1) setZoom(zoom.scale, start.x + byX, start.y + byY);
      else values.strip.setValue(byX - index * size.width);
    },

    /** Returns 1 if the drag leads to the next picture, -1 for the previous one, otherwise 0. */
    endDrag(byX: number, speedX: number): number {
      if (zoom.scale > 1) return 0;
      scrollToPicture();
      const isSwipe = Math.abs(byX) > size.width * MIN_SWIPE_DISTANCE || Math.abs(speedX) > MIN_SWIPE_SPEED;
      return isSwipe ? -Math.sign(byX) : 0;
    },

    /** Multiplies the scale that the picture had at `startGesture`. */
    pinch(factor: number) {
      setZoom(start.scale * factor, zoom.x, zoom.y);
    },
  };
}
