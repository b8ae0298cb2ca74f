/**
 * After a journey the phones' JavaScript engine stays in its old time zone: it asks the system only
 * for dates far from those that it remembers. Some fifty of these make it forget all others.
 */
export function followTimeZone(): void {
  for (let i = 0; i < 50; i++) new Date(Math.random() * 1e12).getHours();
  new Date().getHours();
}
