import { within } from './within';

/** Copies a text; call it from a tap. False when the browser refuses. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await within(1000, navigator.clipboard.writeText(text));
    return true;
  } catch {
    return copyBySelection(text);
  }
}

/** Pages without https have no clipboard service. */
function copyBySelection(text: string): boolean {
  const area = document.createElement('textarea');
  area.value = text;
  area.style.position = 'fixed';
  area.style.opacity = '0';
  document.body.append(area);
  area.select();
  const copied = document.execCommand('copy');
  area.remove();
  return copied;
}
