/*
 * Opens the artifact board from the menu, or shows a tip when the function is not locked and the
 * artifact list is empty.
 */
namespace GameUI;

/// <summary>The artifacts' entry in the main menu.</summary>
public sealed class ArtifactName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Artifact.GetFunc();
    public override NotifyMark? GetNotifyMark() => null;

    public void Show()
    {
        // A locked function opens the board even without artifacts. A null function does not match
        // the pattern, so then the list decides.
        if (GetSystemFunc() is { Unlocked: false } || Client.Artifact.GetInfoSortByLevel(0).Count > 0)
            ArtifactBoard.Show();
        else
            TextTip.Show("当前未获得神器");
    }
}
