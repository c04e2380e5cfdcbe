namespace GameUI;

/// <summary>A menu that shows a home or a part of it. It redraws when it comes back on top and when a friend or dust has changed the home.</summary>
public abstract class HomeScreen : DialogUI
{
    (int Revision, int CleanValue) shown;
    long shownSecond;

    protected abstract HomeInfo ShownHome { get; }

    (int, int) Now => (ShownHome.Revision, ShownHome.CleanValue);

    protected abstract void Draw();

    /// <summary>Draws what changes with time. It runs once a second, and after <see cref="Draw"/>.</summary>
    protected abstract void DrawTime();

    public override void SetData() => Refresh();

    public override void ResumeUI()
    {
        base.ResumeUI();
        Refresh();
    }

    /// <summary>Replies call it too, so it does nothing once the screen is closed.</summary>
    public void Refresh()
    {
        if (!this)
            return;
        shown = Now;
        Draw();
        DrawTime();
    }

    protected override void OnFrame()
    {
        if (shownSecond == Client.System.NowTimeStamp || !Client.Home.IsOpen)
            return;
        shownSecond = Client.System.NowTimeStamp;
        if (shown == Now)
            DrawTime();
        else
            Refresh();
    }

    /// <summary>Shows a building's upgrade button and the time that its upgrade still takes. Visitors see neither.</summary>
    protected static void DrawUpgrade(BaseBuildingInfo building, Button button, Text time, Func<long, string> format)
    {
        button.Object.Active = building.IsMy;
        var isWorkedOn = building is { IsInUpgrade: true, IsUpgradeOver: false };
        button.Text = isWorkedOn ? "升级中" : "升级";
        PlaxoGrey.SetGreyMaterail(button.Object.GetBelow<Image>(hidden: true)!, isWorkedOn);
        time.Object.Active = building.IsMy && building.IsInUpgrade;
        if (building.IsInUpgrade)
            time.Value = building.IsUpgradeOver ? "已完工" : format(building.LeftTime);
    }

    protected void OfferUpgrade(BaseBuildingInfo building)
    {
        if (building.IsUpgradeOver)
            HomeActions.FinishUpgrade(building, Refresh);
        else if (!building.IsInUpgrade)
            HomeBuildUpgradeDialog.Show(building, _ => Refresh());
    }

    protected static void Fill<T>(LoopListContent list, IEnumerable<T> entries)
    {
        if (list.GetDataLength() == 0)
            list.setData(entries.ToList());
        else
            list.RefreshItemData();
    }
}
