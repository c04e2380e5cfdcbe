using System.Security.Cryptography;
using ZorvPlugin.Http;
using ZorvPlugin.Security;

namespace ZorvPlugin.Update;

/// <summary>
/// Asks the update service whether the game is up to date, downloads what is new and checks what was downloaded. The files lie
/// where <see cref="ResManager"/> looks first.
/// </summary>
public class UpdateManager : Component
{
    public const string INDEX_FILE_NAME = ".patchIndex";

    /// <summary>The time-out of the update service, in seconds.</summary>
    const float Patience = 15;

    /// <summary>What all updates together may take: the number of files, and bytes.</summary>
    const int MostFiles = 2000;
    const long MostBytes = 1 << 30;

    static UpdateManager? _ins;

    int VersionCode;
    string CheckUpdateUrl = "";
    Dictionary<object, object> CustomData = [];
    IUpdateListener Listener;

    MainPakIndex? _mainPakIndexFromServer;
    PatchIndex? _patchIndexNew, _patchIndexLocal;
    UpdateType _updateType;

    /// <summary>The number of the newest request and whether it still runs. Answers to older requests are ignored.</summary>
    int request;
    bool waiting;

    public static UpdateManager Ins
    {
        get
        {
            if (!_ins)
                _ins = ServiceObject.Add<UpdateManager>();
            return _ins;
        }
    }

    public static string Full_Index_File_Path => ResManager.FullDownloadDir + INDEX_FILE_NAME;

    /// <summary>-1 before the first check.</summary>
    public int PatchVersionCode => _patchIndexLocal?.PatchVersion ?? -1;

    /// <param name="customData">Further entries of the request.</param>
    public void CheckUpdate(int versionCode, string url, Dictionary<object, object> customData, IUpdateListener listener)
    {
        (VersionCode, CheckUpdateUrl, CustomData, Listener) = (versionCode, url, customData, listener);
        CheckUpdate();
    }

    /// <summary>Asks once more. A download under way is given up.</summary>
    public void CheckUpdate()
    {
        _patchIndexLocal = ReadLocalIndex() ?? StartAfresh();
        var data = new JObject { ["Version"] = VersionCode, ["PatchVersion"] = _patchIndexLocal.PatchVersion };
        foreach (var (key, value) in CustomData)
            data[$"{key}"] = $"{value}";

        var own = Begin();
        HttpManager.Post(CheckUpdateUrl, [new("Data", data.ToString())], (error, www) =>
        {
            if (End(own))
                OnAnswer(error, www);
        }, null, Patience);
    }

    int Begin()
    {
        waiting = true;
        return ++request;
    }

    bool End(int own)
    {
        if (own != request)
            return false;
        waiting = false;
        return true;
    }

    /// <summary>Returns null when there is no readable index for this version of the game.</summary>
    PatchIndex? ReadLocalIndex()
    {
        try
        {
            if (Files.ReadText(Full_Index_File_Path) is { } text
                && new PatchIndex(VersionCode, JObject.Parse(DESUtil.DefaultDecrypt(text))) is var index && index.Version == VersionCode)
                return index;
        }
        catch (Exception e) when (e is FormatException or CryptographicException or JsonException)
        {
            Log.Warning($"[Update] The list of downloaded files can't be read: {e.Message}");
        }
        return null;
    }

