namespace ZorvPlugin.UI;

/// <summary>The grey look of what can't be used yet.</summary>
public static class PlaxoGrey
{
    public static Material UI_Default_Grey_Mat => Material.Grey;

    /// <param name="originMaterial">What the widget gets when it is not grey; none is the usual look.</param>
    public static void SetGreyMaterail(Widget image, bool grey, Material? originMaterial = null) =>
        image.Material = grey ? UI_Default_Grey_Mat : originMaterial;

    /// <summary>The same for all visible widgets on the object and below it.</summary>
    public static void SetGreyMaterailAll(Widget image, bool grey, Material? originMaterial = null)
    {
        foreach (var widget in image.Object.GetAllBelow<Widget>())
            SetGreyMaterail(widget, grey, originMaterial);
    }

    public static bool IsGrey(Widget image) => image.Material == UI_Default_Grey_Mat;
}
