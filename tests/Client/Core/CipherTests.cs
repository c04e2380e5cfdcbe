/*
 * Compares the DES, AES and MD5 helpers with fixed results and reads the ciphers back. The later
 * tests cover the layers that store settings: StringEncryption, and PlayerPrefsAES on top of
 * Preferences. Those two differ from the plain helpers in how they treat unusable keys or values,
 * which they pass over without an exception.
 */
using GameUI;
using ZorvPlugin.Security;

namespace Tests;

/// <summary>The expected ciphers were made with openssl.</summary>
public class CipherTests : GameTest
{
    [Theory]
    [InlineData("晓钟录 dawn", "QcbFIEWufo4i/ZIERPE1YA==")]
    [InlineData("12345678", "brjx5p671h2TfxB79QA2Zu==")] // A full block is followed by a block of padding.
    public void DES_texts(string text, string cipher)
    {
        Assert.Equal(cipher, DESUtil.Encrypt(text, "k3y-Dawn", "iv-12345"));
        Assert.Equal(text, DESUtil.Decrypt(cipher, "k3y-Dawn", "iv-12345"));
    }

    [Theory]
    [InlineData("晓钟录", "sixteen byte key", "w3+aFwHXK4IwzM1Qo8W9Kg==")]
    [InlineData("晓钟录", "0123456789abcdef0123456789abcdef", "p7lqzAOVlc4ej7rQXK523h==")]
    [InlineData("0123456789abcdef", "sixteen byte key", "BrFOjAbOn9jkrEB8+DI6Lg==")]
    [InlineData("", "sixteen byte key", "")]
    public void AES_texts(string text, string key, string cipher)
    {
        // The 16 letters of the third row give 16 bytes of cipher, a single block, so no block of
        // padding follows a full one here, unlike with DES above.
        Assert.Equal(cipher, AESUtil.Encrypt(text, key, "sixteen byte iv."));
        Assert.Equal(text, AESUtil.Decrypt(cipher, key, "sixteen byte iv."));
    }

    [Fact]
    public void AES_bytes_take_any_key_and_tell_failures_by_none()
    {
        var cipher = Convert.FromHexString("b1a2129951eb96a582a28093e3a58c11");

        // Neither text has a length that AES itself accepts, so the byte overload has to fit them
        // to size, and in the same way for both directions.
        Assert.Equal(cipher, AESUtil.Encrypt([1, 2, 3], "short", "iv"));
        Assert.Equal([1, 2, 3], AESUtil.Decrypt(cipher, "short", "iv"));
        // Fifteen bytes are not a whole block of 16; the failure comes back as null and is not
        // thrown.
        Assert.Null(AESUtil.Decrypt(cipher[..15], "short", "iv"));
    }

    [Fact]
    public void Digests()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", MD5Util.GetMD5(""));
        Assert.Equal("da3fde793770dbc3658942261ecaf5ad", MD5Util.GetMD5("晓钟录"));
        Assert.Equal("8F00B204E9800998", StringEncryption.GetMd5_16(""));
        // The digest is taken over encoded bytes, so the same text gives another result in gb2312
        // than in utf-8.
        Assert.Equal("09bed04f5c485625f257fa93fd4f79e4", StringEncryption.GetMD5_32("晓钟录", "gb2312"));
        Assert.Equal("da3fde793770dbc3658942261ecaf5ad", StringEncryption.GetMD5_32("晓钟录", "utf-8"));
    }

    [Theory]
    [InlineData("Plomkate", "ObpH9/qgDyc=")]
    [InlineData("Plomkate and more", "ObpH9/qgDyc=")]
    [InlineData("Plomkat", "value")]
    public void Settings_read_back_with_any_key_that_wrote_them(string key, string stored)
    {
        // Only the first eight letters of the key count, so the first two rows share a cipher. A
        // key of seven can not encipher, and the text passes through unchanged both ways.
        Assert.Equal(stored, StringEncryption.EncryptDES("value", key));
        Assert.Equal("value", StringEncryption.DecryptDES(stored, key));
    }

    [Fact]
    public void Enciphered_preferences()
    {
        PlayerPrefsAES.SetBool("sound", true);
        PlayerPrefsAES.SetLong("seen", 1L << 40);
        PlayerPrefsAES.SetFloat("volume", .25f);
        PlayerPrefsAES.SetString("name", "晓");
        PlayerPrefsAES.SetString("empty", "");

        Assert.True(PlayerPrefsAES.GetBool("sound", false));
        Assert.Equal(1L << 40, PlayerPrefsAES.GetLong("seen", 0));
        // The stored 2^40 does not fit an int, so the fallback is returned rather than a cut-off
        // number. Text read as a bool and an empty text give the fallback as well.
        Assert.Equal(5, PlayerPrefsAES.GetInt("seen", 5));
        Assert.Equal(.25f, PlayerPrefsAES.GetFloat("volume", 1));
        Assert.False(PlayerPrefsAES.GetBool("name", false));
        Assert.Equal("none", PlayerPrefsAES.GetString("empty", "none"));
        Assert.Equal(5, PlayerPrefsAES.GetInt("never written", 5));
        Assert.DoesNotContain("晓", Preferences.GetText(MD5Util.GetMD5("name")));
    }

    [Fact]
    public void A_preference_of_other_keys_counts_as_missing()
    {
        var foreign = AESUtil.Encrypt("the account of a former installation", "sixteen byte key", "sixteen byte iv.");
        // Stored under the digest of the name, where PlayerPrefsAES looks. Under the plain name
        // the reads would find nothing, and the test would pass without deciphering anything.
        Preferences.Set(MD5Util.GetMD5("Account"), foreign);
        Preferences.Set(MD5Util.GetMD5("Password"), "no Base64");

        Assert.Equal("", PlayerPrefsAES.GetString("Account", ""));
        Assert.Equal("", PlayerPrefsAES.GetString("Password", ""));
    }
}
