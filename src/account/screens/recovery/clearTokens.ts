/** Until the new password has been used there is no sign-in, neither a real one nor one lent for a code. */
import {clearToken, clearTokenTemp} from '@/foundation/storage/tokens';

export async function clearTokens(): Promise<void> {
  await clearToken();
  await clearTokenTemp();
}
