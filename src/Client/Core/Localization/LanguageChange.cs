/*
 * Passes listeners the language before an assignment, then the one after.
 */
namespace ZorvPlugin.Localization;

public delegate void LanguageChange(LanguageEnum oldLanguage, LanguageEnum newLanguage);
