/** What has succeeded, and with it where the button of the result page leads. */
export const OptionType = {LogoutAccount: 1, SendEmail: 2} as const;
