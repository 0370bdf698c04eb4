/** Scrolls a form to one of its fields, wherever that stands on this screen. */
import {useRef} from 'react';
import type {ScrollView, View} from 'react-native';
import {spacing} from '@/theme/spacing';

export function useInSight<Field extends string>() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const fields = useRef<Partial<Record<Field, View | null>>>({});

  return {
    scroll,
    /** Everything that scrolls stands in it. */
    content,
    keep: (field: Field) => (view: View | null) => {
      fields.current[field] = view;
    },
    bring(field: Field) {
      if (!content.current) return;
      fields.current[field]?.measureLayout(content.current, (_left, top) =>
        scroll.current?.scrollTo({y: top - spacing.s16, animated: true}),
      );
    },
  };
}
