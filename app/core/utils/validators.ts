/*
 * Checks typed text, mostly against patterns built by one helper, and derives the bounds of a
 * calendar from the current year.
 */
import { MAXIMUM_AGE_VALUE, MINIMUM_AGE_VALUE } from '@/core/constants/shared';

/**
 * White space around the text is ignored, but not within it. A value that is no string gives false
 * instead of throwing.
 */
const trimmed = (pattern: RegExp) => (text: string) =>
  typeof text === 'string' && pattern.test(text.trim());

export const isValidEmployeeID = trimmed(/^\d{5,8}$/);
export const isValidEmployeeEmailID = trimmed(/^[A-Za-z\d._%+-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/);
export const isValidMobileNumber = trimmed(/^(\+91)?\d{10}$/);
/**
 * Each lookahead demands one kind of character from the start; the dot then counts 8 to 20
 * characters, but no line break.
 */
export const isValidPassword = trimmed(/^(?=.*\d)(?=.*[!@#$%^&*])(?=.*[a-z])(?=.*[A-Z]).{8,20}$/);
export const isValidStoreId = trimmed(/^[A-Za-z\d]{5,10}$/);

/** The form itself checks the length. */
export const isValidOTP = (text: string): boolean | null =>
  typeof text === 'string' ? /^\d+$/.test(text) : null;

/** Callers trim the text first. */
export const isValidDescription = (text: string): boolean =>
  typeof text === 'string' && text.length >= 1 && text.length <= 500;

export const isValidateFunctionality = (list: readonly unknown[]): boolean =>
  Array.isArray(list) && list.length > 0;

/** The bounds of the date-of-birth calendar: whole calendar years. */
export const ageValidator = () => {
  const year = new Date().getFullYear();
  return {
    minDate: new Date(year - MAXIMUM_AGE_VALUE, 0, 1),
    maxDate: new Date(year - MINIMUM_AGE_VALUE, 11, 31),
  };
};
