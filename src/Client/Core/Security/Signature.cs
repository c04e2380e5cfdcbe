using System.Security.Cryptography;

namespace ZorvPlugin.Security;

/// <summary>Proves that a script or a patch comes from the game's makers.</summary>
public static class Signature
{
    /// <param name="signature">Base64 of an ECDSA signature of the bytes' SHA-256 sum.</param>
    public static bool Verify(ReadOnlySpan<byte> bytes, string signature)
    {
        if (GameClient.BuiltContent.SigningKey is not { } key)
            return false;
        using var maker = ECDsa.Create();
        maker.ImportFromPem(key);
        Span<byte> given = stackalloc byte[256];
        return Convert.TryFromBase64String(signature, given, out var length) && maker.VerifyData(bytes, given[..length], HashAlgorithmName.SHA256);
    }
}
