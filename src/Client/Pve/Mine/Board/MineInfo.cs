namespace GameUI;

/// <summary>A slot in the landscape, with its holder.</summary>
public sealed class MineInfo : Component, IPointerClick
{
    public CommonPlayerIcon playerIcon;
    public Text txtName;
    public MineData mineData;

    public GameClient.MineInfo? info { get; private set; }

    public void SetData(GameClient.MineInfo info)
    {
        this.info = info;
        mineData.SetData(info.Data);
        playerIcon.Object.Active = info.IsOccupied;
        playerIcon.SetData(info.CurrentOwner);
        txtName.Value = info.CurrentOwner is { } holder ? $"{PlayerText.Line(holder.GetNickName())}[{holder.ServerName}]" : "";
        txtName.Color = info.IsMyMine ? new(1, .88f, .54f) : Color.White;
    }

    /// <summary>A slot whose time has run out has another holder by now.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (info is { IsOutDate: true })
            MineBoard.instance!.Reload(_ => Open());
        else
            Open();
    }

    void Open()
    {
        if (info is not { } slot)
            return;
        if (!slot.IsOccupied)
        {
            MineInfoDialog.Show(slot);
            return;
        }
        slot.GetTeam(success =>
        {
            if (success)
                MineInfoDialog.Show(slot);
            else
                MineBoard.instance?.Reload(); // The holder has given it up.
        }, owner: this);
    }
}
