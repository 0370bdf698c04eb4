/** The action that `SuccessPage` confirms. It determines the image, and the page that the button opens. */
export const OptionType = {LogoutAccount: 1, SendEmail: 2} as const;
