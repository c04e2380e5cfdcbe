using System.Security.Cryptography;

namespace ContentBuilder.Settings;

/// <summary>
/// The secrets of this installation in <c>.keys/</c>: made by the first build, never committed. Each worktree has a
/// copy of the main checkout's.
/// </summary>
static class Keys
{
    /// <summary>The keys that the client gets. The private signing key, Signing.pem, is for the server only.</summary>
    public static readonly string[] Public = ["DESKey.txt", "AESKey.txt", "PackKey.txt", "SQLitePassword.txt", "SigningKey.txt"];

    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public static void Ensure(string root)
    {
        var folder = Path.Combine(root, ".keys");
        if (Directory.Exists(folder))
            return;
        var main = MainCheckout(root);
        if (main != root)
            Ensure(main);

        // The keys are written to a temporary folder and moved, so that another build sees all of them or none.
        var draft = $"{folder}.{Environment.ProcessId}";
        Directory.CreateDirectory(draft);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(draft, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        if (main != root)
            foreach (var file in Directory.EnumerateFiles(Path.Combine(main, ".keys")))
                File.Copy(file, Path.Combine(draft, Path.GetFileName(file)));
        else
            Make(draft);
        try
        {
            Directory.Move(draft, folder);
        }
        catch (IOException) when (Directory.Exists(folder))
        {
            Directory.Delete(draft, true);
        }
    }

    static void Make(string folder)
    {
        void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, name), text);

        // The cipher's key and its initialisation vector, one per line.
        Write("DESKey.txt", $"{Word(8)}\n{Word(8)}");
        Write("AESKey.txt", $"{Word(32)}\n{Word(16)}");
        Write("PackKey.txt", $"{Word(32)}\n{Word(16)}");
        Write("SQLitePassword.txt", Word(32));
        using var pair = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        Write("SigningKey.txt", pair.ExportSubjectPublicKeyInfoPem());
        Write("Signing.pem", pair.ExportPkcs8PrivateKeyPem());
    }

    static string Word(int length) => RandomNumberGenerator.GetString(Letters, length);

    /// <summary>In a worktree <c>.git</c> is a file that names its folder in the main checkout.</summary>
    static string MainCheckout(string root)
    {
        var git = Path.Combine(root, ".git");
        if (!File.Exists(git))
            return root;
        var own = Path.GetFullPath(File.ReadAllText(git).Replace("gitdir:", "").Trim(), root);
        var common = Path.Combine(own, "commondir");
        return File.Exists(common)
            ? Path.GetDirectoryName(Path.GetFullPath(File.ReadAllText(common).Trim(), own))!
            : root;
    }
}
