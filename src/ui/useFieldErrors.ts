import {useRef, useState} from 'react';
import type {TextInput} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';

export type FieldError<Field extends string = string> = {
  field: Field;
  /** The translated text that the user sees. */
  message: string;
};

export type FieldErrorProps = {ref: (input: TextInput | null) => void; fault?: string};

/**
 * Returns functions that mark form fields with an invalid text and focus the first of them. A mark disappears when the
 * user changes the text. Spread `getFieldProps(name)` into the props of each field.
 */
export function useFieldErrors<Field extends string>(texts: Record<Field, string>) {
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});
  const [errors, setErrors] = useState<(FieldError<Field> & {text: string})[]>([]);

  const focus = (field: Field) => inputs.current[field]?.focus();
  /** Marks the fields with these errors, and removes all earlier marks. */
  const showErrors = (...newErrors: FieldError<Field>[]) => {
    setErrors(newErrors.map(error => ({...error, text: texts[error.field]})));
    if (newErrors[0]) focus(newErrors[0].field);
  };
  return {
    focus,
    showErrors,
    /** Marks one field, and also shows the message as a toast. */
    showErrorWithToast(error: FieldError<Field>) {
      showErrors(error);
      showToast(error.message);
    },
    getFieldProps: (field: Field): FieldErrorProps => ({
      ref: input => void (inputs.current[field] = input),
      fault: errors.find(error => error.field === field && error.text === texts[field])?.message,
    }),
  };
}

/**
 * Returns the props with which screen readers announce an invalid text. Phones ignore `aria-invalid`, but read the
 * hint.
 */
export const getInvalidFieldProps = (fault: string | undefined) =>
  fault === undefined ? {} : {'aria-invalid': true, accessibilityHint: fault};
