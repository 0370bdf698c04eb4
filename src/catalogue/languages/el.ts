/** The Greek table. What it lacks shows in English. */
import type {MessageTable} from '@/catalogue/messageTable';

export const messages: MessageTable = {
  app_name: 'Vantrelo',
};
