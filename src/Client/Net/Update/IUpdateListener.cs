namespace ZorvPlugin.Update;

/// <summary>Is notified of every step of an update and decides when to download.</summary>
public interface IUpdateListener
{
    /// <summary>The game is up to date.</summary>
    /// <param name="info">The answer of the update service.</param>
    void OnPassUpdate(JObject? info);

    /// <summary>There is a whole new version to install.</summary>
    void OnFindMainUpdate(string info);

    /// <summary>There are files to download.</summary>
    /// <param name="size">In kilobytes.</param>
    /// <param name="responseJObj">The answer of the update service; null when damaged files have to be downloaded again.</param>
    void OnFindPatchUpdate(string info, float size, JObject? responseJObj);

    /// <param name="currentPatch">Counts from 1.</param>
    void OnPatchDownloadProgress(string patchName, float currentProgress, int currentPatch, int totalPatch);
    void OnPatchDownloadFail(string error);
    void OnPatchDownloadFinish();

    void OnVerifyStart();
    void OnVerifyFail();
    void OnVerifySuccess();

    /// <summary>Called when the update service is unreachable or refuses the request.</summary>
    void OnError(ErrorCode code);
}
