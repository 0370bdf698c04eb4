/** Leads to one of the fields of a form, wherever that stands on this screen: by eye, by keys and by ear. */
import {useRef} from 'react';
import {AccessibilityInfo, Keyboard, type ScrollView, type TextInput, type View} from 'react-native';
import {scaleSize} from '@/theme/screen';

export type Control = TextInput | View;

/** For the title above a field. */
const ROOM = scaleSize(32);

/** A browser has no such event, and needs none. */
const {sendAccessibilityEvent} = AccessibilityInfo as Partial<typeof AccessibilityInfo>;

export function useInSight<Field extends string>() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const controls = useRef<Partial<Record<Field, Control | null>>>({});

  return {
    scroll,
    /** Everything that scrolls stands in it. */
    content,
    keep: (field: Field) => (control: Control | null) => {
      controls.current[field] = control;
    },
    bring(field: Field) {
      const control = controls.current[field];
      if (!content.current || !control) return;
      // It may be open for another field.
      Keyboard.dismiss();
      control.focus();
      sendAccessibilityEvent?.(control, 'focus');
      control.measureLayout(content.current, (_left, top) =>
        scroll.current?.scrollTo({y: top - ROOM, animated: true}),
      );
    },
  };
}
