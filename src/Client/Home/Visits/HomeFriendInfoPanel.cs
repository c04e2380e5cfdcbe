/*
 * Shows the visited home's name, level and cleanliness. SetData must come first, since it stores
 * the home that Refresh draws and BtnClear sweeps.
 */
namespace GameUI;

/// <summary>Tells whose home is being visited, and lets the visitor sweep it.</summary>
public sealed class HomeFriendInfoPanel : BaseItem
{
    public CommonPlayerIcon Player;
    public Text txtHomeName;
    public Text txtHomeLvl;
    public Slider barClean;

    HomeInfo info;

    public void SetData(HomeInfo info)
    {
        this.info = info;
        Refresh();
    }

    void Refresh()
    {
        // Refresh is also the sweep's callback, which may come after the panel is gone.
        if (!this)
            return;
        txtHomeName.Value = PlayerText.Line(info.Name!);
        txtHomeLvl.Value = info.Family.BoomLevel;
        barClean.Value = (float)info.CleanValue / HomeInfo.FullCleanValue;
        // If the owner is not found among the friends, the icon keeps what it showed before.
        if (Client.Friend[info.playerID] is { } owner)
            Player.SetData(owner);
    }

    public void BtnClear() => HomeActions.Sweep(info.Family, Refresh);
}
