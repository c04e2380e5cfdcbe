namespace GameUI;

/// <summary>A <see cref="ComboBuffIcon"/> as a cell of a list of buffs.</summary>
public sealed class ComboSkillIconItem : ListCell<BuffInfo?>
{
    public ComboBuffIcon icon;

    public static BuffIcon Instantiate(BuffIcon original, Vector3 localPosition) => BuffIcon.Instantiate(original, localPosition);

    public override void RefreshData()
    {
        if (info != null)
            icon.SetData(info);
    }
}
