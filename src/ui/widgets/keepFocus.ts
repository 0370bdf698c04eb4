/** In a browser a press beside a text field takes the focus from it. With this it stays where it is. */
export const keepFocus: object = {onMouseDown: (event: {preventDefault(): void}) => event.preventDefault()};
