namespace GameUI;

/// <summary>A skill on the special skill board. Its button tells what the skill still needs for the next grade.</summary>
public sealed class UpGradeSkillItem : CommonSkillIcon
{
    public Button btn;

    /// <summary>Refreshes the owner.</summary>
    public Action? Resum;

    public void SetData(SkillInfo info, Action? Resum)
    {
        this.Resum = Resum;
        SetData(info);
    }

    public void SetButton(string txt, bool interactable, bool gary)
    {
        btn.Text = txt;
        btn.Usable = interactable;
        PlaxoGrey.SetGrey(btn, gary);
    }

    /// <summary>Opens the hero's skills, where this one can be unlocked and raised.</summary>
    public void BtnClick() => SkillListDialog.Show(info!.Hero!);
}
