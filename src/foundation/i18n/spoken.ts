/**
 * Names of controls that show only an icon, for people who hear the screen. The printed texts have
 * no words for them.
 */
const english = {
  back: 'Back',
  clear: 'Clear',
  close: 'Close',
  hidePassword: 'Hide password',
  next: 'Next',
  previous: 'Previous',
  refresh: 'Refresh',
  remove: 'Remove',
  showPassword: 'Show password',
  tryAgain: 'Try again',
} as const;

export const spoken = (name: keyof typeof english): string => english[name];
