/*
 * Redirects BuiltContent.Folder to the test's folder and fills it with the public keys that
 * downloads are checked against. Derived tests then place files in the download folder, with or
 * without a signature, and Pack makes zip content for them.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using GameClient;
using ZorvPlugin.Update;

namespace Tests;

/// <summary>The base for tests of downloaded updates, with its own content folder and signing key.</summary>
public abstract class DownloadTest : ContentTest
{
    /// <summary>The folder of the game's built content.</summary>
    protected readonly string BuiltFolder = BuiltContent.Folder;
    readonly ECDsa maker = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    protected DownloadTest()
    {
        Template.AddClasses(typeof(ResManager).Assembly);
        // Must come before SigningKey.txt is written: the pattern matches that name too, and
        // File.Copy fails if the target exists.
        foreach (var key in Directory.EnumerateFiles(BuiltFolder, "*Key.txt"))
            File.Copy(key, Path.Combine(Folder, Path.GetFileName(key)));
        Write("SigningKey.txt", maker.ExportSubjectPublicKeyInfoPem());
        BuiltContent.Folder = Folder;
        Directory.CreateDirectory(ResManager.FullDownloadDir);
    }

    protected static void Download(string name, byte[] bytes) => File.WriteAllBytes(ResManager.FullDownloadDir + name, bytes);

    protected void DownloadSigned(string name, byte[] bytes)
    {
        Download(name, bytes);
        File.WriteAllText(ResManager.FullDownloadDir + name + ".sign", Sign(bytes));
    }

    protected string Sign(byte[] bytes) => Convert.ToBase64String(maker.SignData(bytes, HashAlgorithmName.SHA256));

    protected static byte[] Pack(string path, string text)
    {
        var bytes = new MemoryStream();
        // The zip is complete only once writer and archive are disposed, so the bytes are read
        // after this block.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(zip.CreateEntry(path).Open()))
            writer.Write(text);
        return bytes.ToArray();
    }

    public override void Dispose()
    {
        // The folder is static and would otherwise stay redirected for later tests.
        BuiltContent.Folder = BuiltFolder;
        base.Dispose();
    }
}
