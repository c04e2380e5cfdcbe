namespace GameUI;

/// <summary>The buffs of one mantra around its sign. Each mantra has a template of its own, named by its id.</summary>
public sealed class MantraBuffPage : Component
{
    public List<MantraBuffIcon> Buffs = [];

    public MantraInfo Info { get; private set; }
    public MantraBuffIcon? CurrentMantraIcon { get; private set; }

    public void SetInfo(MantraInfo mantra)
    {
        Info = mantra;
        foreach (var (icon, buff) in Buffs.Zip(mantra.Buffs.Values))
        {
            icon.SetData(buff);
            icon.OnClick = ChooseBuffIcon;
        }
    }

    public void Refresh()
    {
        foreach (var icon in Buffs)
            icon.Refresh();
    }

    /// <summary>Deselects the selected buff.</summary>
    public void Reset()
    {
        if (CurrentMantraIcon)
            CurrentMantraIcon.SetSelected(false);
        CurrentMantraIcon = null;
    }

    public void ChooseBuffIcon(MantraBuffIcon? icon)
    {
        if (!icon || icon.Info?.Mantra != Info)
            return;
        Reset();
        CurrentMantraIcon = icon;
        icon.SetSelected(true);
        MantraDialog.Instance!.Refresh();
    }
}
