/** Props for a control beside a text field: in a browser, a press on it does not take the focus from the field. */
export const keepFocusProps: object = {
  onMouseDown: (event: {preventDefault(): void}) => event.preventDefault(),
};
