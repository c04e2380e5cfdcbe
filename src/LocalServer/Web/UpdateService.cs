using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Server.Game;

namespace Server.Web;

/// <summary>Offers one small patch, which adds words for random names.</summary>
sealed class UpdateService(ContentFiles content)
{
    /// <summary>Raise it when NickName.txt changes: players keep the file that they have downloaded.</summary>
    const int Version = 2;
    const string Words = "NickName";

    readonly Lazy<Dictionary<string, byte[]>> patches = new(() => Make(content));

    public object Check(Form form)
    {
        var client = form.Json("Data");
        var current = client?["PatchVersion"].Int() >= Version;
        return new
        {
            code = 0, Type = current ? 0 : 2, Version = client?["Version"].Int() ?? 0, PatchVersion = Version, IsInReview = false,
            Info = "晓城来了几位新朋友，带来了好听的名字", URL = $"{form.Server}/patch/{{0}}?version={{1}}",
            Patches = (current ? [] : patches.Value).ToDictionary(patch => patch.Key, patch => new
            {
                Version, Size = Math.Round(patch.Value.Length / 1024.0, 2), MD5 = Convert.ToHexStringLower(MD5.HashData(patch.Value)),
            }),
        };
    }

    public object? Download(Form form) => patches.Value.GetValueOrDefault(form.Rest);

    /// <summary>A resource is an archive under its path; a file with its signature lies beside it.</summary>
    static Dictionary<string, byte[]> Make(ContentFiles content)
    {
        using var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = archive.CreateEntry(Words + ".txt").Open())
            entry.Write([.. content.Read(Words + ".txt") ?? [], .. Encoding.UTF8.GetBytes("听潮,,小船\n提灯,,看花人\n踏云,,茶客\n")]);
        var made = new Dictionary<string, byte[]> { [Words] = file.ToArray() };
        if (content.Sign(made[Words]) is { } signature)
            made[Words + ".sign"] = Encoding.UTF8.GetBytes(signature);
        return made;
    }
}
