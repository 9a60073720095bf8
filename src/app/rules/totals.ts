export const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

export const product = (numbers: readonly number[]): number => numbers.reduce((total, number) => total * number, 1);