    /// <summary>Files that were downloaded for another version must not stay.</summary>
    static PatchIndex StartAfresh()
    {
        var index = new PatchIndex();
        try
        {
            Files.DeleteFolder(ResManager.FullDownloadDir);
            index.WriteToFile();
            ResManager.Ins.ReadDownloadDir();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e);
        }
        return index;
    }

    void OnAnswer(string? error, WebRequest www)
    {
        if (error != null)
        {
            Listener.OnError(ErrorCode.NET_CONNECT_ERROR);
            return;
        }
        if (JObject.OptParse(www.Text, null) is not { } answer)
        {
            Listener.OnError(ErrorCode.NET_MSG_ERROR);
            return;
        }
        var code = answer["code"].OptInt(-1);
        if (code != 0)
        {
            Listener.OnError(new(code, answer["error"].OptObject()));
            return;
        }

        _updateType = answer["Type"].OptEnum(UpdateType.NoUpdate);
        switch (_updateType)
        {
            case UpdateType.Patch:
                _patchIndexNew = new(VersionCode, answer);
                Listener.OnFindPatchUpdate(_patchIndexNew.PatchInfo ?? "", _patchIndexNew.TotalPatchSize, answer);
                break;
            case UpdateType.MainPak:
                _mainPakIndexFromServer = new(VersionCode, answer);
                Listener.OnFindMainUpdate(_mainPakIndexFromServer.Info);
                break;
            case UpdateType.NoUpdate:
                _patchIndexNew = new(VersionCode, answer);
                Listener.OnVerifyStart();
                if (VerifyPatches())
                {
                    Listener.OnVerifySuccess();
                    Listener.OnPassUpdate(answer);
                }
                else
                    Listener.OnVerifyFail();
                break;
            default:
                Listener.OnError(ErrorCode.NET_MSG_ERROR);
                break;
        }
    }

    /// <summary>Verifies all downloaded files and reports damaged ones to the listener as an update.</summary>
    public bool VerifyPatches()
    {
        if (_patchIndexLocal?.VerifyPatches() is not { Count: > 0 } bad || _patchIndexNew == null)
            return true;
        _patchIndexNew.SetNewPatches(bad);
        Listener.OnFindPatchUpdate(_patchIndexNew.PatchInfo ?? "", _patchIndexNew.TotalPatchSize, null);
        return false;
    }

    /// <summary>Opens the page of the new version.</summary>
    public void GoToMainUpdate()
    {
        if (_mainPakIndexFromServer != null)
            App.OpenAddress(_mainPakIndexFromServer.URL);
    }

    /// <summary>Downloads what the last answer listed, then asks the service again. Does nothing while something is under way.</summary>
    public void GotoPatchUpdate()
    {
        if (waiting || _patchIndexNew == null || _patchIndexLocal == null)
            return;
        var patches = _updateType == UpdateType.NoUpdate ? _patchIndexNew.Patches : PatchIndex.FilterUpdatePatch(_patchIndexLocal, _patchIndexNew);
        if (_patchIndexLocal.Patches.Keys.Union(patches.Select(patch => patch.Key)).Count() > MostFiles)
            Fail(INDEX_FILE_NAME, "There are too many files");
        else
            Download([.. patches], 0);
    }

    void Download(KeyValuePair<string, Patch>[] patches, int done)
    {
        for (; done < patches.Length; done++)
        {
            var (name, patch) = patches[done];
            if (!IsPlain(name))
            {
                Fail(name, "The name is not allowed");
                return;
            }
            if (!patch.NeedDelete)
            {
                Fetch(patches, done);
                return;
            }
            if (!Try(name, () => Files.Delete(ResManager.FullDownloadDir + name)))
                return;
            _patchIndexLocal!.UpdatePatch(name, patch); // This is written later, since to delete a file twice does no harm.
            Listener.OnPatchDownloadProgress(name, 1, done + 1, patches.Length);
        }

        (_patchIndexLocal!.Version, _patchIndexLocal.PatchVersion) = (VersionCode, _patchIndexNew!.PatchVersion);
        if (!Try(INDEX_FILE_NAME, _patchIndexLocal.WriteToFile))
            return;
        ResManager.Ins.ReadDownloadDir();
        Listener.OnPatchDownloadFinish();
        CheckUpdate();
    }

    void Fetch(KeyValuePair<string, Patch>[] patches, int done)
    {
        var (name, patch) = patches[done];
        var address = (_patchIndexNew!.PatchBaseURL ?? "").Replace("{0}", name).Replace("{1}", patch.Version.ToString());
        var own = Begin();
        HttpManager.Get(address, (error, www) =>
        {
            if (!End(own))
                return;
            if (error != null)
                Fail(name, error, "  url:" + address);
            else if (!MD5Util.GetMD5(www.Bytes).EqualIgnoreCase(patch.MD5))
                Fail(name, "The file is damaged", "  url:" + address);
            else if (Files.LengthOf(ResManager.FullDownloadDir) + www.Bytes.Length > MostBytes)
                Fail(name, "The files are too long");
            else if (Try(name, () => Keep(name, patch, www.Bytes)))
                Download(patches, done + 1);
        }, progress =>
        {
            if (waiting && own == request)
                Listener.OnPatchDownloadProgress(name, progress, done + 1, patches.Length);
        }, 0);
    }

    /// <summary>Writes a file and records it immediately, so that an interrupted download can resume.</summary>
    void Keep(string name, Patch patch, byte[] bytes)
    {
        Files.Write(ResManager.FullDownloadDir + name, bytes);
        _patchIndexLocal!.UpdatePatch(name, patch);
        _patchIndexLocal.WriteToFile();
    }

    bool Try(string name, Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Fail(name, e.Message);
            return false;
        }
    }

    /// <summary>Whether a name stays inside the download folder, is not that of the index file, and is no longer than file systems take.</summary>
    static bool IsPlain(string name) => name.Length is > 0 and < 256 && name[0] != '.' && name.AsSpan().IndexOfAny("/\\:\0") < 0;

    void Fail(string name, string error, string where = "")
    {
        Log.Error($"下载补丁包出错{name}  {error}{where}");
        Listener.OnPatchDownloadFail(error);
    }
}
