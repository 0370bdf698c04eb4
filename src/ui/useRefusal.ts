/**
 * Marks the fields whose text was refused and puts the cursor into the first. The mark stays until the text changes.
 * Each field takes `{...refusal.of(name)}`.
 */
import {useRef, useState} from 'react';
import type {TextInput} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';

export type Fault<Field extends string = string> = {
  field: Field;
  /** Says what is wrong, in the words that the user reads. */
  message: string;
};

export type RefusedField = {ref: (input: TextInput | null) => void; fault?: string};

export function useRefusal<Field extends string>(texts: Record<Field, string>) {
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});
  const [refused, setRefused] = useState<(Fault<Field> & {text: string})[]>([]);

  const focus = (field: Field) => inputs.current[field]?.focus();
  /** Earlier marks go, so without a fault none is left. */
  const refuse = (...faults: Fault<Field>[]) => {
    setRefused(faults.map(fault => ({...fault, text: texts[fault.field]})));
    if (faults[0]) focus(faults[0].field);
  };
  return {
    focus,
    refuse,
    /** The same, with the reason in sight. */
    explain(fault: Fault<Field>) {
      refuse(fault);
      showToast(fault.message);
    },
    of: (field: Field): RefusedField => ({
      ref: input => void (inputs.current[field] = input),
      fault: refused.find(fault => fault.field === field && fault.text === texts[field])?.message,
    }),
  };
}

/** What people who hear the screen are told of a refused text. Phones know no such state, so there it is the reason. */
export const spokenFault = (fault: string | undefined) =>
  fault === undefined ? {} : {'aria-invalid': true, accessibilityHint: fault};
