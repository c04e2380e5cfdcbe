/*
 * Mirrors the .lua files below LuaScript into the output under the same relative paths. Those
 * directly in that folder are copied as they are; those in subfolders are encrypted with DES in
 * CBC mode and written as Base64 text.
 */
using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder.Scripts;

/// <summary>Copies the scripts. Those in folders belong to assemblies and are encrypted.</summary>
sealed class ScriptStep : IBuildStep
{
    public const string Folder = "LuaScript";

    public string Name => "scripts";

    /// <summary>
    /// The key file counts as an input, so that a new key encrypts the scripts again.
    /// </summary>
    public IEnumerable<string> Inputs => [Folder, "../.keys/DESKey.txt"];

    public void Run(string content, string output, Report report)
    {
        // The first line is the key, the second the initialisation vector; DES needs 8 bytes for
        // each.
        var cipher = File.ReadAllLines(Path.Combine(content, "../.keys/DESKey.txt"));
        using var des = DES.Create();
        des.Key = Encoding.ASCII.GetBytes(cipher[0]);
        var scripts = Path.Combine(content, Folder);
        foreach (var file in Directory.EnumerateFiles(scripts, "*.lua", SearchOption.AllDirectories))
        {
            var target = Path.Combine(output, Path.GetRelativePath(content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            if (Path.GetDirectoryName(file) == scripts)
                File.Copy(file, target);
            else
                File.WriteAllText(target, Convert.ToBase64String(des.EncryptCbc(File.ReadAllBytes(file), Encoding.ASCII.GetBytes(cipher[1]))));
        }
    }
}
