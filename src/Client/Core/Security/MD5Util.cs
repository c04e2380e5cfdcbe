/*
 * Computes MD5 sums of texts, bytes and files, and compares strings without regard to case, which
 * suits sums written in either case.
 */
using System.Security.Cryptography;
using System.Text;

namespace ZorvPlugin.Security;

/// <summary>MD5 sums as 32 lower-case hexadecimal digits.</summary>
public static class MD5Util
{
    public static string GetMD5(string text) => GetMD5(Encoding.UTF8.GetBytes(text));
    public static string GetMD5(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    public static string GetMD5ForFile(string filePath)
    {
        // Hashed as a stream, so a large file is not loaded whole.
        using var file = File.OpenRead(filePath);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    public static bool EqualIgnoreCase(this string? thiz, string? other) => string.Equals(thiz, other, StringComparison.OrdinalIgnoreCase);
}
