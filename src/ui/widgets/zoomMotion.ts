/** Where the pictures of the zoom viewer stand, and how fingers move them. */
import {Animated} from 'react-native';
import {glide} from '@/ui/motion';

const LARGEST_SCALE = 4;
/** A swipe counts from this part of the width on, or from this speed in points a second. */
const SWIPE_PART = 0.3;
const SWIPE_SPEED = 500;

export function createZoomMotion() {
  let size = {width: 0, height: 0};
  let index = 0;
  let zoom = {scale: 1, x: 0, y: 0};
  let start = zoom;

  /** The row of pictures, and the place and scale of the one shown. */
  const values = {
    strip: new Animated.Value(0),
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  };

  /** The edges of an enlarged picture stay outside the frame. */
  const place = (scale: number, x: number, y: number) => {
    const next = Math.max(1, Math.min(LARGEST_SCALE, scale));
    const within = (length: number, shift: number) => {
      const reach = (length * (next - 1)) / 2;
      return Math.max(-reach, Math.min(reach, shift));
    };
    zoom = {scale: next, x: within(size.width, x), y: within(size.height, y)};
    values.scale.setValue(zoom.scale);
    values.x.setValue(zoom.x);
    values.y.setValue(zoom.y);
  };

  const settle = () => glide(values.strip, -index * size.width, false);

  return {
    values,

    /** Brings a picture into the frame, at its own size. */
    show(nextIndex: number, nextSize: {width: number; height: number}) {
      index = nextIndex;
      size = nextSize;
      place(1, 0, 0);
      settle();
    },

    begin() {
      start = zoom;
    },

    /** Moves an enlarged picture, else the row of pictures. */
    drag(byX: number, byY: number) {
      if (zoom.scale > 1) place(zoom.scale, start.x + byX, start.y + byY);
      else values.strip.setValue(byX - index * size.width);
    },

    /** By how many pictures the drag has gone on: -1, 0 or 1. */
    endDrag(byX: number, speedX: number): number {
      if (zoom.scale > 1) return 0;
      settle();
      const isSwipe = Math.abs(byX) > size.width * SWIPE_PART || Math.abs(speedX) > SWIPE_SPEED;
      return isSwipe ? -Math.sign(byX) : 0;
    },

    /** Enlarges by a factor, counted from the last `begin`. */
    pinch(factor: number) {
      place(start.scale * factor, zoom.x, zoom.y);
    },
  };
}
