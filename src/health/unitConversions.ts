const inchCmRatio = 2.54;
const footCmRatio = 30.48;
const footMeterRatio = 3.281;
const meterCmRatio = 100;
const weightRatio = 2.2046226218;
const glucoseRatio = 18;
export const footInchRatio = 12;

// Nothing is rounded here unless a name says so.
export const centimeterToFoot = (centimeters: number) => centimeters / footCmRatio;
export const centimeterToInch = (centimeters: number) => centimeters / inchCmRatio;
export const footToCentimeter = (feet: number) => feet * footCmRatio;
export const inchToCentimeter = (inches: number) => inches * inchCmRatio;
export const inchToFoot = (inches: number) => inches / footInchRatio;
export const meterToCentimeter = (meters: number) => meters * meterCmRatio;
export const meterToFoot = (meters: number) => meters * footMeterRatio;
export const kilogramToPound = (kilograms: number) => kilograms * weightRatio;
export const poundToKilogram = (pounds: number) => pounds / weightRatio;
export const celsiusToFahrenheit = (degrees: number) => (degrees * 9) / 5 + 32;
export const fahrenheitToCelsius = (degrees: number) => ((degrees - 32) * 5) / 9;
export const glucoseMgdlToMmoll = (level: number) => level / glucoseRatio;
export const glucoseMmollToMgdl = (level: number) => level * glucoseRatio;

/** The whole feet. 71.999 inches are 6 feet, as they are shown with two decimals at most. */
export const footPlusInchToFoot = (inches: number) =>
  Math.floor(Math.round(inches * 100) / 100 / footInchRatio);
