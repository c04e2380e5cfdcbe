/*
 * Keeps the current turntable and an encrypted copy of its description in a cache file. InitInfo
 * restores it from that file, and GetTurntable then tells the server which version is held, so
 * that an unchanged description need not be sent again. UpdateActivityList applies the answer, and
 * each replacement goes through Hold, which releases the former turntable.
 */
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>Holds the turntable and caches its description between runs.</summary>
public class ModTurntable : ClientModule
{
    const string targetFile = "Turntable/TurntableActivity";

    public TurntableActivityInfo? ActivityInfo { get; private set; }

    public bool CanShow => ActivityInfo is { IsInTime: true } && GetFunc() is { Unlocked: true };

    public SystemFunc? GetFunc() => Client.Activity.GetFunc(ActivityType.Turntable);
    public TurntableBuyState GetTurnState() => ActivityInfo?.GetBuyState() ?? TurntableBuyState.None;
    public void TurnStart(Action<bool, int>? onDone) => ActivityInfo?.Buy(onDone);

    public void GetTurntable(Action<bool>? onDone)
    {
        // An empty array tells the server that nothing is held.
        JArray held = ActivityInfo is { } info ? [info.ID, info.Version] : [];
        Client.DataPack.Request("Turn", "GetTurn", [held], reply => UpdateActivityList(reply[0].GetObject(), reply[1].AsInt()), onDone);
    }

    /// <param name="noticeList">The description: null when the turntable is gone, empty when the one held is current.</param>
    public void UpdateActivityList(JObject? noticeList, int hasBuyTimes)
    {
        // An empty object means that the description is current: only the purchase count changes,
        // and the cache file stays.
        if (noticeList is { Count: 0 })
        {
            ActivityInfo?.HasBuyTimes = hasBuyTimes;
            return;
        }
        // Deleted before the new description is read, so an outdated file doesn't remain if
        // reading or saving fails.
        DeleteLocalCacheFile();
        if (noticeList is null)
        {
            Hold(null);
            return;
        }
        try
        {
            // Built before it is saved, so a description that can't be read is not cached. If the
            // constructor throws, Hold isn't reached and the former turntable stays.
            Hold(new(noticeList, hasBuyTimes));
            CacheFile.Save(targetFile, DESUtil.DefaultEncrypt(noticeList.ToString()));
        }
        catch (Exception e)
        {
            Log.Exception(e);
            Log.Error("大转盘活动数据解析错误");
        }
    }

    void Hold(TurntableActivityInfo? info)
    {
        ActivityInfo?.Release();
        ActivityInfo = info;
    }

    public void DeleteLocalCacheFile() => CacheFile.DeleteFile(targetFile);

    public override void InitInfo(JObject json)
    {
        // The cached description starts with a purchase count of 0, which UpdateActivityList later
        // replaces. A file that fails to load is deleted.
        if (CacheFile.IsFileExist(targetFile) && !CacheFile.TryLoad(targetFile, cached => Hold(new(JObject.Parse(DESUtil.DefaultDecrypt(cached)), 0))))
            DeleteLocalCacheFile();
    }

    public override void ResetInfo() => Hold(null);
}
