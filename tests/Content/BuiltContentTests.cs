/*
 * Checks that the built content and its keys fit together. The settings file must decrypt with the
 * built DES key, and what the private PEM key signs must verify with the public key of the
 * content. The private key is read from a .keys folder two levels above the content folder, and no
 * file directly in the content folder may hold the text of one.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using GameClient;

namespace Tests;

public class BuiltContentTests
{
    [Fact]
    public void The_client_can_read_its_settings_with_the_built_keys()
    {
        var (key, iv) = BuiltContent.Cipher("DESKey")!.Value;
        using var des = DES.Create();
        des.Key = Encoding.ASCII.GetBytes(key);
        // DES takes a key and an IV of 8 bytes each. ASCII turns each character into one byte, so
        // both texts must be 8 characters long.
        var settings = des.DecryptCbc(File.ReadAllBytes(Path.Combine(BuiltContent.Folder, BuiltContent.Settings)), Encoding.ASCII.GetBytes(iv));

        Assert.Equal("Local", JsonDocument.Parse(settings).RootElement.GetProperty("Environment").GetString());
        Assert.Equal((32, 16), (BuiltContent.Cipher("PackKey")!.Value.Key.Length, BuiltContent.Cipher("PackKey")!.Value.IV.Length));
        Assert.Null(BuiltContent.Cipher("Nothing"));
    }

    [Fact]
    public void The_private_key_signs_for_the_public_one_and_stays_out_of_the_content()
    {
        var keys = Path.GetFullPath("../../.keys", BuiltContent.Folder);
        using var server = ECDsa.Create();
        server.ImportFromPem(File.ReadAllText(Path.Combine(keys, "Signing.pem")));
        using var client = ECDsa.Create();
        client.ImportFromPem(BuiltContent.SigningKey);

        var script = "return 1"u8.ToArray();
        Assert.True(client.VerifyData(script, server.SignData(script, HashAlgorithmName.SHA256), HashAlgorithmName.SHA256));
        Assert.DoesNotContain(Directory.EnumerateFiles(BuiltContent.Folder), file => File.ReadAllText(file).Contains("PRIVATE KEY"));
    }
}
