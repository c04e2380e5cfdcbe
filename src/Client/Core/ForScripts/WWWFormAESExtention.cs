namespace ZorvPlugin.Security;

/// <summary>Enciphered fields for the form of a <see cref="WebRequest"/>.</summary>
public static class WWWFormAESExtention
{
    public static void AddFieldAES(this ICollection<KeyValuePair<string, string>> wwwForm, string field, string value) =>
        wwwForm.Add(new(field, Encrypted(value)));

    /// <summary>Encrypts the field's name too.</summary>
    public static void AddFieldAESAll(this ICollection<KeyValuePair<string, string>> wwwForm, string field, string value) =>
        wwwForm.Add(new(Encrypted(field), Encrypted(value)));

    static string Encrypted(string text) => AESUtil.Encrypt(text, AESKey.DefaultKey, AESKey.DefaultIV);
}
