using ZorvPlugin.Security;

namespace ZorvPlugin.Update;

/// <summary>The files of all updates so far: as the update service lists them, or as this machine has them.</summary>
public class PatchIndex
{
    /// <summary>The version of the game that it belongs to.</summary>
    public int Version = -1;
    public int PatchVersion;

    /// <summary>{0} stands for the file's name, {1} for its version.</summary>
    public string? PatchBaseURL = "http://localhost/PatchDownload/{0}-{1}";

    /// <summary>The announcement that the player sees.</summary>
    public string? PatchInfo = "Default patch package update announcement";
    public Dictionary<string, Patch> Patches = [];

    public PatchIndex() { }

    public PatchIndex(int version, JObject json)
    {
        Version = json["Version"].OptInt(version);
        PatchVersion = json["PatchVersion"].OptInt(0);
        PatchInfo = json["Info"].GetString();
        PatchBaseURL = json["URL"].GetString();
        SetNewPatches(Patch.CreateDicFromJObj(json["Patches"].OptObject()));
    }

    /// <summary>What there is to download, in kilobytes.</summary>
    public float TotalPatchSize { get; private set; }

    public void SetNewPatches(Dictionary<string, Patch> patches)
    {
        Patches = patches;
        TotalPatchSize = patches.Values.Where(patch => !patch.NeedDelete).Sum(patch => patch.Size);
    }

    public void UpdatePatch(string name, Patch patch) => Patches[name] = patch;

    public void WriteToFile()
    {
        var json = new JObject
        {
            ["Version"] = Version, ["PatchVersion"] = PatchVersion, ["PatchBaseURL"] = PatchBaseURL, ["Patches"] = Patch.DicToJObj(Patches),
        };
        Files.WriteText(UpdateManager.Full_Index_File_Path, DESUtil.DefaultEncrypt(json.ToString()));
    }

    /// <summary>Returns the server's entries that are missing locally, newer, or to be deleted.</summary>
    public static Dictionary<string, Patch> FilterUpdatePatch(PatchIndex local, PatchIndex server) => server.Patches
        .Where(patch => patch.Value.NeedDelete || !local.Patches.TryGetValue(patch.Key, out var own) || own.Version < patch.Value.Version)
        .ToDictionary();

    /// <summary>Returns the files that are missing or damaged, or that should have been deleted.</summary>
    public Dictionary<string, Patch> VerifyPatches() => Patches.Where(patch => !Verify(patch.Key, patch.Value)).ToDictionary();

    static bool Verify(string name, Patch patch) => UResources.ReqFile(name) is { } file
        ? !patch.NeedDelete && MD5Util.GetMD5ForFile(file.FullName).EqualIgnoreCase(patch.MD5)
        : patch.NeedDelete;
}
