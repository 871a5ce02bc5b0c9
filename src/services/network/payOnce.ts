import { tellAccountNews } from '../news';
import { sessionNumber } from '../session/sessionNumber';

const beingPaidFor = new Set<string>();

/**
 * A slow request outlives its page, which can be opened again and offer the same purchase. While one is
 * under way for `purchase`, such as "enquiry 12", a second is not sent but refused with `stillUnderWay`.
 */
export async function payOnce<Reply>(purchase: string, stillUnderWay: string, pay: () => Promise<Reply>) {
  const key = `${sessionNumber()} ${purchase}`;
  if (beingPaidFor.has(key)) return { success: false as const, message: `${stillUnderWay} Please wait.` };
  beingPaidFor.add(key);
  try {
    return await pay();
  } finally {
    beingPaidFor.delete(key);
    tellAccountNews();
  }
}
