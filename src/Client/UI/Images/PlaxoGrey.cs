namespace ZorvPlugin.UI;

/// <summary>The grey look of what can't be used yet.</summary>
public static class PlaxoGrey
{
    public static Material UI_Default_Grey_Mat => Material.Grey;

    /// <param name="originMaterial">The material to use when not grey; null is the default material.</param>
    public static void SetGreyMaterail(Widget image, bool grey, Material? originMaterial = null)
    {
        image.Material = grey ? UI_Default_Grey_Mat : originMaterial;
        GreyButton.Set(image, grey);
    }

    /// <summary>Does the same for all visible widgets on the object and below it.</summary>
    public static void SetGreyMaterailAll(Widget image, bool grey, Material? originMaterial = null)
    {
        foreach (var widget in image.Object.GetAllBelow<Widget>())
            SetGreyMaterail(widget, grey, originMaterial);
    }

    /// <summary>A grey control still takes taps, so that its handler can tell the reason.</summary>
    public static void SetGrey(Component control, bool grey)
    {
        foreach (var part in control.Object.GetAllBelow<Widget>())
            SetGreyMaterail(part, grey);
    }

    public static bool IsGrey(Widget image) => image.Material == UI_Default_Grey_Mat;
}
