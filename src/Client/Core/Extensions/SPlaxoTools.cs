/*
 * Removes U+0020 spaces from a string; tabs and line breaks stay.
 */
namespace GameClient;

public static class SPlaxoTools
{
    public static string RemoveSpaceInString(this string ori) => ori.Replace(" ", "");
}
