/** The factor, and for degrees the offset, from the unit that the service keeps to another one. */
const units: Record<number, {factor: number; offset?: number}> = {
  1: {factor: 1}, // degrees Celsius
  2: {factor: 1.8, offset: 32}, // degrees Fahrenheit
  3: {factor: 1}, // beats a minute
  4: {factor: 1}, // millimetres of mercury
  5: {factor: 1}, // percent
  6: {factor: 1 / 18.0182}, // millimoles of glucose a litre
  7: {factor: 1}, // kilogram
  8: {factor: 2.2046226218}, // pound
  9: {factor: 1 / 30.48}, // foot
  10: {factor: 1 / 2.54}, // inch
  11: {factor: 0.01}, // metre
  12: {factor: 1}, // centimetre
  13: {factor: 1}, // milligrams of glucose a decilitre
  14: {factor: 1}, // litres a minute
  15: {factor: 1}, // litres
};

const unitOf = (unitId: number) => units[unitId] ?? {factor: Number.NaN};

export const toUnit = (kept: number, unitId: number) => {
  const {factor, offset = 0} = unitOf(unitId);
  return kept * factor + offset;
};

export const fromUnit = (value: number, unitId: number) => {
  const {factor, offset = 0} = unitOf(unitId);
  return (value - offset) / factor;
};
