/*
 * Ties the gift code entry to its system function and opens CDKeyInputDialog, with no notify mark.
 */
namespace GameUI;

/// <summary>The entry of gift codes.</summary>
public sealed class RewardCodeName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.System.GetRewardCodeFunc();
    public override NotifyMark? GetNotifyMark() => null;
    public void Show() => CDKeyInputDialog.Show();
}
