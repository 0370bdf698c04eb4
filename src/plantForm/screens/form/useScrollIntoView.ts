import {useRef} from 'react';
import {AccessibilityInfo, Keyboard, type ScrollView, type TextInput, type View} from 'react-native';
import {scaleSize} from '@/theme/screen';

export type FieldControl = TextInput | View;

/** The space that stays visible above a field, for its title. */
const TITLE_SPACE = scaleSize(32);

/** Missing in a browser, where screen readers follow the focus automatically. */
const {sendAccessibilityEvent} = AccessibilityInfo as Partial<typeof AccessibilityInfo>;

/** Returns functions that register the fields of a form, and that scroll to a field and focus it. */
export function useScrollIntoView<Field extends string>() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const controls = useRef<Partial<Record<Field, FieldControl | null>>>({});

  return {
    scroll,
    /** The ref for the view that contains everything inside the `ScrollView`. */
    content,
    registerField: (field: Field) => (control: FieldControl | null) => {
      controls.current[field] = control;
    },
    scrollToField(field: Field) {
      const control = controls.current[field];
      if (!content.current || !control) return;
      // Otherwise the keyboard of another field would stay open, even if this one needs none.
      Keyboard.dismiss();
      control.focus();
      sendAccessibilityEvent?.(control, 'focus');
      control.measureLayout(content.current, (_left, top) =>
        scroll.current?.scrollTo({y: top - TITLE_SPACE, animated: true}),
      );
    },
  };
}
