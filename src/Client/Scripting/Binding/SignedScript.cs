using System.Text;
using ZorvPlugin.Security;

namespace GameClient.Scripting;

/// <summary>Scripts from a server: the first line is "--" and the signature, in Base64, of all that follows it.</summary>
public static class SignedScript
{
    /// <summary>Whether the text has a valid signature. Unsigned scripts must not run.</summary>
    public static bool IsGenuine(string script) =>
        script.StartsWith("--") && script.IndexOf('\n') is > 0 and var end && Signature.Verify(Encoding.UTF8.GetBytes(script[(end + 1)..]), script[2..end].Trim());
}
