/*
 * Lists the languages; each needs a LanguagePath entry, or selecting it throws.
 */
namespace ZorvPlugin.Localization;

public enum LanguageEnum
{
    Unkonwn = 0,
    zh_CN = 1000,
    zh_TW = 1001,
    en_US = 2000,
}
