using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Server.Game;

namespace Server.Web;

/// <summary>Offers one small patch: new words for the names that the game proposes.</summary>
sealed class UpdateService(ContentFiles content)
{
    const int Version = 1;
    const string Name = "NickName";

    readonly Lazy<byte[]?> patch = new(() => Pack(content));

    public object Check(Form form)
    {
        var client = form.Json("Data");
        var patches = new Dictionary<string, object>();
        if (client?["PatchVersion"].Int() < Version && patch.Value is { } file)
            patches[Name] = new { Version, Size = Math.Round(file.Length / 1024.0, 2), MD5 = Convert.ToHexStringLower(MD5.HashData(file)) };
        return new
        {
            code = 0, Type = patches.Count > 0 ? 2 : 0, Version = client?["Version"].Int() ?? 0, PatchVersion = Version,
            Info = "晓城来了几位新朋友，带来了好听的名字", URL = $"{form.Server}/patch/{{0}}?version={{1}}", Patches = patches, IsInReview = false,
        };
    }

    public object? Download(Form form) => form.Rest == Name ? patch.Value : null;

    static byte[]? Pack(ContentFiles content)
    {
        if (content.Read(Name + ".txt") is not { } names)
            return null;
        using var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry(Name + ".txt").Open())
            entry.Write([.. names, .. Encoding.UTF8.GetBytes("\n听潮,,的小船\n提灯,,看花人\n踏云,,的茶客")]);
        return file.ToArray();
    }
}
