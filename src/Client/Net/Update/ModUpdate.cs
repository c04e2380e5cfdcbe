using System.Collections;
using System.Globalization;
using GameUI;

namespace GameClient;

/// <summary>
/// Updates the game before the login, showing progress and asking the player where needed. The server's scripts and the login follow.
/// </summary>
public class ModUpdate : ClientModule, IUpdateListener
{
    Action<bool>? OnEndUpdate;
    bool isTryToMainUpdate;

    static ModConfig Config => Client.Config;

    /// <summary>"1.0.3": the version of the game, then that of its last update.</summary>
    public string CurrentVersion => Client.Ins.IgnoreUpdate ? "" : $"{Config.Version}.{UpdateManager.Ins.PatchVersionCode}";

    /// <summary>Starts, or starts anew. Without <paramref name="onDone"/> the login follows.</summary>
    public void DoUpdate(Action<bool>? onDone)
    {
        if (Config.IgnoreUpdate)
        {
            Config.IsInReview = false;
            OnPassUpdate(null);
            onDone?.Invoke(true);
            return;
        }
        isTryToMainUpdate = false;
        UpdateUI.Show("正在检查服务器配置...", 0);
        OnEndUpdate = onDone;
        Client.Note("Check Update URL=" + Config.UpdateURL);
        UpdateManager.Ins.CheckUpdate(Config.VersionCode, Config.UpdateURL, new()
        {
            ["User"] = Config.DeviceID, ["Platform"] = Config.Platform, ["Access"] = Config.Channel, ["MD5"] = Config.PackMD5,
        }, this);
    }

    /// <summary>Checks again when the player returns from downloading the new version.</summary>
    protected override void OnPaused(bool paused)
    {
        if (paused || !isTryToMainUpdate)
            return;
        NoticeTip.Close();
        DoUpdate(OnEndUpdate);
    }

    public void OnPassUpdate(JObject? info)
    {
        TakeReview(info);
        StartRoutine(PassUpdate());
    }

    IEnumerator PassUpdate()
    {
        UpdateUI.Show("正在进入游戏...", 1);
        yield return Wait.Seconds(1);
        Log.Info("[Client] Pass Update!");
        Client.ModLua.DoHotFix();
        if (OnEndUpdate is { } onDone)
        {
            OnEndUpdate = null;
            onDone(true);
        }
        else
            Client.Login.InitLogin();
    }

    public void OnFindMainUpdate(string info)
    {
        Client.Note("Find Main Update!");
        UpdateUI.Show("检查到大版本更新，请安装最新游戏包...", 0);
        NoticeTip.Tell(info, "更新", () =>
        {
            isTryToMainUpdate = true;
            UpdateManager.Ins.GoToMainUpdate();
            OnFindMainUpdate(info); // The browser may only have covered the game, or not have opened at all.
        });
    }

    public void OnFindPatchUpdate(string info, float size, JObject? responseJObj)
    {
        Client.Note("Find Patch Update!");
        TakeReview(responseJObj);
        if (SDKManager.IsWifi() || Config.IsTVMode)
            UpdateManager.Ins.GotoPatchUpdate();
        else
            NoticeTip.Tell($"{info}，资源大小:{size:G7}KB", "下载", UpdateManager.Ins.GotoPatchUpdate);
    }

    /// <summary>For scripts: downloads without a question.</summary>
    public void OnFindPatchWithoutStop(string info, float size)
    {
        Client.Note("Find Patch Update!");
        UpdateManager.Ins.GotoPatchUpdate();
    }

    public void OnPatchDownloadProgress(string patchName, float currentProgress, int currentPatch, int totalPatch)
    {
        Client.Note($"Download Patch:{patchName} Progress:{currentProgress} Count:{currentPatch}/{totalPatch}");
        UpdateUI.Show($"下载资源:{currentProgress.ToString("P2", CultureInfo.CurrentCulture)}({currentPatch}/{totalPatch})", currentProgress);
    }

    public void OnPatchDownloadFail(string error)
    {
        Log.Error("Patch Download Fail : " + error);
        NoticeTip.Tell("资源下载失败，请重试！", "重试", Retry);
    }

    public void OnPatchDownloadFinish() => UpdateUI.Show("下载资源完成...", 1);
    public void OnVerifyStart() => UpdateUI.Show("验证内容...", .5f);

    public void OnVerifyFail()
    {
        UpdateUI.Show("验证失败，重新尝试下载...", 1);
        UpdateManager.Ins.GotoPatchUpdate();
    }

    public void OnVerifySuccess() => UpdateUI.Show("验证内容通过...", 1);

    public void OnError(ErrorCode code)
    {
        Log.Error($"[Client] Update Error Code:{code.Code} Desc:{code.Desc}");
        switch (code.Type)
        {
            case ErrorCodeType.Retry:
                NoticeTip.Show(new(code.Info, 2, "重试", "退出", Retry, App.Quit) { IsBackOk = true });
                break;
            case ErrorCodeType.Logout:
                NoticeTip.Tell(code.Info, "退出", App.Quit);
                break;
            default: // Also for what should be a toast, which would leave the player waiting.
                NoticeTip.Tell(code.Info, "重试", Retry);
                break;
        }
    }

    static void Retry() => Client.Update.DoUpdate(null);

    static void TakeReview(JObject? answer)
    {
        if (answer != null)
            Config.IsInReview = answer["IsInReview"].OptBool(false);
    }
}
