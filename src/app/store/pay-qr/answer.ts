/** Marks in the answer: an address to be opened, or a picture's. Anything else is the text of a code. */
export const REDIRECT = 'redirect_qr&';
export const IMAGE = 'image_qr&';
