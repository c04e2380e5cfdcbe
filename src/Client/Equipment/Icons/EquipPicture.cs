namespace GameUI;

/// <summary>Draws a piece the same way in every widget. A null image is skipped.</summary>
public static class EquipPicture
{
    public static void Show(Image? icon, Image? frame, EquipInfo piece)
    {
        Show(icon, frame, piece.Data, piece.Grade);
        ShowEffect(icon, frame, piece);
    }

    /// <summary>Shows the shine of the highest grades, or takes it away for null. The effect is loaded below the frame on first use.</summary>
    public static void ShowEffect(Image? icon, Image? frame, EquipInfo? piece)
    {
        if (!icon || !frame)
            return;
        var effect = frame.Object.GetBelow<ItemEffect>(hidden: true);
        if (!effect)
            effect = (ItemEffect)frame.Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(true, frame.Place);
        effect.SetEquipInfo(piece, icon);
    }

    public static void Show(Image? icon, Image? frame, EquipData data, int grade)
    {
        if (icon)
            icon.Sprite = AtlasManager.GetSprite(data.Icon);
        if (frame)
            frame.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{grade}");
    }

    /// <summary>"+3", or empty for a piece that was never intensified.</summary>
    public static string IntensifyText(EquipInfo piece) => piece.IntensifyLevel >= 1 ? $"+{piece.IntensifyLevel}" : "";
}
