/**
 * Marks the field whose text was refused and puts the cursor back into it. The mark stays until the text changes.
 * Each field takes `{...refusal.of(name)}`.
 */
import {useRef, useState} from 'react';
import type {TextInput} from 'react-native';

export type Fault<Field extends string = string> = {
  field: Field;
  /** Says what is wrong, in the words that the user reads. */
  message: string;
};

export type RefusedField = {ref: (input: TextInput | null) => void; fault?: string};

export function useRefusal<Field extends string>(texts: Record<Field, string>) {
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});
  const [refused, setRefused] = useState<Fault<Field> & {text: string}>();

  const focus = (field: Field) => inputs.current[field]?.focus();
  return {
    focus,
    refuse(fault: Fault<Field>) {
      setRefused({...fault, text: texts[fault.field]});
      focus(fault.field);
    },
    of: (field: Field): RefusedField => ({
      ref: input => void (inputs.current[field] = input),
      fault: refused?.field === field && refused.text === texts[field] ? refused.message : undefined,
    }),
  };
}

/** What people who hear the screen are told of a refused text. Phones know no such state, so there it is the reason. */
export const spokenFault = (fault: string | undefined) =>
  fault === undefined ? {} : {'aria-invalid': true, accessibilityHint: fault};
