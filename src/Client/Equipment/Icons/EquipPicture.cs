namespace GameUI;

/// <summary>Draws a piece the same way in every widget. A null image is skipped.</summary>
public static class EquipPicture
{
    public static Sprite? Frame(int grade) => AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{grade}");

    public static void Show(Image? icon, Image? frame, EquipInfo piece) => Show(icon, frame, piece.Data, piece.Grade);

    public static void Show(Image? icon, Image? frame, EquipData data, int grade)
    {
        if (icon)
            icon.Sprite = AtlasManager.GetSprite(data.Icon);
        if (frame)
            frame.Sprite = Frame(grade);
    }

    /// <summary>"+3", or empty for a piece that was never intensified.</summary>
    public static string IntensifyText(EquipInfo piece) => piece.IntensifyLevel >= 1 ? $"+{piece.IntensifyLevel}" : "";
}
